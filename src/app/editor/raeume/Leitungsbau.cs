using System.Numerics;
using Pelvora.Engine;
using Pelvora.Plan;

namespace Pelvora.Editor;

/// <summary>Builds heating pipes in pairs on the floor: the return a little above the supply, so that they pass where they cross.</summary>
internal static class Leitungsbau
{
    public const uint Vorlauf = 0xB4472A;
    public const uint Ruecklauf = 0x3F7FA6;

    private const float Radius = 0.03f;
    private const float Versatz = 0.045f;

    // Pipes are laid at the stored heights; here the ground floor lies at 0.
    private static readonly float s_fussboden = (float)PlanGeschoss.FussbodenVon(1);

    public static void Build(MeshBuilder builder, IEnumerable<Leitung> leitungen)
    {
        builder.In(RaumMaterial.Farbe);
        foreach (var (leitung, isVorlauf) in leitungen.SelectMany(leitung => ((Leitung, bool)[])[(leitung, true), (leitung, false)]))
        {
            const float Muffe = Radius * 1.3f;
            var colour = RaumMaterial.ImLicht(isVorlauf ? Vorlauf : Ruecklauf);
            var punkte = Place(leitung, isVorlauf);
            builder.Tint = colour;
            foreach (var (von, bis) in punkte.Zip(punkte.Skip(1)))
                builder.Tube(8, 1, (von, Radius), (bis, Radius));
            // Small fittings at corners, branches and ends.
            builder.Tint = colour * 0.8f;
            foreach (var punkt in punkte)
                builder.Box(punkt - new Vector3(Muffe), punkt + new Vector3(Muffe));
        }
    }

    /// <summary>Flat arrows on the pipes, the way the water flows. Every so many of them are built together.</summary>
    public static void BuildPfeile(MeshBuilder builder, IEnumerable<Leitung> leitungen, bool isVorlauf, int phase, int phasen)
    {
        const float Abstand = 0.3f;
        const float Laenge = 0.2f;
        builder.In(RaumMaterial.Farbe).Tint = Vector3.One;
        foreach (var punkte in leitungen.Select(leitung => Place(leitung, isVorlauf)))
        {
            var way = 0f;
            foreach (var (von, bis) in punkte.Zip(punkte.Skip(1)))
            {
                var (length, ahead) = (Vector3.Distance(von, bis), Vector3.Normalize(bis - von));
                var first = MathF.Ceiling(way / Abstand);
                for (var i = (int)first; i * Abstand < way + length; i++)
                {
                    var at = i * Abstand - way;
                    if (i % phasen != phase || ahead.Y != 0 || at < Laenge / 2 || at > length - Laenge / 2)
                        continue;
                    var middle = von + ahead * at + Vector3.UnitY * (Radius + 0.004f);
                    var (tip, aside) = (ahead * (isVorlauf ? Laenge / 2 : -Laenge / 2), Vector3.Cross(Vector3.UnitY, ahead) * (isVorlauf ? Radius : -Radius));
                    builder.Polygon(middle + tip, middle - tip + aside, middle - tip - aside);
                }

                way += length;
            }
        }
    }

    private static List<Vector3> Place(Leitung leitung, bool isVorlauf)
    {
        var versatz = isVorlauf ? new Vector3(-Versatz, Radius, -Versatz) : new Vector3(Versatz, 3 * Radius, Versatz);
        return [.. leitung.Punkte.Select(punkt => punkt.ToVector3() + versatz - Vector3.UnitY * s_fussboden)];
    }
}
