using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Photos;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>
/// A page of the side panel: the entries of one capture step. Derive from it in XAML, tie the controls to their messages with
/// <see cref="Bindings"/>, and name the page in its mode's <see cref="SceneBaseController.CreatePages"/>.
/// </summary>
public abstract class CapturePage : UserControl
{
    /// <summary>Wider windows show the page as a column in their middle.</summary>
    private const double WidestColumn = 740;

    private readonly MessageHandler.HandlerList<Status>? m_statusHandlers;
    private readonly MessageReceiver<Status>? m_sendStatus;

    /// <param name="state">What the house shows while the page is open.</param>
    /// <param name="statusHandlers">The message on the step's status, with its send operation.</param>
    protected CapturePage(ProgrammKontext kontext, AppGlobal.GUIState3D state,
        MessageHandler.HandlerList<Status> statusHandlers, MessageReceiver<Status> sendStatus)
        : this(kontext, state) => (m_statusHandlers, m_sendStatus) = (statusHandlers, sendStatus);

    /// <summary>A page on which nothing is entered: it has no status, no note and no photo.</summary>
    protected CapturePage(ProgrammKontext kontext, AppGlobal.GUIState3D state)
    {
        (Kontext, State) = (kontext, state);
        MaxWidth = WidestColumn;
    }

    public ProgrammKontext Kontext { get; }

    public AppGlobal.GUIState3D State { get; }

    /// <summary>The sign on the page's button; <see cref="ShowIcon"/> tells that it is another one.</summary>
    public virtual string Icon => KontextZeichen.Of(Kontext)!.Icon;

    public bool IsStep => m_sendStatus is not null;

    internal event Action? IconChanged;

    protected static MessageHandler Hub => MessageHandler.Instance;

    /// <summary>None only before the first building is entered.</summary>
    protected static Haus? Haus => DataManager.Instance.Current_Haus;

    protected PanelBindings Bindings { get; } = new();

    /// <summary>Another house is open and will tell its values next.</summary>
    public virtual void ResetPage() => Bindings.SetBindings();

    /// <summary>The page has opened: the house shows what it is about.</summary>
    public virtual void Activate()
    {
    }

    /// <summary>The page is left, by whatever way: the house is as it was.</summary>
    public virtual void Deactivate()
    {
    }

    /// <summary>The window was turned, or has another size.</summary>
    public virtual void ChangeLayout()
    {
    }

    /// <summary>The user is done with the page. Its step counts as complete even when nothing was entered.</summary>
    public virtual void Complete() => m_sendStatus?.Invoke(Sender.GUI, Status.Vollständig, 1);

    protected void ShowIcon() => IconChanged?.Invoke();

    /// <summary>A choice in a row of pictures, spoken as the heading above the row names it.</summary>
    protected static PanelButtonProperties Picture(string sprite, object value, string name) =>
        new(sprite, SpriteManager.Instance.GetSprite(sprite), null, value) { SpokenName = new I18n_String(name) };

    internal void ListenToStatus(Action<Status> show) => m_statusHandlers?.Add((_, status, _) => show(status));
}
