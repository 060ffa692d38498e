using System.Globalization;
using System.Reflection;
using Pelvora.Core;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Storage;

public sealed class StoredValueTests : IDisposable
{
    private const string Date = @"\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.[+-]\d\d:\d\d";

    private readonly TestDatabase m_database = new();

    private static DbManager Manager => TestDatabase.Manager;

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void ValuesAreWrittenInOneFormWhateverTheCulture()
    {
        Assert.Equal(",", CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator);
        Assert.Equal(
            ["1", "-5", "2.5", "0.3", "1E+08", "0.333333333333333"],
            [
                StoredValue.Format(true), StoredValue.Format(-5), StoredValue.Format(2.5f), StoredValue.Format(0.1f + 0.2f),
                StoredValue.Format(1e8f), StoredValue.Format(1 / 3.0),
            ]);
        Assert.Matches($"^{Date}$", Manager.GetDateTimeSQLite());
    }

    [Fact]
    public void EveryValueOfEveryEnumerationReadsBackAsWritten()
    {
        var decoders = typeof(DbManager).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(method => method.ReturnType.IsEnum && !method.IsSpecialName).ToList();
        Assert.Equal(40, decoders.Count);
        foreach (var decoder in decoders)
        {
            object? Read(string? text) => decoder.Invoke(Manager, [text]);

            Assert.All(Enum.GetValues(decoder.ReturnType).Cast<object>(),
                value => Assert.Equal(value, Read(((int)value).ToString(CultureInfo.InvariantCulture))));
            var fallback = decoder.ReturnType == typeof(EnumClasses.HeizkoerperNormtemperatur) ? 2 : 0;
            Assert.All([null, "", "1.0", "99", "x"], text => Assert.Equal(fallback, (int)Read(text)!));
        }

        Assert.All([" 3", "03", "+3"], text => Assert.Equal(EnumClasses.WandAusrichtung.oben, Manager.GetDbWandAusrichtungValue(text)));
        Assert.All([" 3", "03", "+3"], text => Assert.Equal(EnumClasses.WandTypen.None, Manager.GetDbWandTyp(text)));
    }

    [Theory]
    [InlineData("2019-05-14 09:30:00.+02:00", "2019-05-14T07:30:00Z")]
    [InlineData("2019-05-14 09:30:00", null)]
    [InlineData("2019-05-14 09:30:00.123", null)]
    [InlineData("14.05.2019 09:30", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void DatesCarryTheirOffsetFromUtc(string? stored, string? expected) => Assert.Equal(
        expected is null ? null : DateTime.Parse(expected, CultureInfo.InvariantCulture), Manager.GetNullableDBDate(stored));

    [Fact]
    public void AnUnreadableCellGivesItsDefaultAndTheRestOfTheRowIsRead()
    {
        var haus = Manager.Insert2DB("Haus", "Projekt_UUID", "keine Guid");
        Manager.Save2DB("Baujahr", "neunzehnhundert", "Haus", haus, false);
        Manager.Save2DB("Dachneigung", "", "Haus", haus, false);
        Manager.Save2DB("DachH1", "2,5", "Haus", haus, false); // as a device with a decimal comma wrote it
        Manager.Save2DB("KellerAktiv", "True", "Haus", haus, false);
        Manager.Save2DB("Wandlaenge_A", (SerializableDecimal)10.1256m, "Haus", haus, false);

        var row = Manager.LoadDb(haus, "Haus");
        Assert.Equal(
            (Guid.Empty, 0, 0.0, 2.5, true, 10.126m, null),
            (row.GetGuid("Projekt_UUID"), row.GetInt("Baujahr"), row.GetDouble("Dachneigung"), row.GetDouble("DachH1"),
                row.GetBool("KellerAktiv"), row.GetDecimal("Wandlaenge_A"), row.GetDate("StampDeleted")));
    }
}
