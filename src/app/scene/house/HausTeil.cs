using Pelvora.Engine;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

public enum HausTeilArt
{
    Wand,
    Fenster,
    Decke,
    Dach,
    Dachfenster,
    Schornstein,
    PVModul,
    Nachbar,
    Briefkasten,
    Feuerstaette,
    Sonstiges,
}

/// <summary>What an object of the house is, for whoever has tapped it or lets it glow.</summary>
/// <param name="Geschoss">0 is the cellar, 1 the ground storey; none for what belongs to no storey.</param>
public sealed record HausTeil(SceneObject Object, HausTeilArt Art, WandTypen Seite = WandTypen.None, int? Geschoss = null)
{
    /// <summary>Which neighbour a part of a neighbour belongs to.</summary>
    public NebengebaeudeTyp? Nachbar { get; init; }

    /// <summary>Which face of the roof a roof window lies in: the part of the roof, and its slope.</summary>
    public (int Part, int Slope)? Dachflaeche { get; init; }

    /// <summary>Which device of the installation it is.</summary>
    public TechnicTypes? Technik { get; init; }
}
