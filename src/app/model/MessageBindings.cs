using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>Ties the values of a record to the messages of the hub:
/// what panels and the 3D scene send is stored, and the record can tell them all it holds.</summary>
public sealed class MessageBindings
{
    private static readonly I18n_String s_refused = new("Der Wert konnte nicht gespeichert werden!", "The value could not be saved!");

    private readonly List<(Action Bind, Action Release, Action Tell)> m_values = [];

    /// <summary>One value, with its message: the list <c>hub.setDachneigung</c> and the send operation <c>hub.SetDachneigung</c>.</summary>
    public void Add<T>(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send, Func<T> get, Action<T> set)
    {
        MessageReceiver<T> receiver = (sender, value, _) =>
        {
            // Model is a record's own voice.
            if (sender == Sender.Model)
                return;

            try
            {
                set(value);
            }
            catch (SqliteException)
            {
                // The log has the reason. Whoever sent the value shows it as entered.
                MessageHandler.Instance.ShowStatus(s_refused.Current, StatusType.Error);
            }
        };
        m_values.Add((() => handlers.Add(receiver), () => handlers.Remove(receiver), () => send(Sender.Model, get(), 1)));
    }

    /// <summary>From now on the record stores what the others send. Calling it twice binds once.</summary>
    public void SetBindings()
    {
        ResetBindings();
        foreach (var value in m_values)
            value.Bind();
    }

    public void ResetBindings()
    {
        foreach (var value in m_values)
            value.Release();
    }

    /// <summary>Sends every value the record holds.</summary>
    public void SetValues()
    {
        foreach (var value in m_values)
            value.Tell();
    }
}
