using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>What every room holds, whether it was drawn or captured by forms.</summary>
public abstract class RaumRecord() : Record("Raum")
{
    /// <summary>None for one whose house is not open.</summary>
    public abstract Haus? Haus { get; }

    /// <summary>The heating circuits that supply it, in the order of the house.</summary>
    public IReadOnlyList<Heizkreis> Heizkreise => [.. Haus?.Heizkreise.Values.Where(kreis => HeizkreisUUIDs.Contains(kreis.UUID)) ?? []];

    /// <summary>As stored: some may be gone.</summary>
    internal IReadOnlyList<Guid> HeizkreisUUIDs { get; private set; } = [];

    [Column] public Guid Geschoss_UUID { get; set => Set(ref field, value); }
    [Column] public int RaumId { get; set => Set(ref field, value); }
    [Column] public int GeschossNr { get; set => Set(ref field, value); }
    [Column] public string Name { get; set => Set(ref field, value); } = "";

    /// <summary>In °C.</summary>
    [Column] public int Temperatur { get; set => Set(ref field, value); }

    /// <summary>Air changes in an hour.</summary>
    [Column] public double Luftwechselrate { get; set => Set(ref field, value); }

    /// <summary>Choosing a use presets temperature, air change and whether the room is heated.</summary>
    [Column]
    public RaumNutzungsArt Nutzungsart
    {
        get;
        set
        {
            if (Set(ref field, value) && !IsLoading)
                SetRaumValues();
        }
    }

    /// <summary>Temperature, air change and heating are the user's own; otherwise they follow from the use.</summary>
    public bool HatEigeneWerte => Nutzungsart == RaumNutzungsArt.benutzerdefiniert;

    [Column] public double Raumhoehe { get; set => Set(ref field, value); }
    [Column] public decimal Raumflaeche { get; set => Set(ref field, value); }

    /// <summary>The heat generator stands here.</summary>
    [Column] public bool Aufstellraum { get; set => Set(ref field, value); }

    [Column] public bool Beheizt { get; set => ChangeBeheizung(() => Set(ref field, value)); }

    /// <summary>From now on these circuits supply it.</summary>
    internal void Show(IReadOnlyList<Guid> heizkreise)
    {
        if (heizkreise.SequenceEqual(HeizkreisUUIDs))
            return;

        HeizkreisUUIDs = heizkreise;
        RaiseChanged(nameof(Heizkreise));
    }

    /// <summary>The first circuit for radiators or for floor heatings, which then has a manifold. A new one when none supplies the room yet.</summary>
    internal Heizkreis FindHeizkreis(bool fussbodenheizung)
    {
        var heizkreis = Heizkreise.FirstOrDefault(kreis => kreis.Fussbodenheizkreis == fussbodenheizung);
        if (heizkreis is null)
        {
            heizkreis = Haus!.AddHeizkreis(fussbodenheizung);
            heizkreis.AddRaum(this);
        }

        if (fussbodenheizung && heizkreis.Verteiler.Count == 0)
            heizkreis.CreateVerteiler();
        return heizkreis;
    }

    /// <summary>Another use, with all that follows from it. Throws when that is refused; nothing has then changed.</summary>
    public void ChangeNutzungsart(RaumNutzungsArt nutzung) => ChangeBeheizung(() => SetTogether(() => Nutzungsart = nutzung));

    public static bool IsUnbeheizt(RaumNutzungsArt nutzung) =>
        nutzung is RaumNutzungsArt.unbeheizter_Nebenraum or RaumNutzungsArt.unbeheizter_Vorratsraum;

    /// <summary>The heating surfaces that would lose their circuit if only these supplied the room.</summary>
    public IReadOnlyList<Heizung> FindHeizungenOhne(IReadOnlyCollection<Heizkreis> heizkreise) =>
        [.. Haus!.Heizungen.Where(heizung => heizung.Raum == this && heizung.Heizkreis is { } kreis && !heizkreise.Contains(kreis))];

    /// <summary>From now on these circuits supply the room, and no others. The heating surfaces of those go. Throws when that is refused;
    /// nothing has then changed.</summary>
    public void SetHeizkreise(IReadOnlyCollection<Heizkreis> heizkreise) => Haus!.RemoveHeizungen(FindHeizungenOhne(heizkreise), () =>
    {
        foreach (var kreis in heizkreise)
            kreis.AddRaum(this);
        foreach (var kreis in Heizkreise.Except(heizkreise))
            kreis.RemoveRaum(this);
    });

    /// <summary>Runs what may change whether it is heated.</summary>
    private protected virtual void ChangeBeheizung(Action change) => change();

    private void SetRaumValues()
    {
        using var transaction = DbManager.Instance.OpenTransaction();
        (Temperatur, Luftwechselrate, Beheizt) = Nutzungsart switch
        {
            RaumNutzungsArt.Kueche => (20, 1, true),
            RaumNutzungsArt.Bad_Dusche_Umkleide => (24, 0.5, true),
            RaumNutzungsArt.beheizter_Nebenraum => (15, 0, true),
            _ when IsUnbeheizt(Nutzungsart) => (10, 0, false),
            RaumNutzungsArt.benutzerdefiniert => (20, 0.5, Beheizt),
            _ => (20, 0.5, true),
        };
        transaction.Commit();
    }
}
