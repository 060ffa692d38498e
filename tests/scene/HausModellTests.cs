/*
 * Tests the house that HausModell builds from a HausGestalt, mostly by shooting rays into it as
 * the camera or a finger would. Every test has its own World and begins with a house of two
 * storeys; Show then changes it to another shape, and Teile, Objekte and TeilVon lead from scene
 * objects back to parts of the house. Some tests skip the model and check the geometry of roof
 * outlines and window axes directly. Lengths are in the model's own units, as the scene is not
 * scaled here.
 */
using System.Numerics;
using Pelvora.Engine;
using Pelvora.Scene;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Scene;

public class HausModellTests
{
    private readonly World m_world = new();
    private readonly HausModell m_haus;

    public HausModellTests() => m_haus = new HausModell(new SceneObject("Szene", m_world), Storeys(2));

    /// <summary>
    /// Combines all values, so each plan is tried with every kind of roof, both closed and open.
    /// </summary>
    public static TheoryData<HouseTypes, Dachtypen, bool> Houses => new MatrixTheoryData<HouseTypes, Dachtypen, bool>(
        [HouseTypes.R_House, HouseTypes.T_House, HouseTypes.L_House, HouseTypes.U_House], Enum.GetValues<Dachtypen>(), [false, true]);

    /// Rain from everywhere above a storey's floor meets the roof, and rays from below meet the boards under it.
    [Theory]
    [MemberData(nameof(Houses))]
    public void TheRoofHasNoHole(HouseTypes form, Dachtypen dach, bool isOpen)
    {
        m_haus.Show(Storeys(1) with { Form = form, Dach = dach, IstDachOffen = isOpen });
        // The floor decides where the roof has to cover: a ray that misses it falls outside the
        // plan and is skipped, which lets one rectangular grid serve all four forms.
        var floor = m_haus.Objekte(HausTeilArt.Decke, WandTypen.Bodenplatte).Last().Get<MeshCollider>()!;
        for (var x = -4.61f; x < 6; x += 0.47f)
        {
            for (var z = -5.43f; z < 5.5f; z += 0.53f)
            {
                var rain = new Ray(new Vector3(x, 30, z), -Vector3.UnitY);
                if (floor.Cast(rain) == null)
                    continue;
                // Something is always hit, as the floor lies in the way. An object that is no part
                // of the house gives null, which matches none of the kinds below and fails.
                var met = m_haus.TeilVon(Picking.Nearest(m_world, rain)!.Object)?.Art;
                Assert.True(met is HausTeilArt.Dach or HausTeilArt.Dachfenster or HausTeilArt.PVModul or HausTeilArt.Schornstein, $"{met} at {x} {z}");
            }
        }
    }

    [Theory]
    [InlineData(Dachtypen.Walmdach)]
    [InlineData(Dachtypen.Krueppelwalmdach)]
    public void NoRafterComesThroughTheTiles(Dachtypen dach)
    {
        foreach (var form in Enum.GetValues<HouseTypes>())
        {
            var roof = Dachteil.Of(HausUmriss.Of(form), dach);
            // Rafters are entered first and so become submesh 0, the only one read below; the
            // tiles go into a later one.
            var builder = new MeshBuilder().In(HausMaterial.Sparren);
            new DachMesh(roof).AddEdges(builder, HausMaterial.Ton);
            var mesh = builder.ToMesh();
            Assert.All(mesh.GetTriangles(0).Select(corner => mesh.Vertices[corner]), corner =>
            {
                var place = new Vector2(corner.X, corner.Z);
                // Keeps the roof parts whose outline holds the point, which is when it lies on the
                // positive side of all their edges. Where parts overlap, the highest counts. A
                // corner outside all of them makes Max throw, so it fails too.
                var over = roof.Where(teil => teil.Rand.Sides().All(side => side.At(place) > 0));
                Assert.InRange(corner.Y, float.MinValue, over.Max(teil => teil.At(place)) + DachMesh.Thickness + 0.001f);
            });
        }
    }

