using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>The house as it stands in the garden. It shows what it is told and knows no record.</summary>
public sealed partial class HausModell
{
    private const string Name = "Haus";

    private readonly Baukasten m_kasten = new();
    private readonly List<HausTeil> m_teile = [];
    private HausUmriss m_umriss;

    /// <param name="scene">The root of the garden, whose children are in metres.</param>
    public HausModell(SceneObject scene, HausGestalt gestalt)
    {
        Object = new SceneObject(Name, scene);
        Gestalt = gestalt;
        m_umriss = HausUmriss.Of(gestalt.Form);
        Build();
    }

    public SceneObject Object { get; }

    /// <summary>What is shown.</summary>
    public HausGestalt Gestalt { get; private set; }

    /// <summary>Changes only what differs from what is shown.</summary>
    public void Show(HausGestalt gestalt)
    {
        if (gestalt == Gestalt)
            return;
        Gestalt = gestalt;
        m_umriss = HausUmriss.Of(gestalt.Form);
        Build();
    }

    public void Destroy() => Object.Destroy();

    private void Build()
    {
        m_teile.Clear();
        var normal = Gestalt.Geschosse.Where(geschoss => geschoss.Typ == Geschosstyp.Normal).ToList();
        for (var i = 0; i < normal.Count; i++)
            BuildGeschoss(i + 1, normal[i], i == normal.Count - 1);
        BuildNachbar(NebengebaeudeTyp.Left, Gestalt.NachbarLinks, normal.Count);
        BuildNachbar(NebengebaeudeTyp.Right, Gestalt.NachbarRechts, normal.Count);
        m_kasten.Sweep();
    }

    private void BuildNachbar(NebengebaeudeTyp typ, NachbarGestalt nachbar, int storeys)
    {
        if (Gestalt.SindNachbarnVerborgen)
            return;
        var (from, to) = Beruehrung(typ, nachbar);
        var side = m_umriss.Nachbarseite(typ);
        var house = m_kasten.Place(Object, typ == NebengebaeudeTyp.Left ? "NebenGebäude_Links" : "NebenGebäude_Rechts", ("Nachbar", typ, Gestalt.Form, nachbar, storeys), builder =>
            builder.In(HausMaterial.Putz).Box(side.Frame, new(from, 0, 0), new(to, storeys * Measures.Storey, 5)));
        house.Get<MeshRenderer>()!.Colour = new Vector4(1, 1, 1, nachbar.IstAktiv ? 1 : 0.2f);
        m_teile.Add(new HausTeil(house, HausTeilArt.Nachbar, side.Seite) { Nachbar = typ });
    }

    private void BuildGeschoss(int number, GeschossGestalt geschoss, bool isTop)
    {
        var storey = m_kasten.Group(Object, $"Geschoss_{number}");
        storey.LocalPosition = new Vector3(0, Measures.Plinth + (number - 1) * Measures.Storey, 0);
        foreach (var side in m_umriss.Seiten)
        {
            FensterTyp? glazing = Gestalt.Verglasung.TryGetValue(side.Seite, out var typ) ? typ : null;
            List<Oeffnung> openings = [];
            for (var x = 0.7f; x + 1.2f < side.Length - 0.5f; x += 2.4f)
                openings.Add(new Oeffnung(x, 0.9f, 1.2f, 1.35f));
            var wall = m_kasten.Place(storey, side.Name, ("Wand", Gestalt.Form, side.Seite, isTop), builder =>
                WandMesh.Build(builder, HausMaterial.Putz, side.Frame, [new(0, 0), new(side.Length, 0), new(side.Length, Measures.Storey), new(0, Measures.Storey)], openings));
            m_teile.Add(new HausTeil(wall, HausTeilArt.Wand, side.Seite, number));
            var windows = m_kasten.Place(wall, $"window_{number}_{side.Name}", ("Fenster", Gestalt.Form, side.Seite, glazing), builder =>
            {
                foreach (var opening in openings)
                {
                    FensterMesh.AddFrame(builder, side.Frame, opening);
                    FensterMesh.AddPane(builder, side.Frame, opening, glazing);
                }
            });
            m_teile.Add(new HausTeil(windows, HausTeilArt.Fenster, side.Seite, number));
        }
        AddDecke(storey, number, "Bodenplatte", WandTypen.Bodenplatte, 0);
        AddDecke(storey, number, "Geschossdecke", WandTypen.Geschossdecke, Measures.Storey - 0.02f);
    }

    private void AddDecke(SceneObject storey, int number, string name, WandTypen typ, float height)
    {
        var slab = m_kasten.Place(storey, name, (name, Gestalt.Form), builder =>
        {
            builder.In(HausMaterial.Boden);
            foreach (var (min, max) in m_umriss.Felder)
                builder.Polygon(new(min.X, height, min.Y), new(min.X, height, max.Y), new(max.X, height, max.Y), new(max.X, height, min.Y));
        });
        m_teile.Add(new HausTeil(slab, HausTeilArt.Decke, typ, number));
    }

    /// <summary>In metres; recorded heights stand on labels and do not change them.</summary>
    private static class Measures
    {
        public const float Plinth = 0.4f;
        public const float Storey = 2.75f;
    }
}
