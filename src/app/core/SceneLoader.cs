/*
 * Switches on the one scene root that bears the given name and switches off the others; an empty
 * or unknown name leaves them as they are.
 */
using Pelvora.Engine;
using Pelvora.KVARONativeLib;

namespace Pelvora.Core;

public static class SceneLoader
{
    /// <summary>Switches to another scene root by its name.</summary>
    public static void LoadScene(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            Logger.Debug("Kein SzenenName angegeben");
            return;
        }

        if (World.Main.Roots.FirstOrDefault(root => root.Name == name) is not { } chosen)
        {
            Logger.Debug("Ungültiger SzenenName");
            return;
        }

        // If two roots share the name, only the first stays on.
        foreach (var root in World.Main.Roots)
            root.IsActive = root == chosen;
    }
}
