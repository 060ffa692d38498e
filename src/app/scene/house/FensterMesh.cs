using System.Numerics;
using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>Builds what fills the holes of a wall.</summary>
internal static class FensterMesh
{
    private const float Back = -0.2f;
    private const float Front = -0.12f;
    private const float Glass = -0.165f;
    private const float Bar = 0.075f;

    public static void AddFrame(MeshBuilder builder, Frame frame, Oeffnung o)
    {
        builder.In(HausMaterial.Rahmen);
        builder.Box(frame, new(o.Left, o.Bottom, Back), new(o.Left + Bar, o.Top, Front));
        builder.Box(frame, new(o.Right - Bar, o.Bottom, Back), new(o.Right, o.Top, Front));
        builder.Box(frame, new(o.Left + Bar, o.Top - Bar, Back), new(o.Right - Bar, o.Top, Front));
        builder.Box(frame, new(o.Left + Bar, o.Bottom, Back), new(o.Right - Bar, o.Bottom + Bar, Front));
        var sashes = o.Width > 1.6f ? 3 : o.Width > 0.9f ? 2 : 1;
        for (var i = 1; i < sashes; i++)
        {
            var x = o.Left + o.Width * i / sashes;
            builder.Box(frame, new(x - 0.05f, o.Bottom + Bar, Back), new(x + 0.05f, o.Top - Bar, Front + 0.01f));
        }
    }

    /// <summary>The glass, with a curtain at either side.</summary>
    public static void AddPane(MeshBuilder builder, Frame frame, Oeffnung o, FensterTyp? glazing)
    {
        var drawn = o.Width * 0.17f;
        if (glazing != null)
        {
            Strip(HausMaterial.Vorhang, o.Left, o.Left + drawn);
            Strip(HausMaterial.Vorhang, o.Right - drawn, o.Right);
        }
        else
        {
            drawn = 0;
        }
        Strip(HausMaterial.Glas(glazing), o.Left + drawn, o.Right - drawn);

        void Strip(Material material, float from, float to) => builder.In(material).Polygon(
            frame.At(from, o.Bottom, Glass), frame.At(to, o.Bottom, Glass), frame.At(to, o.Top, Glass), frame.At(from, o.Top, Glass));
    }
}
