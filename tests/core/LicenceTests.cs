/*
 * Checks that Licences.txt names each package with runtime files in Pelvora.deps.json, apart from
 * names beginning with Pelvora or Kvaro.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelvora.Tests.Core;

public sealed class LicenceTests
{
    [Fact]
    public void EveryPackageThatIsHandedOutHasItsLicenceInTheFile()
    {
        var licences = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Licences.txt"));
        using var program = JsonDocument.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Pelvora.deps.json")));
        var packages = program.RootElement.GetProperty("targets").EnumerateObject().First().Value.EnumerateObject()
            .Where(package => package.Value.TryGetProperty("runtime", out _) || package.Value.TryGetProperty("runtimeTargets", out _))
            .Select(package => package.Name.Split('/')[0])
            .Where(name => !name.StartsWith("Pelvora") && !name.StartsWith("Kvaro"))
            .ToList();

        // Assert.All passes on an empty list, so one known package proves that the filter found
        // something.
        Assert.Contains("SkiaSharp", packages);
        // A longer name does not count: "SkiaSharp.Extra" would not cover "SkiaSharp".
        Assert.All(packages, name => Assert.Matches($@"(?<![\w.]){Regex.Escape(name)}(?![\w.])", licences));
    }
}
