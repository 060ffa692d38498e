using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelvora.Tests;

/// <summary>Keeps the order that the drawing at the top of docs/architecture.md shows.</summary>
public sealed partial class FolderOrderTests
{
    /// <summary>Namespaces that differ from their folder.</summary>
    private static readonly Dictionary<string, string> s_folders = new()
    {
        ["GeometryKernel"] = "geometry",
        ["Photos"] = "media",
        ["KVARONativeLib"] = "core",
    };

    private static string Root => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, ".."));

    [Fact]
    public void AFolderUsesOnlyWhatStandsInTheRowsBelowIt()
    {
        var rows = ReadRows();
        var program = Path.Combine(Root, "src", "app");
        var wrong = new List<string>();
        foreach (var file in Directory.EnumerateFiles(program, "*.*", SearchOption.AllDirectories).Where(name => name.EndsWith(".cs") || name.EndsWith(".axaml")))
        {
            var place = Path.GetRelativePath(program, file).Replace('\\', '/');
            var folder = place.Split('/')[0];
            if (folder is "bin" or "obj" || !place.Contains('/'))
                continue; // what starts the program connects everything
            if (!rows.TryGetValue(folder, out var row))
            {
                wrong.Add($"{folder} is missing in the drawing");
                continue;
            }

            wrong.AddRange(Uses(File.ReadAllText(file))
                .Where(used => used != folder && rows.TryGetValue(used, out var other) && (folder == "ui" ? used != "core" : other <= row))
                .Select(used => $"{place} uses {used}"));
        }

        Assert.Empty(wrong.Distinct());
    }

    /// <summary>The folders of the program, each with its row from the top.</summary>
    private static Dictionary<string, int> ReadRows()
    {
        var drawing = File.ReadAllText(Path.Combine(Root, "docs", "architecture.md")).Split("```")[1];
        var lines = drawing.Split("src/app/")[1].Split("src/ ")[0].Split('\n');
        // Behind the folders of a row stands what they hold, in more than a word.
        return lines.SelectMany((line, row) => Gap().Split(line.Trim()).Where(word => word.Length > 0 && !word.Contains(' ')).Select(word => (word, row)))
            .ToDictionary(folder => folder.word, folder => folder.row);
    }

    private static IEnumerable<string> Uses(string source) => Using().Matches(source)
        .Select(match => match.Groups[1].Value)
        .Select(name => s_folders.GetValueOrDefault(name, name.ToLowerInvariant()));

    private static string ThisFile([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"(?:^using (?:static |\w+ = )?|""using:)Pelvora\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Using();

    [GeneratedRegex(" {2,}")]
    private static partial Regex Gap();
}
