using Pelvora.Capture;
using Xunit;
using static Pelvora.Capture.HeizungSelection;
using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.eWaermeerzeuger;
using static Pelvora.Core.EnumClasses.eWaermeUebergabe;

namespace Pelvora.Tests.Capture;

public sealed class HeizungSelectionTests
{
    /// <summary>Ages from new to museum, by kind.</summary>
    [Theory]
    [InlineData(Typ.Brennwert, "4 5 6|13|23|")]
    [InlineData(Typ.Niedertemperatur, "1 2 3|14 15 16 21 22|24 25 31 32|")]
    [InlineData(Typ.Standard, "0|17 18 19 20|26 27 28 29 30|42 43 44 45 46")]
    [InlineData(Typ.Waermepumpe, "8 9 10||33 34 35 36|47 48")]
    [InlineData(Typ.Fernwaerme, "11||37 38 39|")]
    [InlineData(Typ.Biomasse, "7|||")]
    [InlineData(Typ.Elektro, "12||40 41|")]
    public void EveryCentralGeneratorHasItsKindAndAge(Typ typ, string erzeuger) =>
        Assert.Equal(erzeuger, string.Join('|', Enum.GetValues<Alter>().Select(alter => Numbers(GetWaermeerzeuger(typ, alter).Select(row => (int)row.Erzeuger)))));

    [Theory]
    [InlineData("0 17 18 26 27 29 30 42 43 46", "0 1 2 3 4 5 6 7 8 9 10")]
    [InlineData("1 2 3 4 5 6 13 14 15 23 24 25", "0 1 2 3 4")]
    [InlineData("16 19 21 22 28 31 32 44 63 64 68 69", "1 2 3 4")]
    [InlineData("20 45", "5 6 7 8 9 10")]
    [InlineData("7", "8 10")]
    [InlineData("8 9 10 33 34 35 36 47 48", "11 14")]
    [InlineData("11 37 38 39", "15 16 17 18")]
    [InlineData("12 40 41 49 50 54 55 56 57 58 59 60", "11 14 13")]
    [InlineData("51 52 53 66", "0 1 2 3 4 5 6 7 8 10")]
    [InlineData("61", "8 9 10")]
    [InlineData("62 67", "0")]
    [InlineData("65", "5 6 7")]
    public void AGeneratorOffersTheFuelsItBurns(string erzeuger, string brennstoffe) =>
        Assert.All(erzeuger.Split(' '), number =>
            Assert.Equal(brennstoffe, Numbers(GetBrennstoffe((eWaermeerzeuger)int.Parse(number)).Select(brennstoff => (int)brennstoff))));

    [Theory]
    [InlineData(Zentral, "0 1 2 3 9 10 11 12 13 14 15 16 17")]
    [InlineData(Fussboden, "2 3 4 5 18 19 20 21")]
    public void AHeatTransferOffersItsControls(eWaermeUebergabe uebergabe, string regelungen) =>
        Assert.Equal(regelungen, Numbers(GetTemperaturRegelungen(uebergabe).Select(regelung => (int)regelung)));

    /// <summary>Heat transfer, control, generator and fuel, before and after.</summary>
    [Theory]
    [InlineData("0 3 0 1", eWaermeUebergabe.Dezentral, "2 3 49 11")]
    [InlineData("2 3 49 11", Fussboden, "1 2 0 0")]
    [InlineData("0 3 21 1", Fussboden, "1 2 21 1")]
    [InlineData("2 3 53 8", Zentral, "0 0 0 8")]
    [InlineData("0 5 21 19", Zentral, "0 5 21 19")] // shown already, so nothing is reset
    public void AnotherHeatTransferChangesWhatDoesNotFit(string before, eWaermeUebergabe uebergabe, string after) =>
        Assert.Equal(after, Numbers(Read(before).Change(uebergabe)));

    [Theory]
    [InlineData("0 0 0 0", e1987_1994_Umlaufwasserheizer, "0 0 21 1")]
    [InlineData("0 0 0 3", Brennwert_Kessel, "0 0 4 3")]
    [InlineData("0 0 0 19", Standard_Kessel, "0 0 0 19")]
    public void AnotherGeneratorKeepsTheFuelItBurns(string before, eWaermeerzeuger erzeuger, string after) =>
        Assert.Equal(after, Numbers(Read(before).Change(erzeuger)));

    private static Heizungswahl Read(string numbers) => numbers.Split(' ').Select(int.Parse).ToArray() is [var uebergabe, var regelung, var erzeuger, var brennstoff]
        ? new Heizungswahl((eWaermeUebergabe)uebergabe, (eTemperaturRegelung)regelung, (eWaermeerzeuger)erzeuger, (eBrennstoff)brennstoff)
        : throw new ArgumentException(numbers);

    private static string Numbers(Heizungswahl heizung) =>
        Numbers([(int)heizung.WaermeUebergabe, (int)heizung.TemperaturRegelung, (int)heizung.WaermeErzeuger, (int)heizung.Brennstoff]);

    private static string Numbers(IEnumerable<int> numbers) => string.Join(' ', numbers);
}
