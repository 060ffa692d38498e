using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>Ties the controls of a page to the messages of the hub, one line a value:
/// <c>bindings.Add(hub.setDachneigung, hub.SetDachneigung).In(Satteldach, Walmdach)</c>.
/// Every message is shown in the controls silently, every change by the user is sent once.</summary>
public sealed class PanelBindings
{
    private readonly List<IPanelValue> m_values = [];

    public PanelValue<T> Add<T>(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send)
    {
        var value = new PanelValue<T>(handlers, send);
        m_values.Add(value);
        return value;
    }

    public PanelValue<T> Add<T>(MessageHandler.Message<T> message) => Add(message.Handlers, message.Send);

    /// <summary>From now on the page shows what is sent. For every project that is opened anew; calling it twice binds once.</summary>
    public void SetBindings()
    {
        ResetBindings();
        m_values.ForEach(value => value.Bind());
    }

    public void ResetBindings() => m_values.ForEach(value => value.Release());
}
