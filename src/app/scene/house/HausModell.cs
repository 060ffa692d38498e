using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>The house as it stands in the garden. It shows what it is told and knows no record.</summary>
public sealed partial class HausModell
{
    private const string Name = "Haus";

    /// <summary>How much is seen of what something else is to be seen through.</summary>
    private const float SeeThrough = 0.35f;

    private static readonly Vector4 s_glow = new(1, 1, 0.47f, 0.45f);

    private readonly Baukasten m_kasten = new();
    private readonly List<HausTeil> m_teile = [];
    private HausUmriss m_umriss = HausUmriss.Of(HouseTypes.R_House);
    private Fassade m_fassade = Fassade.Of(0);
    private Dachteil[] m_dach = [];

    /// <summary>The storey over which the house is cut off.</summary>
    private int? m_cut;

    /// <param name="scene">The root of the garden, whose children are in metres.</param>
    public HausModell(SceneObject scene, HausGestalt gestalt)
    {
        Object = new SceneObject(Name, scene);
        Gestalt = gestalt;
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
        Build();
    }

    public void Destroy()
    {
        Object.Destroy();
        m_teile.Clear();
    }

    private void Build()
    {
        m_umriss = HausUmriss.Of(Gestalt.Form);
        m_fassade = Fassade.Of(Gestalt.Baujahrklasse);
        m_dach = Gestalt.Dach == Dachtypen.Flachdach ? [] : Dachteil.Of(m_umriss, Gestalt.Dach);
        m_teile.Clear();
        var normal = Gestalt.Geschosse.Where(geschoss => geschoss.Typ == Geschosstyp.Normal).ToList();
        BuildKeller(Gestalt.Geschosse.FirstOrDefault(
            geschoss => geschoss.Typ == Geschosstyp.Keller, new GeschossGestalt(Geschosstyp.Keller, IstAktiv: false)));
        m_cut = Gestalt.Ansicht switch
        {
            HausAnsicht.Grundriss => Math.Clamp(Gestalt.GezeigtesGeschoss, 1, Math.Max(1, normal.Count)),
            HausAnsicht.Heizraum => 1,
            _ => null,
        };
        for (var i = 0; i < Math.Min(m_cut ?? normal.Count, normal.Count); i++)
            BuildGeschoss(i + 1, normal[i], i == normal.Count - 1);
        if (!IsCut)
            BuildDach(normal.Count);
        BuildUmgebung(normal.Count);
        ShowBauteil(normal.Count);
        m_kasten.Sweep();
    }

    /// <param name="top">The number of the highest full storey.</param>
    private void ShowBauteil(int top)
    {
        foreach (var teil in m_teile)
        {
            bool? isChosen = teil.Art switch
            {
                HausTeilArt.Dach => Gestalt.GewaehltesBauteil == Schichtentyp.Dach && teil.Seite == WandTypen.None,
                HausTeilArt.Wand => Gestalt.GewaehltesBauteil == Schichtentyp.Wand && teil.Geschoss > 0,
                HausTeilArt.Decke => (Gestalt.GewaehltesBauteil, teil.Seite, teil.Geschoss) switch
                {
                    (Schichtentyp.Geschossdecke, WandTypen.Geschossdecke, var number) => number == top,
                    (Schichtentyp.Bodenplatte, WandTypen.Bodenplatte, 1) => true,
                    _ => false,
                },
                _ => null,
            };
            if (isChosen is { } glows)
                teil.Object.Get<MeshRenderer>()?.Glow = glows ? s_glow : default;
            if (teil.Art is not (HausTeilArt.Dach or HausTeilArt.Dachfenster or HausTeilArt.Schornstein))
                continue;
            foreach (var part in teil.Object.GetAllInChildren<MeshRenderer>())
                part.Colour = new Vector4(1, 1, 1, Dachdeckung);
        }
    }

    private bool IsCut => m_cut != null;

    private bool IsHeizraum => Gestalt.Ansicht == HausAnsicht.Heizraum;

    /// <summary>A part of the house with a meaning.</summary>
    private SceneObject Add(HausTeil teil)
    {
        m_teile.Add(teil);
        return teil.Object;
    }

    /// <summary>What is not there has its place all the same, where a page lets it be added.</summary>
    private bool HasPlatz(HausTeilArt art, bool isThere) => isThere || Gestalt.FreiePlaetze == art;

    /// <param name="opacity">When it is there.</param>
    private void ShowPlatz(HausTeil teil, bool isThere, float opacity = 1)
    {
        var isPointedAt = !isThere && Gestalt.GezeigterPlatz == (teil.Art, teil.Nachbar);
        SetOpacity(Add(teil), isThere ? opacity : isPointedAt ? SeeThrough : 0);
        teil.Object.Get<MeshRenderer>()?.Glow = isPointedAt ? s_glow : default;
    }

    private static void SetOpacity(SceneObject thing, float opacity)
    {
        if (thing.Get<MeshRenderer>() is { } renderer)
            renderer.Colour = new Vector4(1, 1, 1, opacity);
    }
}
