using System.Numerics;
using Pelvora.Core;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Builds one side of a storey: the wall, with what its years have put on it, and the windows in it.</summary>
internal static class GeschossMesh
{
    /// <param name="wall">What the wall shows in place of the facade's own material.</param>
    public static void AddWall(
        MeshBuilder builder, HausSeite side, Fassade fassade, List<Oeffnung> openings, bool isGround, bool hasEaves, Material? wall)
    {
        var (frame, length) = (side.Frame, side.Length);
        // Darker towards the eaves and the foot; the cuts keep the change to that height.
        builder.SkyAt = place => Math.Clamp(MathF.Min(
            hasEaves ? 0.5f + 0.5f * (HausMass.Storey - place.Y) : 1, isGround ? 0.72f + 0.4f * place.Y : 1), 0, 1);
        WandMesh.Build(builder, wall ?? fassade.Wand, frame, Rectangle(length, HausMass.Storey), openings, 0.7f, HausMass.Storey - 1);
        AddInnerCorners(builder, side);
        if (isGround && fassade.Fuss is { } foot && wall == null)
            AddFoot(builder.In(foot), side, openings);
        if (fassade.Band is { } band && !isGround)
            builder.In(band).Box(frame, new(0, -0.14f, 0), new(length, 0.08f, 0.07f));
        if (fassade.Quader is { } stones)
            AddStones(builder.In(stones), side, openings);
        if (fassade.Tafeln is { } panels && wall == null)
            AddPanels(builder.In(panels), frame, openings);
        foreach (var opening in openings)
        {
            if (opening.Bottom > 0.1f)
                FensterMesh.AddSill(builder, frame, opening);
        }
        // Only towards the street.
        if (fassade.Laeden is { } shutters && frame.Out.X < -0.5f)
            AddShutters(builder.In(shutters), side, openings);
        builder.SkyAt = null;
    }

    /// <summary>Frames and panes; doors are built with the entrance.</summary>
    public static void AddWindows(MeshBuilder builder, HausSeite side, Fassade fassade, List<Oeffnung> openings, FensterTyp? glazing)
    {
        foreach (var opening in openings.Where(opening => !opening.IsDoor))
        {
            FensterMesh.AddFrame(builder, fassade, side.Frame, opening);
            FensterMesh.AddPane(builder, side.Frame, opening, glazing);
        }
    }

    /// <summary>A slab with a parapet on three sides, before the middle of the side.</summary>
    public static void AddBalkon(MeshBuilder builder, HausSeite side)
    {
        const float depth = 1.25f, height = 1, thickness = 0.06f;
        var (from, to) = (side.Length / 2 - 1.7f, side.Length / 2 + 1.7f);
        builder.In(HausMaterial.Rahmen);
        builder.Box(side.Frame, new(from, -0.2f, 0), new(to, -0.02f, depth));
        builder.Box(side.Frame, new(from, 0.08f, depth - thickness), new(to, height, depth));
        builder.Box(side.Frame, new(from, 0.08f, 0), new(from + thickness, height, depth - thickness));
        builder.Box(side.Frame, new(to - thickness, 0.08f, 0), new(to, height, depth - thickness));
        builder.In(HausMaterial.Zink)
            .Box(side.Frame, new(from - 0.02f, height, depth - thickness - 0.02f), new(to + 0.02f, height + 0.04f, depth + 0.02f));
    }

    public static Vector2[] Rectangle(float width, float height) => [new(0, 0), new(width, 0), new(width, height), new(0, height)];

    /// <summary>At a corner that points into the house the rooms behind reach further than the wall.</summary>
    private static void AddInnerCorners(MeshBuilder builder, HausSeite side)
    {
        builder.In(HausMaterial.Innen);
        if (side.StartsInside)
            Add(-WandMesh.Thickness, 0);
        if (side.EndsInside)
            Add(side.Length, side.Length + WandMesh.Thickness);

        void Add(float from, float to) => builder.Polygon(
            side.Frame.At(from, HausMass.Storey, -WandMesh.Thickness), side.Frame.At(to, HausMass.Storey, -WandMesh.Thickness),
            side.Frame.At(to, 0, -WandMesh.Thickness), side.Frame.At(from, 0, -WandMesh.Thickness));
    }

    private static void AddFoot(MeshBuilder builder, HausSeite side, List<Oeffnung> openings)
    {
        const float height = 0.62f;
        var from = 0f;
        foreach (var opening in openings.Where(opening => opening.Bottom < height))
        {
            Add(from, opening.Left);
            from = opening.Right;
        }
        Add(from, side.Length);

        void Add(float start, float end) => builder.Box(side.Frame, new(start, -0.02f, 0), new(end, height, 0.04f));
    }

    /// <summary>Long and short ones in turn at the corners, and one over each window.</summary>
    private static void AddStones(MeshBuilder builder, HausSeite side, List<Oeffnung> openings)
    {
        const float height = HausMass.Storey / 9, @out = 0.035f;
        for (var i = 0; i < 9; i++)
        {
            var width = i % 2 == 0 ? 0.42f : 0.26f;
            var (low, high) = (i * height + 0.01f, (i + 1) * height - 0.01f);
            if (!side.StartsInside)
                builder.Box(side.Frame, new(-@out, low, 0), new(width, high, @out));
            if (!side.EndsInside)
                builder.Box(side.Frame, new(side.Length - width, low, 0), new(side.Length + @out, high, @out));
        }
        foreach (var o in openings)
            builder.Box(side.Frame, new(o.Left - 0.12f, o.Top, 0), new(o.Right + 0.12f, o.Top + 0.2f, @out));
    }

    /// <summary>From one window to the next, so that they make a band.</summary>
    private static void AddPanels(MeshBuilder builder, Frame frame, List<Oeffnung> openings)
    {
        for (var i = 0; i + 1 < openings.Count; i++)
        {
            var (o, next) = (openings[i], openings[i + 1]);
            builder.Box(frame, new(o.Right + 0.02f, MathF.Max(o.Bottom, next.Bottom), 0), new(next.Left - 0.02f, o.Top, 0.05f));
        }
    }

    private static void AddShutters(MeshBuilder builder, HausSeite side, List<Oeffnung> openings)
    {
        for (var i = 0; i < openings.Count; i++)
        {
            var o = openings[i];
            if (o.Bottom < 0.1f)
                continue;
            // Half of what is free to the next window, at most half of the window.
            var before = i == 0 ? o.Left - 0.05f : (o.Left - openings[i - 1].Right) / 2;
            var after = i == openings.Count - 1 ? side.Length - o.Right - 0.05f : (openings[i + 1].Left - o.Right) / 2;
            var leaf = MathF.Min(o.Width / 2 - 0.04f, MathF.Min(before, after) - 0.08f);
            foreach (var x in (ReadOnlySpan<float>)[o.Left - leaf - 0.05f, o.Right + 0.05f])
            {
                builder.Box(side.Frame, new(x, o.Bottom, 0.015f), new(x + leaf, o.Top, 0.05f));
                foreach (var y in (ReadOnlySpan<float>)[o.Bottom + 0.12f, o.Top - 0.22f])
                    builder.Box(side.Frame, new(x + 0.03f, y, 0.05f), new(x + leaf - 0.03f, y + 0.1f, 0.07f));
            }
        }
    }
}
