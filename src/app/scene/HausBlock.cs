using System.Numerics;
using Pelvora.Engine;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>A plain block of the open house's size, standing where the house will be built.</summary>
internal static class HausBlock
{
    private const string Name = "Haus";
    private const double DefaultRoomHeight = 2.5;
    private const float Slab = 0.3f;

    /// <summary>The plot between terrace and hedge, in metres. What is larger is shown smaller.</summary>
    private static readonly Vector2 s_plot = new(8.6f, 10.6f);

    private static readonly Material s_plaster = new()
    {
        Name = "Putz",
        Texture = BuildingTextures.Plaster,
        Colour = Material.Rgb(0xF6F1E4),
    };

    private static readonly Material s_stone = new() { Name = "Sockel", Texture = BuildingTextures.Stone, Colour = Material.Rgb(0xD5D2C8) };

    /// <summary>Takes the place of the block of the last project.</summary>
    /// <param name="haus">None shows what a new house of that form begins with.</param>
    public static SceneObject Show(SceneObject scene, HouseTypes form, Haus? haus)
    {
        scene.Find(Name)?.Destroy();
        var thing = new SceneObject(Name, scene);
        var size = Fit(Outline(form, haus));
        var storeys = haus?.Geschosse.Count ?? 1;
        var storey = (float)(haus?.KorpusLichteRaumHoehe ?? DefaultRoomHeight) + Slab;
        Build(size / 2, storeys, storey).ShowOn(thing);
        var box = thing.Add<BoxCollider>();
        (box.Center, box.Size) = (new Vector3(0, storeys * storey / 2, 0), new Vector3(size.X, storeys * storey, size.Y));
        return thing;
    }

    private static MeshBuilder Build(Vector2 half, int storeys, float storey)
    {
        const float plinth = 0.35f, joint = 0.05f;
        // Darker at the foot and under the edge of the roof, where less of the sky is seen.
        var builder = new MeshBuilder { SkyAt = place => place.Y < plinth + 0.01f ? 0.75f : 1 };
        builder.In(s_stone).Box(new Vector3(-half.X - 0.03f, 0, -half.Y - 0.03f), new Vector3(half.X + 0.03f, plinth, half.Y + 0.03f));
        for (var i = 0; i < storeys; i++)
        {
            var (foot, top) = (i == 0 ? plinth : i * storey + joint, (i + 1) * storey);
            builder.In(s_plaster).Box(new Vector3(-half.X, foot, -half.Y), new Vector3(half.X, top, half.Y));
            builder.In(s_stone).Box(new Vector3(joint - half.X, top, joint - half.Y), new Vector3(half.X - joint, top + joint, half.Y - joint));
        }
        var roof = storeys * storey + joint;
        builder.In(s_stone).Box(new Vector3(-half.X - 0.25f, roof, -half.Y - 0.25f), new Vector3(half.X + 0.25f, roof + 0.18f, half.Y + 0.25f));
        return builder;
    }

    /// <summary>Depth and width of the ground plan; the front is its width.</summary>
    private static Vector2 Outline(HouseTypes form, Haus? haus)
    {
        var defaults = Grundform.Laengen(form);
        if (defaults.Length == 0)
            (form, defaults) = (HouseTypes.U_House, Grundform.Laengen(HouseTypes.U_House));
        double Side(WandTypen side) => haus?.GetWandlaenge(side) is > 0 and var length ? length : defaults[side - WandTypen.A_Seite];

        var (a, b) = (Side(WandTypen.A_Seite), Side(WandTypen.B_Seite));
        var (depth, width) = form switch
        {
            HouseTypes.R_House => (b, a),
            HouseTypes.L_House => (Side(WandTypen.C_Seite), b),
            HouseTypes.T_House => (b + Side(WandTypen.D_Seite), a),
            _ => (Math.Max(b, Side(WandTypen.H_Seite)), a),
        };
        return new Vector2((float)depth, (float)width);
    }

    private static Vector2 Fit(Vector2 outline) => outline * MathF.Min(1, MathF.Min(s_plot.X / outline.X, s_plot.Y / outline.Y));
}
