using Pelvora.Storage;

namespace Pelvora.Model;

/// <summary>A manifold: the pipes of floor heatings begin here.</summary>
public sealed class Verteiler : Record
{
    internal const string Table = "Verteiler";

    internal Verteiler(Heizkreis heizkreis, DbRow row)
        : base(Table)
    {
        Heizkreis = heizkreis;
        Load(row);
    }

    internal Verteiler(Heizkreis heizkreis, string bezeichnung)
        : base(Table)
    {
        Heizkreis = heizkreis;
        Insert(nameof(Heizkreis_UUID), heizkreis.UUID, () => (Bezeichnung, Innendurchmesser) = (bezeichnung, 20));
    }

    public Heizkreis Heizkreis { get; }

    [Column] public Guid Heizkreis_UUID { get; private set; }
    [Column] public string Bezeichnung { get; set => Set(ref field, value); } = "";

    /// <summary>In mm.</summary>
    [Column] public int Innendurchmesser { get; set => Set(ref field, value); }

    /// <summary>The length of its supply pipe in m.</summary>
    [Column] public int Zuleitung { get; set => Set(ref field, value); }

    /// <summary>The floor heatings that begin here.</summary>
    public IReadOnlyList<Heizung> Heizungen => [.. Heizkreis.Heizungen.Where(heizung => heizung.Verteiler == this)];

    /// <summary>"Anschl.: 1 | Zuleitung: 0 m | Innendurchmesser: 20 mm"</summary>
    public string Info => $"Anschl.: {Heizungen.Count} | Zuleitung: {Zuleitung} m | Innendurchmesser: {Innendurchmesser} mm";

    private protected override Record Owner => Heizkreis;
}
