using Pelvora.Model;

namespace Pelvora.Editor;

/// <summary>What lies under a point of the plan or of the rooms in 3D. A wall or element lies in a room too.</summary>
public readonly record struct PlanHit(Raum? Raum, RaumWand? Wand = null, Element? Element = null, Waermeerzeuger? Waermeerzeuger = null);
