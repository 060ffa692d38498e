using TervanaAssistentClasses;
using Xunit;

namespace Pelvora.Tests.Screens;

public sealed class TervanaAssistentClassesTests
{
    [Fact]
    public void PlainValuesTellWhatTheyHold()
    {
        Assert.Equal("Angrenzart: Außenluft | Breite: 0 m | Höhe: 0 m | U-Wert: 0,35 W/m²K", new TempBauteil().Info);
        Assert.Equal("b, d", new TempSondereinbau { Info2 = "b", Info4 = "d" }.Info);
        Assert.Equal("Guss | 400/250/1 | Entfernung: mittel", new TempHeizung().Info);
        Assert.Equal(
            "Guss | Normleistung: 75 W | Entfernung: mittel | Voreinstellbares Thermostatventil",
            new TempHeizung { EingabeBaugroesse = false, Ventil_Voreinstellbar = true }.Info);
        Assert.Equal("Nass | Estrich: 45 mm | Belag: Laminat | Abstand: 7,5 cm | Fläche: 0 m²", new TempFussbodenheizung { Verlegeabstand = 7.5 }.Info);
    }
}
