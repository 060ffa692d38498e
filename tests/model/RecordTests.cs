using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Xunit;

namespace Pelvora.Tests.Model;

/// <summary>What every record can rely on, shown on one with a column of each kind.</summary>
public sealed class RecordTests : IDisposable
{
    private const string Stamps = "SELECT StampEdit FROM Projekt";

    private readonly TestDatabase m_database = new();
    private readonly Guid m_projekt = TestDatabase.Manager.Insert2DB("Projekt", "", "");

    public RecordTests()
    {
        TestDatabase.Manager.EditedProject = () => m_projekt;
        TestDatabase.Execute("UPDATE Projekt SET StampEdit = 'never'");
    }

    private static object? Stamp => TestDatabase.Manager.SqliteConnection.ExecuteQuery(Stamps).Rows[0]["StampEdit"];

    public void Dispose() => m_database.Dispose();

    [Fact]
    public void EveryValueComesBackAsItWasStored()
    {
        var dach = new TestDach(m_projekt)
        {
            Dachtyp = EnumClasses.Dachtypen.Walmdach,
            Beheizt = true,
            U_Wert = 0.355,
            Hoehe = 3.3f,
            Name = "Süd; 'quer'",
        };

        var loaded = new TestDach(TestDatabase.Manager.LoadDb(dach.UUID, "Dach"));
        Assert.Equal(
            (m_projekt, EnumClasses.Dachtypen.Walmdach, true, 0.355, 3.3f, "Süd; 'quer'", null, -1),
            (loaded.Haus_UUID, loaded.Dachtyp, loaded.Beheizt, loaded.U_Wert, loaded.Hoehe, loaded.Name, loaded.Breite, loaded.Neigung));
        Assert.Equal(m_projekt, dach.Haus_UUID);
    }

    [Fact]
    public void OnlyAChangeIsWrittenAndCountsAsAnEdit()
    {
        TestDach dach;
        using (MainManager.Instance.BeginInitPhase())
            dach = new TestDach(m_projekt);
        dach.Name = "";
        Assert.Equal("never", Stamp);

        var told = new List<string>();
        dach.Changed += (_, property) => told.Add(property);
        dach.Name = "Gaube";
        dach.Name = "Gaube";
        Assert.NotEqual("never", Stamp);
        Assert.Equal(["Name"], told);
    }

    [Fact]
    public void ARefusedValueIsNotHeld()
    {
        var dach = new TestDach(m_projekt) { Name = "alt" };
        TestDatabase.Execute("CREATE TRIGGER nein BEFORE UPDATE ON Dach BEGIN SELECT RAISE(ABORT, 'nein'); END");

        Assert.Throws<SqliteException>(() => dach.Name = "neu");
        Assert.Equal("alt", dach.Name);
        Assert.Throws<SqliteException>(() => new TestDach(m_projekt));
        Assert.Equal(1, TestDatabase.Count("SELECT COUNT(*) FROM Dach"));
    }

    [Fact]
    public void APartWithoutARowLivesInMemory()
    {
        var dach = new TestDach(new DbRow()) { Name = "Anbau" };
        Assert.Equal("Anbau", dach.Name);
        Assert.Equal("never", Stamp);
    }

    private sealed class TestDach : Pelvora.Model.Record
    {
        public TestDach(Guid haus)
            : base("Dach") => Insert(nameof(Haus_UUID), haus);

        public TestDach(DbRow row)
            : base("Dach") => Load(row);

        [Column] public Guid Haus_UUID { get; set => Set(ref field, value); }
        [Column] public EnumClasses.Dachtypen Dachtyp { get; set => Set(ref field, value); }
        [Column] public bool Beheizt { get; set => Set(ref field, value); }
        [Column] public double U_Wert { get; set => Set(ref field, value); }
        [Column("ScaleY")] public float Hoehe { get; set => Set(ref field, value); }
        [Column("ScaleX")] public double? Breite { get; set => Set(ref field, value); }
        [Column("RotationX")] public int Neigung { get; set => Set(ref field, value); }
        [Column("RotationY")] public string Name { get; set => Set(ref field, value); } = "";

        protected override void SetDefaultValues() => Neigung = -1;
    }
}
