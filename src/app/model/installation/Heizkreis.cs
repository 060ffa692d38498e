using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A heating circuit: rooms that are supplied together. It has either radiators or floor heatings.</summary>
public sealed partial class Heizkreis : PumpenRecord
{
    internal const string Table = "Heizkreis";

    private readonly List<Verteiler> m_verteiler = [];
    private readonly List<Sondereinbau> m_sondereinbauten = [];

    internal Heizkreis(Haus haus, DbRow row)
        : this(haus)
    {
        Load(row);
        LoadChilds();
    }

    internal Heizkreis(Haus haus, string bezeichnung, bool fussbodenheizkreis)
        : this(haus) => Insert(nameof(Haus_UUID), haus.UUID, () =>
    {
        Bezeichnung = bezeichnung;
        if (fussbodenheizkreis)
            Fussbodenheizkreis = true;
    });

    private Heizkreis(Haus haus)
        : base(Table, nameof(Heizkreispumpe.Heizkreis_UUID)) => Haus = haus;

    public Haus Haus { get; }

    [Column] public Guid Haus_UUID { get; private set; }
    [Column] public string Bezeichnung { get; set => Set(ref field, value); } = "";

    /// <summary>The length of the longest branch in m.</summary>
    [Column] public int Laengster_Strang { get; set => Set(ref field, value); }

    [Column] public bool Vorlauftemperatur_Gewuenscht { get; set => Set(ref field, value); }

    /// <summary>In °C.</summary>
    [Column] public int Vorlauftemperatur { get; set => Set(ref field, value); }

    [Column] public bool Temperatur_ueber_Mischer { get; set => Set(ref field, value); }
    [Column] public Tervana_MischerTyp Mischer_Typ { get; set => Set(ref field, value); }
    [Column] public Tervana_Nennweite Mischer_Nennweite { get; set => Set(ref field, value); }

    /// <summary>The flow coefficient in m³/h.</summary>
    [Column] public double Mischer_Kvs { get; set => Set(ref field, value); }

    [Column] public bool Fussbodenheizkreis { get; set => Set(ref field, value); }

    /// <summary>It has a regulator of the differential pressure, with a range from <see cref="DiffdruckVon"/> to <see cref="DiffdruckBis"/>.</summary>
    [Column] public bool DiffdruckVorhanden { get; set => Set(ref field, value); }
    [Column] public int DiffdruckVon { get; set => Set(ref field, value); }
    [Column] public int DiffdruckBis { get; set => Set(ref field, value); }

    [Column] public bool UeberstromventilVorhanden { get; set => Set(ref field, value); }
    [Column] public int UeberstromventilAnsprechpunkt { get; set => Set(ref field, value); }

    /// <summary>Only circuits of floor heatings have any.</summary>
    public IReadOnlyList<Verteiler> Verteiler => m_verteiler;

    public IReadOnlyList<Sondereinbau> Sondereinbauten => m_sondereinbauten;

    /// <summary>The heating surfaces that belong to it.</summary>
    public IReadOnlyList<Heizung> Heizungen => [.. Haus.Heizungen.Where(heizung => heizung.Heizkreis_UUID == UUID)];

    /// <summary>The drawn rooms that it supplies.</summary>
    public IReadOnlyList<Raum> Raeume => [.. Haus.AlleRaeume.Values.Where(raum => raum.HeizkreisUUIDs.Contains(UUID))];

    /// <summary>The rooms captured by forms that it supplies.</summary>
    public IReadOnlyList<AssistentRaum> Assistentraeume => [.. Haus.Assistentraeume.Where(raum => raum.HeizkreisUUIDs.Contains(UUID))];

    private protected override Record Owner => Haus;

    /// <summary>Whether it wants a supply temperature of its own. Without that wish there is none.</summary>
    public void ChangeVorlaufGewuenscht(bool isGewuenscht) => SetTogether(() =>
    {
        Vorlauftemperatur_Gewuenscht = isGewuenscht;
        if (!isGewuenscht)
            Vorlauftemperatur = 0;
    });

    /// <summary>A new manifold with a number.</summary>
    public Verteiler CreateVerteiler()
    {
        var verteiler = new Verteiler(this, new I18n_String("Verteiler ", "Manifold ").Current + (m_verteiler.Count + 1));
        m_verteiler.Add(verteiler);
        RaiseChanged(nameof(Verteiler));
        return verteiler;
    }

    /// <summary>Its floor heatings go to the first other manifold of the circuit. Throws when that is refused; nothing has then changed.</summary>
    public void RemoveVerteiler(Verteiler verteiler)
    {
        if (m_verteiler.Contains(verteiler))
            Remove([verteiler]);
    }

    /// <summary>Throws when that is refused; nothing has then changed.</summary>
    public void RemoveAllVerteiler() => Remove([.. m_verteiler]);

    /// <summary>A new fitting, the first of the catalogue.</summary>
    public Sondereinbau CreateSondereinbau()
    {
        var einbau = new Sondereinbau(this);
        m_sondereinbauten.Add(einbau);
        RaiseChanged(nameof(Sondereinbauten));
        return einbau;
    }

    /// <summary>False, and nothing changes, when the fitting is not one of this circuit or the database refuses.</summary>
    public bool RemoveSondereinbau(Sondereinbau einbau) => Delete(m_sondereinbauten, einbau, nameof(Sondereinbauten));

    internal void LoadAgain()
    {
        Reload();
        LoadChilds();
    }

    private void LoadChilds()
    {
        LoadPumpe();
        m_verteiler.Clear();
        if (Fussbodenheizkreis)
            m_verteiler.AddRange(ReadChildren(Model.Verteiler.Table, "Heizkreis_UUID", UUID).Select(row => new Verteiler(this, row)));
        m_sondereinbauten.Clear();
        m_sondereinbauten.AddRange(ReadChildren(Sondereinbau.Table, "Heizkreis_UUID", UUID).Select(row => new Sondereinbau(this, row)));
    }

    private void Remove(IReadOnlyList<Verteiler> verteiler)
    {
        var anderer = m_verteiler.Except(verteiler).FirstOrDefault();
        Haus.ChangeHeizung(() =>
        {
            foreach (var heizung in verteiler.SelectMany(alter => alter.Heizungen))
                heizung.SetVerteiler(anderer);
            DbManager.Instance.DeleteWithChildren(Model.Verteiler.Table, verteiler.Select(alter => alter.UUID));
            DbManager.Instance.StampProjekt();
        });
        m_verteiler.RemoveAll(verteiler.Contains);
        RaiseChanged(nameof(Verteiler));
    }
}
