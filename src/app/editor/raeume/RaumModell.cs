using System.Globalization;
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Model;
using Pelvora.Plan;
using Pelvora.Scene;

namespace Pelvora.Editor;

/// <summary>Builds storeys out of what stands in the records. What has not changed since the last time stays as it is.</summary>
internal sealed class RaumModell(SceneObject root)
{
    /// <summary>How the objects with the walls of a room are called, before its Guid.</summary>
    public const string Waende = "Waende ";

    /// <summary>From the centre line of a wall into its room. Where two rooms meet, each shows its half.</summary>
    public const float Innen = (float)PlanWand.Dicke / 2;

    /// <summary>How far the angle between wall and floor is darker.</summary>
    public const float Schatten = 0.6f;

    /// <summary>What a storey stands on, below its floor.</summary>
    public const float Platte = 0.3f;

    /// <summary>A floor lies so high that it covers the walls of a smaller storey below.</summary>
    public const float Belag = 2 * Deckung;

    /// <summary>From floor to floor: so high are the walls of a storey that is not cut open.</summary>
    public const float Geschosshoehe = 2.8f;

    // Outer walls are thicker than stored, outwards.
    private const float Aussen = Innen + 0.08f;
    private const float Decke = 0.2f;

    // The outer shell covers the halves of the rooms, so its top lies a little higher.
    private const float Deckung = 0.002f;

    private static readonly Vector3 s_wand = RaumMaterial.ImLicht(0xFFFCF4);
    private static readonly Vector3 s_innenkante = RaumMaterial.ImLicht(0x57614B);
    private static readonly Vector3 s_aussenkante = RaumMaterial.ImLicht(0x343C2B);
    private static readonly Vector3 s_platte = RaumMaterial.ImLicht(0xC9CEC0);
    private static readonly Vector3 s_beheizt = new(245 / 255f, 100 / 255f, 100 / 255f);
    private static readonly Vector3 s_unbeheizt = new(165 / 255f, 185 / 255f, 215 / 255f);
    private static readonly Vector4 s_gewaehlt = Material.Rgb(0xFFFF78, 0.45f);

    // Too faint to be seen: but what lies on the floor of a chosen room makes no holes in its rim.
    private static readonly Vector4 s_aufBoden = new(0, 0, 0, 0.004f);

    private readonly Baukasten m_teile = new();

    /// <param name="geschosse">From below to above.</param>
    /// <param name="leitungen">None without a heat generator.</param>
    public void Build(IReadOnlyList<Geschoss> geschosse, RoomManager manager, Leitungsnetz? leitungen)
    {
        var gewaehlt = manager.SelektiertesBauteil as Record ?? manager.SelektierterRaum;
        var (bottom, top) = (geschosse.FirstOrDefault()?.SortNum, geschosse.LastOrDefault()?.SortNum);
        foreach (var geschoss in geschosse)
        {
            var schnitt = geschoss.SortNum < top ? Schnitt.Tragend : manager.FilterDeckenActive ? Schnitt.Ganz : Schnitt.Offen;
            var group = m_teile.Group(root, "Geschoss " + geschoss.SortNum);
            group.LocalPosition = new Vector3(0, FussbodenVon(geschoss), 0);
            // On another storey the plate hides in its walls.
            BuildHuelle(group, geschoss, schnitt, manager, geschoss.SortNum == bottom ? Aussen : 0);
            if (manager.FilterWaendeActive)
                BuildFugen(group, geschoss, schnitt, manager);
            foreach (var raum in geschoss.Raeume.Values)
                BuildRaum(group, raum, schnitt, manager, isGewaehlt: raum == gewaehlt);
            foreach (var element in geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).OfType<Model.Oeffnung>().Distinct())
                BuildElement(group, element, schnitt, manager, isGewaehlt: element == gewaehlt);
            if (manager.FilterHeizungActive)
                BuildHeizung(group, geschoss, gewaehlt);
        }

