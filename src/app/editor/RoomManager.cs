using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>What the editor shows of the drawn house, and how. Plan and rooms follow it.</summary>
public sealed partial class RoomManager
{
    private Guid m_selektierterRaum;
    private Guid m_selektiertesBauteil;

    private RoomManager() => Reset2DCam();

    public static RoomManager Instance { get; } = new();

    /// <summary>None while the editor is closed.</summary>
    public Haus? Haus { get; private set; }

    /// <summary>Cellars are below 1.</summary>
    public int AktuellesGeschoss { get; set => Set(ref field, value); } = 1;

    public Geschoss? Geschoss => Haus?.getGeschoss(AktuellesGeschoss);

    public Raum? SelektierterRaum
    {
        get => Haus?.AlleRaeume.GetValueOrDefault(m_selektierterRaum);
        set => Set(ref m_selektierterRaum, value?.UUID ?? Guid.Empty);
    }

    /// <summary>The door, window or heating surface chosen last.</summary>
    public Element? SelektiertesBauteil
    {
        get => Geschoss?.Raeume.Values.SelectMany(raum => raum.Elemente).FirstOrDefault(element => element.UUID == m_selektiertesBauteil);
        set => Set(ref m_selektiertesBauteil, value?.UUID ?? Guid.Empty);
    }

    public Werkzeug Werkzeug { get; set => Set(ref field, value); }

    /// <summary>Something else is to be shown: another house, storey, choice, tool or switch, or a record of the house has changed.</summary>
    public event Action? Changed;

    /// <summary>From now on the editor shows this house, beginning with its ground storey.</summary>
    public void Show(Haus? haus)
    {
        Haus?.Changed -= OnRecordChanged;
        Haus = haus;
        Haus?.Changed += OnRecordChanged;
        (m_selektierterRaum, m_selektiertesBauteil) = (Guid.Empty, Guid.Empty);
        (AktuellesGeschoss, Werkzeug) = (1, Werkzeug.None);
        Reset2DCam();
        Changed?.Invoke();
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
