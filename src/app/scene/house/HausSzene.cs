using Pelvora.Core;
using Pelvora.Engine;
using Pelvora.Model;

namespace Pelvora.Scene;

/// <summary>The open house in the garden. It follows its records, and shows what a page of the capture is about.</summary>
public sealed partial class HausSzene : IDisposable
{
    private readonly Haus m_haus;
    private readonly Action m_changed;
    private readonly HausModell m_modell;
    private readonly List<Record> m_followed = [];
    private TaskRun? m_refreshing;

    internal HausSzene(SceneObject scene, Haus haus, Action changed)
    {
        (m_haus, m_changed) = (haus, changed);
        m_modell = new HausModell(scene, Gestalt);
        Follow();
    }

    /// <summary>The root object of the house.</summary>
    public SceneObject GO_Haus => m_modell.Object;

    private HausGestalt Gestalt => WithHoehen(WithPulled(Gestalten.Of(m_haus, Ansicht)));

    /// <summary>Everything with a meaning, from the lowest storey up.</summary>
    public IReadOnlyList<HausTeil> Teile => m_modell.Teile;

    /// <summary>What a part of the picture is; none for what is no part of the house.</summary>
    public HausTeil? TeilVon(SceneObject hit) => m_modell.TeilVon(hit);

    public void Dispose()
    {
        m_refreshing?.Stop();
        Unfollow();
        m_modell.Destroy();
    }

    private void OnChanged(Record record, string property) => RefreshSoon();

    /// <summary>However much changes, the house is rebuilt once a frame.</summary>
    private void RefreshSoon()
    {
        if (m_refreshing is { IsRunning: true })
            return;
        m_refreshing = GlobalMonobehaviour.Instance.Start("showing a change of the house", async cancel =>
        {
            await FrameClock.Main.NextFrame(cancel);
            m_modell.Show(Gestalt);
            // Storeys, walls and windows may have come and gone.
            Unfollow();
            Follow();
            m_changed();
        });
    }

    private void Follow()
    {
        m_followed.AddRange(Gestalten.Sources(m_haus));
        m_followed.ForEach(record => record.Changed += OnChanged);
    }

    private void Unfollow()
    {
        m_followed.ForEach(record => record.Changed -= OnChanged);
        m_followed.Clear();
    }
}
