using Pelvora.Core;

namespace Pelvora.Ui;

internal interface IPanelValue
{
    void Bind();

    void Release();
}

/// <summary>A value of the house on a page: its message and the controls that show it.</summary>
public sealed class PanelValue<T> : IPanelValue
{
    private readonly MessageHandler.HandlerList<T> m_handlers;
    private readonly MessageReceiver<T> m_send;
    private readonly List<Action<T>> m_shows = [];
    private Func<T, T> m_check = value => value;
    private Func<T, I18n_String>? m_report;
    private bool m_isShowing;

    internal PanelValue(MessageHandler.HandlerList<T> handlers, MessageReceiver<T> send) => (m_handlers, m_send) = (handlers, send);

    /// <summary>Takes what the user entered and gives what is sent: the same value, a smaller one, or the old one.
    /// The controls show that, too.</summary>
    public PanelValue<T> Check(Func<T, T> check)
    {
        m_check = check;
        return this;
    }

    /// <summary>What the status line says when the user has changed the value.</summary>
    public PanelValue<T> Report(Func<T, I18n_String> report)
    {
        m_report = report;
        return this;
    }

    /// <summary>Runs whenever the value is shown, behind the controls: other rows appear, vanish or are drawn anew.</summary>
    public PanelValue<T> Follow(Action<T> follow)
    {
        m_shows.Add(follow);
        return this;
    }

    /// <summary>Any control: how it shows a value, and the event by which it reports one. Events raised by showing are not heard.</summary>
    public PanelValue<T> In(Action<T> show, Action<Action<T>> listen)
    {
        m_shows.Add(show);
        listen(Send);
        return this;
    }

    void IPanelValue.Bind() => m_handlers.Add(Show);

    void IPanelValue.Release() => m_handlers.Remove(Show);

    private void Show(EnumClasses.Sender sender, T value, int option)
    {
        m_isShowing = true;
        try
        {
            m_shows.ForEach(show => show(value));
        }
        finally
        {
            m_isShowing = false;
        }
    }

    private void Send(T value)
    {
        if (m_isShowing)
            return;
        value = m_check(value);
        // First: whatever goes wrong with the value is said behind it.
        if (m_report is { } report)
            Statusbar.Instance.Log(report(value).Current, EnumClasses.StatusType.Info);
        m_send(EnumClasses.Sender.GUI, value, 1);
    }
}
