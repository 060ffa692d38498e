/*
 * Checks how names are turned into signs by the one shared SpriteManager. Known names are looked
 * up with their expected sign, an unknown one must give null, and the table in the program's
 * assets is read to look up every entry.
 */
using Avalonia.Headless.XUnit;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class SpriteManagerTests
{
    [AvaloniaTheory]
    [InlineData("ic_settings_white_48px", "cog")]
    [InlineData("IC_Settings", "cog")]
    [InlineData("Geometrie_weiss", "home-outline")]
    [InlineData("satteldach", "satteldach")]
    [InlineData("chevron-down", "chevron-down")]
    public void NamesLeadToTheirSigns(string name, string sign) => Assert.Equal(sign, SpriteManager.Instance.GetSprite(name)?.Name);

    [AvaloniaFact]
    public void AnUnknownNameShowsNothing() => Assert.Null(SpriteManager.Instance.GetSprite("no such sign"));

    [AvaloniaFact]
    public void EveryEntryOfTheTableHasItsFile()
    {
        using var table = Avalonia.Platform.AssetLoader.Open(new Uri("avares://Pelvora/assets/sprites.txt"));
        // Empty lines and those starting with # are skipped; the name is what stands before the
        // first space.
        var names = new StreamReader(table).ReadToEnd().Split('\n').Where(line => line.Length > 0 && line[0] != '#').Select(line => line.Split(' ')[0]);
        // A star at the end of a name belongs to the table's notation, so it is cut off before the
        // lookup.
        Assert.All(names, name => Assert.NotNull(SpriteManager.Instance.GetSprite(name.TrimEnd('*'))));
    }
}
