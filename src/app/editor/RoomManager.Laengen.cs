using Pelvora.Model;
using Pelvora.Plan;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

// Typed lengths of walls.
public sealed partial class RoomManager
{
    private Guid m_wandmass;
    private Action? m_afterFrage;

    /// <summary>The wall whose length is being typed. The plan shows the sides of its room by their letters.</summary>
    public RaumWand? Wandmass
    {
        get => FindWand(m_wandmass);
        internal set => Set(ref m_wandmass, value?.UUID ?? Guid.Empty);
    }

    /// <summary>How much of the window's foot the pad covers while a length is typed.</summary>
    public double Verdeckt { get; internal set => Set(ref field, value); }

    /// <summary>The plan asks which end of a wall is to move.</summary>
    public Richtungsfrage? Richtungsfrage { get; private set => Set(ref field, value); }

    /// <summary>Lets the user type the length of a wall.</summary>
    public void OpenLaenge(RaumWand wand) => new WandmassEingabe(this).ShowEingabePanel(wand);

    /// <summary>A length was typed. Another one than the wall has needs a direction.</summary>
    /// <param name="then">When the question is answered, or there was none.</param>
    internal void InputValueChanged(RaumWand wand, decimal pValue, Action then)
    {
        if (pValue == Math.Round(wand.LichteLaenge, 2))
        {
            then();
            return;
        }

        m_afterFrage = then;
        Verdeckt = 0;
        Richtungsfrage = new Richtungsfrage(wand, pValue);
    }

    /// <param name="pDirection">The end that moves.</param>
    internal void DirectionPickerDirectionClicked(WandAusrichtung pDirection)
    {
        if (Richtungsfrage is not { } frage)
            return;

        var laenge = frage.Wand.ParentRaum.Grundriss.ToWandlaenge(frage.Wand.UUID, frage.Laenge);
        var aenderung = Geschoss!.Plan.RaumVerlaengernVerkuerzen(frage.Wand.UUID, laenge, pDirection);
        var verlorene = FindVerlorene(aenderung);
        if (aenderung.Grund is { } grund)
            Hinweise.Show(grund);
        else if (Apply(AktionsTyp.RaumSkalieren, aenderung))
            Hinweise.ShowVerlorene(verlorene);
        DirectionPickerCloseClicked();
    }

    /// <summary>The wall stays as it is.</summary>
    internal void DirectionPickerCloseClicked()
    {
        var then = m_afterFrage;
        (Richtungsfrage, m_afterFrage) = (null, null);
        then?.Invoke();
    }

    /// <summary>Another house or storey is shown, or the wall is no longer what it was.</summary>
    private void CancelLaenge()
    {
        m_afterFrage = null;
        (Richtungsfrage, Wandmass, Verdeckt) = (null, null, 0);
    }

    internal RaumWand? FindWand(Guid uuid) => uuid == Guid.Empty
        ? null
        : Geschoss?.Raeume.Values.Select(raum => raum.RaumWaende.GetValueOrDefault(uuid)).FirstOrDefault(wand => wand is not null);
}
