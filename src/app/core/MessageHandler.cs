using System.Runtime.CompilerServices;
using Pelvora.KVARONativeLib;

namespace Pelvora.Core;

/// <summary>What a panel or a record is told: who changed the value, and to what.</summary>
public delegate void MessageReceiver<in T>(EnumClasses.Sender sender, T value, int option);

/// <summary>The hub through which the panels and records of the open house exchange their values. It stores none. Whoever changes a value, a
/// tap on the 3D house too, calls <c>Set…</c>; whoever wants to know it adds a handler to <c>set…</c>. Receivers ignore their own echo.</summary>
public sealed partial class MessageHandler
{
    private string? m_refusal;

    private MessageHandler()
    {
    }

    public static MessageHandler Instance { get; } = new();

    /// <summary>Shows a line to the user; the status line takes it over at start.</summary>
    public Action<string, EnumClasses.StatusType> ShowStatus { get; set; } = (_, _) => { };

    /// <summary>Takes away such a line, if it is still to be seen.</summary>
    public Action<string> WithdrawStatus { get; set; } = _ => { };

    /// <summary>Says that something was not stored, until <see cref="WithdrawRefusal"/>.</summary>
    public void ShowRefusal(string text) => ShowStatus(m_refusal = text, EnumClasses.StatusType.Error);

    /// <summary>What the user entered next has been stored.</summary>
    public void WithdrawRefusal()
    {
        if (m_refusal is { } text)
            WithdrawStatus(text);
        m_refusal = null;
    }

    /// <summary>Before another project is opened: its records and panels add theirs anew.</summary>
    public void RemoveAllHandlers()
    {
        foreach (var field in typeof(MessageHandler).GetFields())
            (field.GetValue(this) as IHandlerList)?.Clear();
    }

    private interface IHandlerList
    {
        void Clear();
    }

    /// <summary>The handlers of one message, called in the order in which they were added.</summary>
    public sealed class HandlerList<T> : IHandlerList
    {
        private readonly List<MessageReceiver<T>> m_handlers = [];
        private readonly Queue<(EnumClasses.Sender Sender, T Value, int Option)> m_waiting = [];

        public bool IsEmpty => m_handlers.Count == 0;

        public void Add(MessageReceiver<T> handler) => m_handlers.Add(handler);

        public void Remove(MessageReceiver<T> handler) => m_handlers.Remove(handler);

        public void Clear() => m_handlers.Clear();

        internal void Call(EnumClasses.Sender sender, T value, int option, [CallerMemberName] string message = "")
        {
            // What a handler answers with the same message follows behind: the last value that anybody hears is the newest.
            m_waiting.Enqueue((sender, value, option));
            if (m_waiting.Count > 1)
                return;
            for (; m_waiting.TryPeek(out var next); m_waiting.Dequeue())
                Deliver(next.Sender, next.Value, next.Option, message);
        }

        private void Deliver(EnumClasses.Sender sender, T value, int option, string message)
        {
            // Handlers add others while they run; those hear the next message.
            foreach (var handler in m_handlers.ToArray())
            {
                try
                {
                    handler(sender, value, option);
                }
                catch (Exception ex)
                {
                    // One broken receiver must not keep the value from the others.
                    Logger.Instance.Log_Error("Fehler in " + message + ": " + ex);
                }
            }
        }
    }
}
