/*
 * Resolves a name to a drawing in three steps: the cache, the table of names, then the SVG assets.
 * GetSprite runs these steps and stores the result under the name as it was asked for; GetIcon
 * builds on it. The table is loaded only when a name first misses the cache.
 */
using Avalonia.Media;
using Avalonia.Platform;
using Pelvora.KVARONativeLib;

namespace Pelvora.Ui;

/// <summary>The program's icons and pictograms by name, whatever the letter case. Read on first use, kept for the run.</summary>
public sealed class SpriteManager
{
    private const string Assets = "avares://Pelvora/assets/";
    private const string LongForm = "_white_48px";

    private static readonly Geometry Nothing = new StreamGeometry();

    /// <summary>
    /// A null value records a name without a drawing, so it is searched and logged only once.
    /// </summary>
    private readonly Dictionary<string, Sprite?> m_sprites = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lazy<SpriteNames> m_names = new(SpriteNames.Load);

    public static SpriteManager Instance { get; } = new();

    public Sprite? GetSprite(string name)
    {
        if (m_sprites.TryGetValue(name, out var sprite))
            return sprite;

        // The long form is cut before the table is asked: "close_white_48px" is looked up as
        // "close". Both spellings get their own cache entry.
        sprite = Load(m_names.Value.FileOf(name.EndsWith(LongForm, StringComparison.OrdinalIgnoreCase) ? name[..^LongForm.Length] : name));
        if (sprite is null)
            Logger.Debug("Sprite " + name + " fehlt im SpriteManager");
        return m_sprites[name] = sprite;
    }

    /// <summary>The sign as one shape for a PathIcon; an empty one when there is none of that name.</summary>
    public Geometry GetIcon(string name) => GetSprite(name)?.Geometry ?? Nothing;

    private static Sprite? Load(string file)
    {
        // The order decides: a file in icons hides one of the same name in pictograms.
        foreach (var folder in new[] { "icons/", "pictograms/" })
        {
            var address = new Uri(Assets + folder + file + ".svg");
            if (!AssetLoader.Exists(address))
                continue;
            using var svg = AssetLoader.Open(address);
            return Sprite.Read(file, svg);
        }

        return null;
    }

    /// <summary>The table of names in assets/sprites.txt; a * stands for any ending.</summary>
    private sealed class SpriteNames
    {
        private readonly Dictionary<string, string> m_files = new(StringComparer.OrdinalIgnoreCase);
        /// <summary>
        /// Kept in the order of the table, because the first beginning that fits wins; a longer one
        /// must stand before a shorter one that also fits.
        /// </summary>
        private readonly List<(string Beginning, string File)> m_beginnings = [];

        public static SpriteNames Load()
        {
            var names = new SpriteNames();
            using var reader = new StreamReader(AssetLoader.Open(new Uri(Assets + "sprites.txt")));
            while (reader.ReadLine() is { } line)
            {
                // Only lines of exactly two words count, so blank lines and lines with a third
                // word are skipped like those starting with #.
                if (line.StartsWith('#') || line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, var file])
                    continue;
                if (name.EndsWith('*'))
                    names.m_beginnings.Add((name[..^1], file));
                else
                    names.m_files[name] = file;
            }

            return names;
        }

        public string FileOf(string name)
        {
            // An exact name goes before any beginning. If it is listed twice, the later line has
            // replaced the earlier.
            if (m_files.TryGetValue(name, out var file))
                return file;
            var family = m_beginnings.Find(entry => name.StartsWith(entry.Beginning, StringComparison.OrdinalIgnoreCase));
            // Find gives a default tuple when nothing fits, so File is null and the name itself,
            // in lower case, becomes the file name.
            return family.File ?? name.ToLowerInvariant();
        }
    }
}
