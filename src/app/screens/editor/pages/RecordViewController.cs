using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The page of one record of the drawn house. What changes elsewhere shows here at once. After a step was taken back there are new
/// objects: the page goes on with the one that has the same Guid.</summary>
public abstract class RecordViewController<TRecord>(TRecord record) : DataViewController
    where TRecord : Record
{
    private readonly Guid m_uuid = record.UUID;
    private DeferredAction? m_following;
    private I18n_String m_shownTitle;
    private bool m_isGone;
    private bool m_returns;

    protected TRecord Record { get; private set; } = record;

    protected RecordBindings<TRecord> Bindings { get; } = new();

    protected static Haus? Haus => RoomManager.Instance.Haus;

    protected static IEnumerable<Raum> Raeume => Haus?.AlleRaeume.Values ?? [];

    /// <summary>What the button at the foot says; none: there is no way on.</summary>
    protected virtual I18n_String? NextText => Rundgang.TextAfter(Record);

    public override void Initialize(NavigationController navigationController)
    {
        base.Initialize(navigationController);
        if (m_view is DataView view)
            view.OnNextClicked += () => Select(Rundgang.After(Record));
        m_following = new DeferredAction(Follow);
        RoomManager.Instance.Changed += m_following.Request;
    }

    public override void Dispose(bool disposeTabBar)
    {
        if (m_following is not null)
            RoomManager.Instance.Changed -= m_following.Request;
        Bindings.Show(null);
        base.Dispose(disposeTabBar);
    }

    /// <summary>What was chosen may have been replaced on the way here, when a step was refused.</summary>
    protected override void FillView() => Show(Find(m_uuid) ?? Record);

    /// <summary>The record as it is in the house now; none when it is gone.</summary>
    protected abstract TRecord? Find(Guid uuid);

    /// <summary>Stored values that the page could not show are replaced before it opens.</summary>
    protected virtual void Adjust(TRecord record)
    {
    }

    /// <summary>Goes on with another record.</summary>
    protected void Show(TRecord record)
    {
        Record = record;
        Entry.Adjust(() => Adjust(record));
        Bindings.Show(record);
        ShowFrame();
    }

    private void ShowFrame()
    {
        if (m_view is DataView view)
            (view.NextText, view.IsLast) = (NextText, Rundgang.After(Record) is null);
        if (m_shownTitle == Title)
            return;
        m_shownTitle = Title;
        if (ParentNavigationController is { } navigation && navigation.CurrentViewController == this)
            navigation.RefreshNavigationItems();
    }

    private void Follow()
    {
        if (Bindings.Record is null)
            return;

        var wasGone = m_isGone;
        var record = Find(m_uuid);
        m_isGone = record is null;
        if (record is null)
        {
            if (wasGone)
                return;
            // Who had closed the page before does not get it back.
            m_returns = m_view is { IsEffectivelyVisible: true };
            Close();
            return;
        }

        if (record != Record)
        {
            Show(record);
        }
        else
        {
            Bindings.ShowChanges();
            ShowFrame();
        }

        if (wasGone && m_returns)
            Return();
    }
}
