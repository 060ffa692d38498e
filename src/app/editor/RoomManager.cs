using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>What the editor shows of the drawn house, and how. Plan and rooms follow it.</summary>
public sealed partial class RoomManager
{
    private Guid m_selektierterRaum;
    private Guid m_selektiertesBauteil;
    private Guid m_selektierteWand;

    private RoomManager() => Reset2DCam();

    public static RoomManager Instance { get; } = new();

    /// <summary>None while the editor is closed.</summary>
    public Haus? Haus { get; private set; }

    /// <summary>Cellars are below 1.</summary>
    public int AktuellesGeschoss { get; set => Set(ref field, value); } = 1;

    public Geschoss? Geschoss => Haus?.getGeschoss(AktuellesGeschoss);

    /// <summary>The next storey towards the ground floor, or the cellar under that. Its walls shine through the plan.</summary>
    internal Geschoss? Nachbargeschoss => Haus?.getGeschoss(AktuellesGeschoss > 0 ? AktuellesGeschoss - 1 : AktuellesGeschoss + 1);

    public Raum? SelektierterRaum
    {
        get => Haus?.AlleRaeume.GetValueOrDefault(m_selektierterRaum);
        set => Set(ref m_selektierterRaum, value?.UUID ?? Guid.Empty);
    }

    /// <summary>The door, window or heating surface chosen last.</summary>
    public Element? SelektiertesBauteil
    {
        get => m_selektiertesBauteil == Guid.Empty
            ? null
            : Haus?.AlleRaeume.Values.SelectMany(raum => raum.Elemente).FirstOrDefault(element => element.UUID == m_selektiertesBauteil);
        set => Set(ref m_selektiertesBauteil, value?.UUID ?? Guid.Empty);
    }

    /// <summary>A wall of the chosen room that was chosen itself. The plan marks it and its length.</summary>
    public RaumWand? SelektierteWand
    {
        get => SelektierterRaum?.RaumWaende.GetValueOrDefault(m_selektierteWand);
        set => Set(ref m_selektierteWand, value?.UUID ?? Guid.Empty);
    }

    public Werkzeug Werkzeug { get; set => Set(ref field, value); }

    /// <summary>The kind of element that a tap on a wall places.</summary>
    public Tervana_Bauteil AssetModus { get; set => Set(ref field, value); }

    /// <summary>Whether the storey is seen as a plan, or the rooms in 3D.</summary>
    public SceneMode_TGA_Apps AktuellerSceneModus { get; private set => Set(ref field, value); } = SceneMode_TGA_Apps.RaumGrundriss2D;

    /// <summary>Something else is to be shown: another house, storey, choice, tool or switch, or a record of the house has changed.</summary>
    public event Action? Changed;

    /// <summary>The user has chosen something by a tap, a stroke or by taking back a step: a room, what sits in its walls or the heat
    /// generator; none when nothing is chosen any more. Its page opens, and the tree marks it.</summary>
    public event Action<Record?>? Selected;

    /// <summary>A step was taken back: what is chosen may lie elsewhere now.</summary>
    public event Action? Undone;

    /// <summary>From now on the editor shows this house, beginning with its ground storey.</summary>
    public void Show(Haus? haus)
    {
        Haus?.Changed -= OnRecordChanged;
        Haus = haus;
        Haus?.Changed += OnRecordChanged;
        (m_selektierterRaum, m_selektiertesBauteil) = (Guid.Empty, Guid.Empty);
        (AktuellesGeschoss, Werkzeug, AssetModus) = (1, Werkzeug.None, Tervana_Bauteil.None);
        (AktuellerSceneModus, KomplettesHausSichtbar3D) = (SceneMode_TGA_Apps.RaumGrundriss2D, true);
        CancelStroke();
        CancelLaenge();
        UndoManager.Instance.ClearStack();
        Reset2DCam();
        Changed?.Invoke();
    }

    public void Aktiviere2DModus()
    {
        // Who comes back from 3D begins at the first tile.
        if (AktuellerSceneModus == SceneMode_TGA_Apps.Raum3D)
            Reset2DCam();
        AktuellerSceneModus = SceneMode_TGA_Apps.RaumGrundriss2D;
    }

    public void Aktiviere3DModus()
    {
        CancelStroke();
        CancelLaenge();
        (SelektiertesBauteil, AssetModus) = (null, Tervana_Bauteil.None);
        AktuellerSceneModus = SceneMode_TGA_Apps.Raum3D;
    }

    /// <summary>Another step can be taken back.</summary>
    internal void OnStepsChanged()
    {
        PrepareEmpty();
        Changed?.Invoke();
    }

    /// <summary>What was chosen stays so, also when it has only now returned.</summary>
    internal void OnUndone()
    {
        CancelStroke();
        CancelLaenge();
        Undone?.Invoke();
        OnStepsChanged();
    }

    /// <param name="teil">What is meant of the room; none for the room itself.</param>
    private void Select(Raum? raum, Record? teil = null)
    {
        (SelektierterRaum, SelektiertesBauteil, SelektierteWand) = (raum, teil as Element, null);
        Selected?.Invoke(teil ?? raum);
    }

    private void Set<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value))
            return;

        held = value;
        Changed?.Invoke();
    }

    private void OnRecordChanged(Record record, string property) => Changed?.Invoke();
}
