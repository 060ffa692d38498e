using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A form of the capture without drawing. It shows one record and stores each entry at once, so that leaving it loses nothing.</summary>
/// <param name="addText">What the button for one more says.</param>
public abstract class FormViewController<TRecord>(TRecord record, I18n_String addText) : ViewController(default(I18n_String))
    where TRecord : Record
{
    /// <summary>Makes the next record of the kind and opens its form. This one has closed before.</summary>
    public required Action AddNext { get; init; }

    /// <summary>Follows the record's name.</summary>
    public override I18n_String Title => new(Name);

    public override IReadOnlyList<NavigationItem_Data> CustomItems =>
        [NavigationItem_Data.ProgramSign, new(NavigationItem.ItemPosition.Center, "text", Title)];

    protected TRecord Record { get; } = record;

    protected RecordBindings<TRecord> Bindings { get; } = new();

    protected abstract string Name { get; }

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        var view = (FormView)m_view!;
        view.AddText = addText;
        view.OnAddClicked += CloseAndAddNext;
        view.OnApplyClicked += OnBackNavButtonClicked;
        Bindings.Add(_ => Name).Follow(_ => ShowTitle());
        Entry.Adjust(Adjust);
        Bindings.Show(Record);
    }

    public override void Dispose(bool disposeTabBar)
    {
        Bindings.Show(null);
        base.Dispose(disposeTabBar);
    }

    /// <summary>Stored values that the form could not show are replaced before it opens.</summary>
    protected virtual void Adjust()
    {
    }

    /// <summary>A list of parts of the record, each with a form of its own.</summary>
    protected void BindListe<T>(AssistentListe liste, Func<TRecord, IEnumerable<AssistentListe.Zeile>> zeilen, Action add,
        I18n_String deleteTitle, I18n_String deleteQuestion, Func<T, bool> delete, Action<T> open)
    {
        Bindings.Add<IReadOnlyList<AssistentListe.Zeile>>(record => [.. zeilen(record)]).Follow(liste.Show);
        liste.OnAddClicked += add;
        liste.OnClicked += value => open((T)value);
        liste.OnDeleted += value => MessageManager.Ask(deleteTitle, deleteQuestion, () => Entry.TryDelete(() => delete((T)value)));
    }

    /// <summary>Makes a part of the record and opens its form. Nothing is made while a screen slides: nobody would see it.</summary>
    protected void Create<T>(Func<T> create, Action<T> open)
    {
        if (ParentNavigationController is { BlockNavigation: false })
            Entry.TryStore(() => open(create()));
    }

    private void CloseAndAddNext()
    {
        if (ParentNavigationController is not { BlockNavigation: false } navigation || navigation.CurrentViewController != this)
            return;
        navigation.Pop(NavigationController.NavAnimation.None);
        AddNext();
    }

    private void ShowTitle()
    {
        if (ParentNavigationController is { } navigation && navigation.CurrentViewController == this)
            navigation.RefreshNavigationItems();
    }
}
