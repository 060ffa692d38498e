using Pelvora.Core;
using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>A record that tells panels its values through the hub, and stores what panels and the 3D scene send there.</summary>
public abstract class HubRecord : Record
{
    private readonly MessageBindings m_bindings = new();

    protected HubRecord(string table)
        : base(table) => Changed += (_, _) => m_bindings.TellChanges();

    /// <summary>From now on it stores what the others send.</summary>
    public void SetBindings() => m_bindings.SetBindings();

    public void ResetBindings() => m_bindings.ResetBindings();

    /// <summary>Tells the others every value it holds.</summary>
    public void SetValues() => m_bindings.SetValues();

    /// <summary>What the others send meanwhile is stored with one write. Refused, it is as if nothing had been sent.</summary>
    public void ReceiveTogether(Action send)
    {
        try
        {
            SetTogether(send);
        }
        catch (SqliteException)
        {
            // The log has the reason. The notice comes last: a value that is told may have a line of its own.
            SetValues();
            MessageHandler.Instance.ShowRefusal(MessageBindings.Refused.Current);
        }
    }

    protected void Bind<T>(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send, Func<T> get, Action<T> set) =>
        m_bindings.Add(handlers, send, get, set);
}