    [Theory]
    [InlineData(Dachtypen.Satteldach, 1)]
    [InlineData(Dachtypen.Krueppelwalmdach, 1)]
    [InlineData(Dachtypen.Walmdach, 0)]
    public void OneGableOpensWhereThereIsOne(Dachtypen dach, int opened)
    {
        m_haus.Show(Storeys(1) with { Dach = dach });
        // Only the difference is compared, so the number of parts a roof has may change freely. A
        // gable that opens takes one part away; a hipped roof has none to lose.
        var whole = m_haus.Objekte(HausTeilArt.Dach).Count();
        m_haus.Show(m_haus.Gestalt with { IstDachOffen = true });
        Assert.Equal(whole - opened, m_haus.Objekte(HausTeilArt.Dach).Count());
    }

    [Fact]
    public void EveryFormOfRoofLooksDifferent() => Assert.Distinct(Enum.GetValues<Dachtypen>().Select(dach =>
    {
        m_haus.Show(Storeys(1) with { Dach = dach });
        // A rough fingerprint of the shape: the distances of all vertices from the origin, added
        // up. Parts without a mesh count as 0. Each sum is taken before the next Show replaces the
        // roof.
        return m_haus.Objekte(HausTeilArt.Dach).Sum(part => part.Get<MeshRenderer>()?.Mesh?.Vertices.Sum(vertex => vertex.Length()) ?? 0);
    }));

    /// Which wall the camera sees for a letter is not the same in all plans.
    [Theory]
    [InlineData(HouseTypes.R_House, "BCDA")]
    [InlineData(HouseTypes.T_House, "BEHA")]
    [InlineData(HouseTypes.L_House, "DABC")]
    [InlineData(HouseTypes.U_House, "BGHA")]
    public void EachSideLooksWhereTheCameraRides(HouseTypes form, string leftFrontRightBack)
    {
        // Neighbours are hidden because they would catch the rays meant for the side walls.
        m_haus.Show(m_haus.Gestalt with { Form = form, SindNachbarnVerborgen = true });
        (Vector3 From, Vector3 Way)[] looks =
        [
            (new(3.1f, 2, 20), -Vector3.UnitZ), (new(-20, 2, form == HouseTypes.T_House ? 2 : -3.6f), Vector3.UnitX),
            (new(3.1f, 2, -20), Vector3.UnitZ), (new(20, 2, 3.6f), -Vector3.UnitX),
        ];
        var seen = looks.Select(look => m_haus.TeilVon(Picking.Nearest(m_world, new Ray(look.From, look.Way))!.Object)!.Seite);
        Assert.Equal(leftFrontRightBack, string.Concat(seen.Select(seite => seite.ToString()[0])));
    }

    [Theory]
    [InlineData(8, NebengebaeudeTyp.Left)]
    [InlineData(-8, NebengebaeudeTyp.Right)]
    public void AFingerFindsTheNeighbourThatIsNotThereWhereItCanBeAdded(float z, NebengebaeudeTyp typ)
    {
        // Makes sure that the neighbour is really absent, so that the hit below can only come from
        // the free place.
        Assert.DoesNotContain(m_haus.Teile, teil => teil.Art is HausTeilArt.Nachbar or HausTeilArt.PVModul);
        m_haus.Show(m_haus.Gestalt with { FreiePlaetze = HausTeilArt.Nachbar });
        var hit = Picking.Nearest(m_world, new Ray(new Vector3(-20, 2, z), Vector3.UnitX));
        Assert.Equal(typ, m_haus.TeilVon(hit!.Object)!.Nachbar);
        // The ray travels along +x, so a normal of −x means that its front face was met squarely.
        Assert.Equal(-Vector3.UnitX, hit.Normal);
    }

    [Fact]
    public void EverySideHasWindowsClearOfCornersOfEachOtherAndOfANeighbour()
    {
        foreach (var umriss in Enum.GetValues<HouseTypes>().Select(HausUmriss.Of))
        {
            foreach (var (side, i) in umriss.Seiten.SelectMany(_ => Enumerable.Range(0, 16), (side, i) => (side, i)))
            {
                // One counter covers both choices: 0 to 15 gives classes 0 to 7, even numbers
                // being the ground floor. For example, 5 is class 2 on an upper floor.
                var (klasse, isGround) = (i / 2, i % 2 == 0);
                // Covers the side from 40 % of its length to its end; the last check wants all
                // openings to stop before that.
                var neighbour = (From: side.Length * 0.4f, To: side.Length);
                var windows = Fensterachsen.Of(umriss, side, Fassade.Of(klasse), isGround, default);
                Assert.Contains(windows, window => !window.IsDoor);
                // Pairs each opening with the one before it. The empty value stands for the corner
                // at 0 and the added one for the corner at side.Length, so two windows give three
                // gaps: corner to first, first to second, second to corner. This relies on the
                // windows coming sorted from the left.
                Assert.All(windows.Append(new Oeffnung(side.Length, 0, 0, 0)).Zip(windows.Prepend(default)), pair =>
                    Assert.True(pair.First.Left - pair.Second.Right > 0.25f, $"{side.Name} class {klasse}: {pair}"));
                Assert.All(Fensterachsen.Of(umriss, side, Fassade.Of(klasse), isGround, neighbour),
                    window => Assert.True(window.Right <= neighbour.From));
            }
        }
    }