        if (manager.FilterLeitungenActive && leitungen is not null)
            BuildLeitungen([.. geschosse.Select(geschoss => geschoss.SortNum)], leitungen, gewaehlt is Raum);
        m_teile.Sweep();
    }

    /// <summary>The height of a storey's floor.</summary>
    public static float FussbodenVon(Geschoss geschoss) => (geschoss.SortNum - 1) * Geschosshoehe;

    /// <summary>The base plate, and the outer half of the walls round the storey.</summary>
    private void BuildHuelle(SceneObject group, Geschoss geschoss, Schnitt schnitt, RoomManager manager, float ueberstand)
    {
        // The same outline is the same object until a wall changes.
        var grundriss = geschoss.Grundriss;
        var ringe = grundriss.Ringe;
        m_teile.Place(group, "Bodenplatte", ("Bodenplatte", grundriss, ueberstand), builder =>
        {
            builder.In(RaumMaterial.Farbe).Tint = s_platte;
            foreach (var (min, max) in Rings.Fill([.. ringe.Select(ring => Rings.Grow(ring, ueberstand))]))
                builder.Box(new Vector3(min.X, -Platte, min.Y), new Vector3(max.X, -0.01f, max.Y));
        }, isHit: false);
        if (!manager.FilterWaendeActive)
            return;

        // Whole walls reach up to the next storey, and a little into it.
        var hoehe = schnitt with { Hoehe = (schnitt.IsOffen ? schnitt.Hoehe : Geschosshoehe) + Deckung };
        // A dark edge would shine through the joint between two storeys.
        var kante = schnitt.IsTragend ? s_wand : s_aussenkante;
        var elemente = geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).Where(element => element.Waende.Count == 1).ToList();
        foreach (var (i, bau) in ringe.SelectMany(ring => Wandbau.Around(ring, Innen - Deckung, Aussen, hoehe)).Index())
        {
            var loecher = bau.FindHoles(elemente).Select(loch => loch.Element).ToList();
            var wand = m_teile.Place(group, "Aussenwand " + i, (bau, Describe(loecher)), builder =>
                bau.Build(builder.In(RaumMaterial.Farbe), loecher, s_wand, kante), isHit: false);
            SeeThrough(wand, manager, Vector3.One);
        }
    }

    /// <summary>What lies between rooms back to back is wall.</summary>
    private void BuildFugen(SceneObject group, Geschoss geschoss, Schnitt schnitt, RoomManager manager)
    {
        var (hoehe, kante) = manager.FilterDeckenActive ? (schnitt with { Hoehe = Schnitt.Raumhoehe + Decke - 0.01f }, s_wand) : (schnitt, Innenkante(schnitt));
        var elemente = geschoss.Raeume.Values.SelectMany(raum => raum.Elemente).Where(element => element.Waende.Count > 1).Distinct().ToList();
        var fugen = m_teile.Place(group, "Fugen", ("Fugen", geschoss.Grundriss, Describe(elemente), hoehe), builder =>
        {
            builder.In(RaumMaterial.Farbe);
            foreach (var fuge in geschoss.Grundriss.FindFugen(geschoss.Raeume.Values.Select(raum => raum.Grundriss)))
                Wandbau.In(fuge, hoehe).Build(builder, elemente, s_wand, kante);
        }, isHit: false);
        SeeThrough(fugen, manager, Vector3.One);
    }

    private void BuildRaum(SceneObject group, Raum raum, Schnitt schnitt, RoomManager manager, bool isGewaehlt)
    {
        var grundriss = raum.Grundriss;
        var ringe = grundriss.Ringe;
        var name = raum.UUID.ToString();
        var (farbe, hatDielen) = (RaumFarben.ImRaum(raum), RaumFarben.HatDielen(raum));
        var boden = m_teile.Place(group, "Boden " + name, ("Boden", grundriss, farbe, hatDielen), builder =>
        {
            builder.In(hatDielen ? RaumMaterial.Dielen : RaumMaterial.Fliesen).Tint = RaumMaterial.ImLicht(farbe);
            Vector2[][] rings = [.. ringe.Select(Rings.Of)];
            builder.SkyAt = corner => Licht(Rings.Distance(rings, new(corner.X, corner.Z)));
            foreach (var (min, max) in Rings.Fill(rings, Schatten))
                builder.Polygon(new(min.X, Belag, min.Y), new(min.X, Belag, max.Y), new(max.X, Belag, max.Y), new(max.X, Belag, min.Y));
        });
        // A rim alone: the floor keeps its colour.
        boden.Get<MeshRenderer>()?.Glow = isGewaehlt ? Material.Rgb(farbe, s_gewaehlt.W) : default;
        boden.Get<MeshRenderer>()?.CastsShadow = false;

        if (manager.FilterWaendeActive)
        {
            var waende = m_teile.Place(group, Waende + name, ("Waende", grundriss, Describe(raum.Elemente), schnitt), builder =>
            {
                builder.In(RaumMaterial.Farbe).SkyAt = corner => Licht(corner.Y);
                foreach (var bau in ringe.SelectMany(ring => Wandbau.Around(ring, Innen, 0, schnitt)))
                    bau.Build(builder, raum.Elemente, s_wand, Innenkante(schnitt));
                foreach (var wand in grundriss.OffeneWaende)
                {
                    var box = wand.Box;
                    var (von, bis) = box.isHorizontal ? (box.CenterLeft, box.CenterRight) : (box.CenterFront, box.CenterBack);
                    new Wandbau(von.ToVector2(), bis.ToVector2(), Innen, Innen, schnitt).Build(builder, raum.Elemente, s_wand, Innenkante(schnitt));
                }
            });
            SeeThrough(waende, manager, !manager.BeheiztVisible ? Vector3.One : raum.Beheizt ? s_beheizt : s_unbeheizt);
        }

        if (manager.FilterDeckenActive)
        {
            var decke = m_teile.Place(group, "Decke " + name, ("Decke", grundriss), builder =>
            {
                builder.In(RaumMaterial.Farbe).Tint = s_wand;
                foreach (var (min, max) in Rings.Fill([.. ringe.Select(Rings.Of)]))
                    builder.Box(new(min.X, Schnitt.Raumhoehe, min.Y), new(max.X, Schnitt.Raumhoehe + Decke - 0.01f, max.Y));
            });
            SeeThrough(decke, manager, Vector3.One);
        }
    }

    private void BuildElement(SceneObject group, Element element, Schnitt schnitt, RoomManager manager, bool isGewaehlt)
    {
        if (element.Waende.Count == 0 || !(element is Tuer ? manager.FilterTuerenActive : manager.FilterFensterActive))
            return;

        var aussen = element.Waende.Count > 1 ? Innen + (float)element.Wandabstand : Aussen;
        var key = ("Element", Describe([element]), element.Waende[0].Ausrichtung, element is Tuer tuer && Tueranschlag.HaengtLinks(tuer), aussen, schnitt);
        var part = m_teile.Place(group, "Element " + element.UUID, key, builder => Einbau.Build(builder, element, schnitt, aussen));
        part.Get<MeshRenderer>()?.Glow = isGewaehlt ? s_gewaehlt : default;
    }

    private void BuildHeizung(SceneObject group, Geschoss geschoss, Record? gewaehlt)
    {
        foreach (var heizung in geschoss.Heizungen)
        {
            var (wand, farbe) = (heizung.Waende[0], HeizkreisFarben.Of(heizung.Heizkreis));
            var part = heizung.IsFussbodenheizung
                ? m_teile.Place(group, "Element " + heizung.UUID, ("Schlange", wand.ParentRaum.Grundriss, RaumFarben.ImRaum(wand.ParentRaum), farbe),
                    builder => Heizungsbau.BuildSchlange(builder, wand.ParentRaum, farbe), isHit: false)
                : m_teile.Place(group, "Element " + heizung.UUID, ("Heizkoerper", wand.Box, wand.Ausrichtung, heizung.Mitte, heizung.PlanBreite, farbe),
                    builder => Heizungsbau.BuildHeizkoerper(builder, heizung, farbe));
            part.Get<MeshRenderer>()?.Glow = heizung == gewaehlt ? s_gewaehlt : wand.ParentRaum == gewaehlt ? s_aufBoden : default;
        }

        if (geschoss.Waermeerzeuger is { Position: { } position } erzeuger)
        {
            m_teile.Place(group, "Waermeerzeuger " + erzeuger.UUID, ("Waermeerzeuger", position), builder =>
                Heizungsbau.BuildWaermeerzeuger(builder, position.ToVector2())).Get<MeshRenderer>()?.Glow = erzeuger.Aufstellraum == gewaehlt ? s_aufBoden : default;
        }
    }

    private void BuildLeitungen(List<int> etagen, Leitungsnetz netz, bool isRaumGewaehlt)
    {
        // The riser would end in the air beside a single storey.
        var leitungen = netz.Leitungen.Where(leitung => leitung.GeschossNr is { } etage ? etagen.Contains(etage) : etagen.Count > 1).ToList();
        var key = (netz, string.Join(' ', etagen));
        var aufBoden = isRaumGewaehlt ? s_aufBoden : default;
        m_teile.Place(root, "Leitungen", key, builder => Leitungsbau.Build(builder, leitungen), isHit: false).Get<MeshRenderer>()?.Glow = aufBoden;
        foreach (var isVorlauf in (bool[])[true, false])
        {
            for (var i = 0; i < FlowAnimation.Phasen; i++)
            {
                var phase = i;
                var pfeile = m_teile.Place(root, $"Pfeile {isVorlauf} {phase}", (key, isVorlauf, phase), builder =>
                    Leitungsbau.BuildPfeile(builder, leitungen, isVorlauf, phase, FlowAnimation.Phasen), isHit: false);
                pfeile.Get<MeshRenderer>()?.Glow = aufBoden;
                if (pfeile.Get<FlowAnimation>() is null)
                    pfeile.Add<FlowAnimation>().Begin(phase, RaumMaterial.ImLicht(isVorlauf ? Leitungsbau.Vorlauf : Leitungsbau.Ruecklauf));
            }
        }
    }

    /// <summary>So much light from above is left in the angle between wall and floor.</summary>
    private static float Licht(float distance)
    {
        const float ImWinkel = 0.5f;
        return ImWinkel + (1 - ImWinkel) * Math.Clamp(distance / Schatten, 0, 1);
    }

    // Under another storey a dark edge would show as a dotted line where a wall and the outer shell meet.
    private static Vector3 Innenkante(Schnitt schnitt) => schnitt.IsTragend ? s_wand : s_innenkante;

    private static void SeeThrough(SceneObject part, RoomManager manager, Vector3 colour)
    {
        const float Deckkraft = 0.5f;
        part.Get<MeshRenderer>()?.Colour = manager.FilterTransparenzActive ? new Vector4(colour, Deckkraft) : Vector4.One;
    }

    // What equal descriptions stand for looks the same.
    private static string Describe(IEnumerable<Element> elemente) => string.Join('|', elemente.Select(element => string.Create(
        CultureInfo.InvariantCulture, $"{element.Art} {element.PositionX} {element.PositionZ} {element.PlanBreite} {(element as Model.Oeffnung)?.Hoehe}")));
}
