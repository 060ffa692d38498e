using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>Ties the values of a record to the messages of the hub: what panels and the 3D scene send is stored, and whatever the record
/// holds instead, or changes by itself, it tells them. <c>PanelBindings</c> is the counterpart on the panels.</summary>
public sealed class MessageBindings
{
    /// <summary>What the status line says when a value stays as it was.</summary>
    public static readonly I18n_String Refused = new("Der Wert konnte nicht gespeichert werden!", "The value could not be saved!");

    private readonly List<IBoundValue> m_values = [];
    private bool m_isBound;

    private interface IBoundValue
    {
        void Bind();

        void Release();

        void Tell();

        void TellChange();
    }

    /// <summary>One value, with its message: the list <c>hub.setDachneigung</c> and the send operation <c>hub.SetDachneigung</c>.</summary>
    public void Add<T>(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send, Func<T> get, Action<T> set) =>
        m_values.Add(new BoundValue<T>(handlers, send, get, set));

    /// <summary>From now on the record stores what the others send. Calling it twice binds once.</summary>
    public void SetBindings()
    {
        ResetBindings();
        m_values.ForEach(value => value.Bind());
        m_isBound = true;
    }

    public void ResetBindings()
    {
        m_values.ForEach(value => value.Release());
        m_isBound = false;
    }

    /// <summary>Sends every value the record holds.</summary>
    public void SetValues() => m_values.ForEach(value => value.Tell());

    /// <summary>Sends the values that the others know differently.</summary>
    public void TellChanges()
    {
        if (m_isBound)
            m_values.ForEach(value => value.TellChange());
    }

    private sealed class BoundValue<T>(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send, Func<T> get, Action<T> set)
        : IBoundValue
    {
        // What the others know: the last value that was sent, by them or by the record.
        private T? m_known;

        public void Bind()
        {
            m_known = get();
            handlers.Add(Receive);
        }

        public void Release() => handlers.Remove(Receive);

        public void Tell() => send(Sender.Model, m_known = get(), 1);

        public void TellChange()
        {
            if (!EqualityComparer<T>.Default.Equals(m_known, get()))
                Tell();
        }

        private void Receive(Sender sender, T value, int option)
        {
            // Model is a record's own voice.
            if (sender == Sender.Model)
                return;

            m_known = value;
            var before = get();
            try
            {
                set(value);
                // How far a page has got follows by itself, also from an entry that was refused.
                if (value is not Status && !EqualityComparer<T>.Default.Equals(before, get()))
                    MessageHandler.Instance.WithdrawRefusal();
            }
            catch (SqliteException)
            {
                // The log has the reason. The notice comes last: the stored value may have a line of its own.
                TellChange();
                MessageHandler.Instance.ShowRefusal(Refused.Current);
                return;
            }

            TellChange();
        }
    }
}
