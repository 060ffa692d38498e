using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Screens;

/// <summary>Somebody types while nothing can be written.</summary>
public sealed class RefusedTextTests : IDisposable
{
    // More than fits into the free space of the file.
    private static readonly string s_long = new('ü', 20_000);

    private readonly ProjectWindow m_window = new();

    private static Projekt Projekt => DataManager.Instance.Current_Projekt!;

    private static string? Stored => DbManager.Instance.LoadCell("Nachname", "Adresse", Projekt.Projektadresse.UUID)!.GetText("Nachname");

    public void Dispose() => m_window.Dispose();

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATextThatWasRefusedStaysInItsFieldAndIsStoredOnLeaving(bool isDiskFull)
    {
        m_window.Find<TextField>("Vorname").Text = s_long;
        var before = Stored;
        using (isDiskFull ? FillDisk() : LockFile())
        {
            m_window.Fill("Nachname", "Meier");
            m_window.Find<TextField>("Nachname").Text += s_long;
            Assert.Equal((false, true), (IsMarked("Vorname"), IsMarked("Nachname")));
            Assert.Equal(before, Stored);
        }

        m_window.Press(PhysicalKey.Tab, RawInputModifiers.None);
        Assert.False(IsMarked("Nachname"));
        Assert.Equal("Meier" + s_long, Stored);
    }

    [AvaloniaFact]
    public void ARecordReadAnewHoldsTheRefusedTextUntilANewerOneIsStored()
    {
        using (LockFile())
            Projekt.Projektadresse.Nachname = "alt";
        Assert.False(RefusedTexts.Instance.IsEmpty);
        var other = new Adresse(DbManager.Instance.LoadDb(Projekt.Projektadresse.UUID, "Adresse"));
        Assert.Equal("alt", other.Nachname);

        other.Nachname = "neu";
        Assert.True(RefusedTexts.Instance.TryAgain());
        Assert.Equal("neu", Stored);
    }

    [AvaloniaFact]
    public void AChoiceThatWasRefusedIsNotShown()
    {
        var anrede = m_window.Find<SelectionField>("Anrede");
        var before = anrede.SelectedProperty?.value;
        using (LockFile())
            anrede.SetValue("Firma", raiseEvents: true);
        Assert.Equal(before, anrede.SelectedProperty?.value);
    }

    private static Undo FillDisk()
    {
        TestDatabase.Execute("VACUUM");
        TestDatabase.Count($"PRAGMA max_page_count = {TestDatabase.Count("PRAGMA page_count")}");
        return new Undo(() => TestDatabase.Count("PRAGMA max_page_count = 1000000"));
    }

    private static Undo LockFile()
    {
        var program = new SqliteDatabase(DbManager.Instance.SqliteConnection.DatabasePath);
        program.ExecuteNonQuery("BEGIN EXCLUSIVE");
        return new Undo(() => program.Close());
    }

    private bool IsMarked(string field) => m_window.Find<TextField>(field).Classes.Contains(":refused");

    private sealed class Undo(Action undo) : IDisposable
    {
        public void Dispose() => undo();
    }
}
