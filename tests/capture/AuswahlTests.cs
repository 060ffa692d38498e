using Avalonia.Headless.XUnit;
using Pelvora.Capture;
using Pelvora.Core;
using Pelvora.Energy;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Capture;

/// <summary>Whoever adds a choice to a list hears here what else it needs.</summary>
public class AuswahlTests
{
    // No field offers an outline drawn by hand, or no component.
    private static readonly Enum[] s_nichtZurWahl = [HouseTypes.Benutzerdefiniert, Bauteil_Typ.None];

    [AvaloniaFact]
    public void EachHasANameOfItsOwnAndInARowOfPicturesAPicture()
    {
        var kinds = typeof(EnumClasses).GetMethods().Where(method => method.Name == nameof(GetDescription))
            .Select(method => method.GetParameters()[0].ParameterType).Where(kind => kind != typeof(ProgrammKontext)).ToList();
        Assert.Contains(typeof(eBrennstoff), kinds);
        Assert.All(kinds, kind => AssertDistinct(Offered(kind), NameOf));
        AssertDistinct(Offered(typeof(eBrennstoff)), choice => HeizungTexte.TextOf((eBrennstoff)choice));

        AssertPictures<Dachtypen>(new DachSettings());
        AssertPictures<HouseTypes>(new GrundformSettings());
        AssertPictures<HouseUse>(new GebaeudeartSettings());
        AssertPictures<HouseSituation>(new GebaeudeartSettings());
    }

    [Fact]
    public void EachFuelHasASourceInTheEnergyCheck() =>
        Assert.All(Enum.GetValues<eBrennstoff>(), fuel =>
            Assert.True(KvaroCalc.GetSourceType(fuel) != SourceType.None, $"{fuel} has no source in {nameof(KvaroCalc)}.Mapping.cs"));

    private static IEnumerable<Enum> Offered(Type kind) => Enum.GetValues(kind).Cast<Enum>().Except(s_nichtZurWahl);

    private static string? NameOf(Enum choice) => choice is Bauteil_Typ typ ? GetDescription(typ, kurz: false) : TextOf(choice);

    private static void AssertPictures<T>(CapturePage page)
        where T : struct, Enum
    {
        using var window = new TestWindow(page, 800, 1280);
        var buttons = window.All<PanelButton>().Where(button => button.Value is T).ToDictionary(button => (Enum)button.Value);
        AssertDistinct(Offered(typeof(T)), choice => (buttons.GetValueOrDefault(choice)?.Content as SpriteIcon)?.Sprite);
    }

    private static void AssertDistinct(IEnumerable<Enum> choices, Func<Enum, string?> of)
    {
        foreach (var alike in choices.GroupBy(of))
            Assert.True(alike.Key is { Length: > 0 } && alike.Count() == 1, $"{string.Join(", ", alike)}: \"{alike.Key}\"");
    }
}
