using Pelvora.Engine;

namespace Pelvora.Core;

/// <summary>Hosts the tasks that belong to no screen: they live as long as the program.</summary>
public static class GlobalMonobehaviour
{
    public static TaskHost Instance { get; } = new();
}
