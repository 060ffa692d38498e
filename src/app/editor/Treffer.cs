using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>What lies under a point of the plan or of the rooms in 3D. A wall or element lies in a room too.</summary>
/// <param name="Laenge">The wall whose length label was met.</param>
public readonly record struct Treffer(Raum? Raum, RaumWand? Wand = null, Element? Element = null, RaumWand? Laenge = null, Waermeerzeuger? Waermeerzeuger = null);
