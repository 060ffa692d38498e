/*
 * Pins the numbers and sizes of enums and the texts that GetDescription and TextOf give for their
 * members. The expected texts are German and depend on I18n.Language being 0, a setting shared by
 * all callers, so the test that switches the language has to restore it.
 */
using Pelvora.Core;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Core;

public class EnumClassesTests
{
    // Projects hold these numbers. One value near the end of a list notices a member that was moved or left out before it.
    [Theory]
    [InlineData(HouseTypes.T_House, 1, 5)]
    [InlineData(HouseTypes.L_House, 2, 5)]
    [InlineData(Geschosstyp.GeschossNebengebaeude, 3, 4)]
    [InlineData(ProgrammKontext.Pumpe_Tervana, 14, 15)]
    [InlineData(Status.Vollständig, 1, 4)]
    [InlineData(WandTypen.J_Seite, 9, 12)]
    [InlineData(Bauteil_Typ.Dachfenster, 9, 11)]
    [InlineData(eWaermeerzeuger.bis_1984_Gas_Einzelofen_Aussenwand, 69, 70)]
    [InlineData(eTemperaturRegelung.ESC_1994_mit_Einzelraum_Innenwandbereich, 21, 22)]
    [InlineData(eBrennstoff.Heizungswasser, 20, 21)]
    [InlineData(Tervana_Nennweite.DN100, 14, 15)]
    [InlineData(Tervana_Typologie.Schleswig_Holstein, 10, 11)]
    public void StoredNumbersStay(Enum member, int number, int count)
    {
        Assert.Equal(number, Convert.ToInt32(member));
        // A member appended at the end leaves the number above alone but changes the count: DN100
        // would still be 14 while 15 became 16.
        Assert.Equal(count, Enum.GetValues(member.GetType()).Length);
    }

    [Fact]
    public void TextsBelongToTheirMembers()
    {
        Assert.Equal("L-Form", GetDescription(HouseTypes.L_House));
        Assert.Equal("nach EnEV", GetDescription(eDaemmQualitaet.nach_EnEV));
        Assert.Equal("F", GetDescription(Energielabel.F));
        Assert.Equal("DN36", GetDescription(Tervana_Nennweite.DN36));
        Assert.Equal("Kaminofen", GetDescription(eWaermeerzeuger.Kaminofen));
        Assert.Equal("bis 1984 Gas-Einzelofen Außenwand", GetDescription(eWaermeerzeuger.bis_1984_Gas_Einzelofen_Aussenwand));
        Assert.Equal("Heizungswasser", GetDescription(eBrennstoff.Heizungswasser));
        // With true the short code comes alone, with false it is followed by the name.
        Assert.Equal(("DA", "DA - Dach"), (GetDescription(Bauteil_Typ.Dach, true), GetDescription(Bauteil_Typ.Dach, false)));
    }

    /// <summary>
    /// A member without a text yields an empty string, not its name in the code, so callers can't
    /// take the result for granted.
    /// </summary>
    [Theory]
    [InlineData(ProgrammKontext.Verbauchswerte, "Verbrauchswerte")]
    [InlineData(Energielabel.F, "F")]
    [InlineData(ProgrammKontext.Projekt, "")]
    [InlineData(Sprache.Deutsch, "")] // has no texts at all
    public void AMemberOfAnyKindHasItsText(Enum member, string text) => Assert.Equal(text, TextOf(member));

    [Fact]
    public void ValuesWithoutTextAreEmpty()
    {
        Assert.Equal("", GetDescription(HouseTypes.Benutzerdefiniert));
        // A cast from a number does not check that a member exists, so GetDescription has to
        // return an empty text for such values instead of throwing.
        Assert.Equal("", GetDescription((HouseTypes)(-1)));
        Assert.Equal("", GetDescription((Tervana_PumpenTyp)3));
        Assert.Equal("", GetDescription(Bauteil_Typ.None, false));
    }

    [Fact]
    public void PumpsAndBuildingTypesAreNamedInTheLanguageSet()
    {
        Assert.Equal("einstellbar", GetDescription(Tervana_PumpenTyp.einstellbar));
        // The finally block resets the language even when an assertion fails; otherwise later
        // tests would meet English texts.
        I18n.Language = 1;
        try
        {
            Assert.Equal("adjustable", GetDescription(Tervana_PumpenTyp.einstellbar));
            Assert.Equal("other buildings", GetDescription(Typologie_GebaeudeTyp.sonstige_Gebaeude));
        }
        finally
        {
            I18n.Language = 0;
        }
    }
}