    [Fact]
    public void OnlyWhatDiffersIsBuiltAnew()
    {
        // Kept to compare by reference: an equal but rebuilt object would fail, while one that was
        // merely moved passes, such as the roof that rises with the third storey.
        var (ground, roof) = (m_haus.Geschoss(1)!.Find("A-Seite"), m_haus.Objekte(HausTeilArt.Dach).First());
        m_haus.Show(Storeys(3));
        Assert.Same(ground, m_haus.Geschoss(1)!.Find("A-Seite"));
        Assert.Same(roof, m_haus.Objekte(HausTeilArt.Dach).First());
        Assert.NotNull(m_haus.Geschoss(3));

        m_haus.Show(Storeys(2) with { Dach = Dachtypen.Flachdach });
        Assert.Null(m_haus.Geschoss(3));
        Assert.True(roof.IsDestroyed);
        Assert.Same(ground, m_haus.Geschoss(1)!.Find("A-Seite"));

        var changes = m_world.ShapeChanges;
        // The shape is a new instance with a new list of storeys, so it has to be compared by
        // content. The unchanged counter shows that nothing was rebuilt.
        m_haus.Show(Storeys(2) with { Dach = Dachtypen.Flachdach });
        Assert.Equal(changes, m_world.ShapeChanges);
    }

    [Fact]
    public void TheWindowsInOneFaceOfTheRoofGlow()
    {
        var windows = m_haus.Teile.Where(teil => teil.Art == HausTeilArt.Dachfenster).ToList();
        var chosen = windows[0].Dachflaeche;
        m_haus.Show(m_haus.Gestalt with { GewaehlteDachflaeche = chosen });
        // The house has four roof windows, two in each face, and the first two share the chosen
        // one. This fixes the layout, so that the next check cannot pass with all of them glowing
        // or none.
        Assert.Equal([true, true, false, false], windows.Select(teil => teil.Dachflaeche == chosen));
        Assert.All(windows, teil => Assert.Equal(teil.Dachflaeche == chosen, teil.Object.Get<MeshRenderer>()!.Glow.W > 0));
    }

    /// The lawn sinks, not the house; without a cellar it stays.
    [Theory]
    [InlineData(true, 1, -2.3f)]
    [InlineData(true, 0, 0)]
    [InlineData(false, 1, 0)]
    public void TheGroundSinksByWhatStandsOutOfIt(bool hasCellar, float share, float ground)
    {
        // Has to exist before Show, which moves it. It hangs beside the house under the same
        // parent, so its local height is relative to the scene and not to the house.
        var gravel = new SceneObject("HouseGround", m_haus.Object.Parent!);
        // With a share of 1 the whole cellar stands out and the ground drops by 2.3; with 0, or
        // without a cellar, it stays at 0.
        m_haus.Show(Storeys(1) with { Geschosse = [new(Geschosstyp.Keller, hasCellar), new(Geschosstyp.Normal)], KellerUeberErde = share });
        Assert.Equal(ground, gravel.LocalPosition.Y, 0.001f);
        Assert.Equal(0, m_haus.Object.LocalPosition.Y);
    }

    /// <summary>
    /// The cellar comes first and is not counted, so the list has count + 1 entries and Geschoss(1)
    /// is the ground floor.
    /// </summary>
    private static HausGestalt Storeys(int count) => new()
    {
        Geschosse = [new(Geschosstyp.Keller), .. Enumerable.Repeat(new GeschossGestalt(Geschosstyp.Normal), count)],
    };
}
