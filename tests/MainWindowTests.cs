using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Storage;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests;

/// <summary>What a user sees when something is wrong with the project file, at the start or in the middle of the work.</summary>
public sealed class MainWindowTests : IDisposable
{
    private const string Again = "Erneut versuchen";

    private readonly string m_usualFolder = AppFolders.Data;
    private readonly TestDatabase m_database = new(TestDatabase.OpenPackaged);
    private readonly MainWindow m_program = new();
    private readonly TestWindow m_window;

    public MainWindowTests()
    {
        AppFolders.Use(m_database.Folder);
        (SettingsManager.Instance.Erfassung3D, SettingsManager.Instance.Erfassung3DCheck) = (false, true);
        m_window = new TestWindow(m_program);
    }

    public void Dispose()
    {
        m_window.Dispose();
        DataManager.Instance.Current_Projekt = null;
        DataManager.Instance.Projekte = [];
        AppFolders.Use(m_usualFolder);
        m_database.Dispose();
    }

    private ProjektKachel Tile => m_window.Find<ProjektKachel>();

    private IEnumerable<string?> Texts => m_window.All<TextBlock>().Select(text => text.Text);

    [AvaloniaFact]
    public async Task ARepairLeavesTheFloorPlanAndShowsTheProjectsAsEver()
    {
        var raeume = await OpenRaeume();
        m_database.EmptyIndex("ix_Haus_Projekt_UUID");
        await m_program.CareForDatabase();
        Assert.False(raeume.IsActive);
        await WaitForProjects();
        Click("OK"); // it tells of the repair
        Assert.Equal(0.75 * Tile.Bounds.Width, Tile.Bounds.Height, 1.0);

        m_window.Click(Tile);
        m_window.Run();
        Click("Räume erfassen");
        Click("Zeichnen");
        Assert.True(raeume.IsActive);
    }

    [AvaloniaFact]
    public async Task DamageThatShowsLaterEndsTheWorkInTheFloorPlan()
    {
        var raeume = await OpenRaeume();
        m_database.EmptyTable("Haus");
        await m_program.CareForDatabase();
        m_window.Run();
        Assert.False(raeume.IsActive);
        Assert.Contains("Die Projektdatei ist beschädigt.", Texts);
    }

    [AvaloniaFact]
    public async Task ADoubleTapPressesNothingOnWhatItsFirstTapBrought()
    {
        m_program.Open();
        await WaitForProjects();
        m_window.Click(Tile);
        m_window.Run();
        Click("Räume erfassen");
        var button = m_window.PlaceOf(m_window.Button("Zeichnen")).Center; // "Fein (1 m)" comes there
        m_window.Touch(button);
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
        Assert.Contains("Fein (1 m)", Texts);
        m_window.Touch(button);
        Assert.Equal(2, m_window.Find<RadioPicker>().SelectedProperty?.value);
    }

    [AvaloniaFact]
    public async Task QuickClicksOnTheSameButtonLeadFromPageToPage()
    {
        var raeume = await OpenRaeume();
        Click("Grundriss zeichnen");
        var raum = RoomManager.Instance.Haus!.AddRaum(0, 0, 8, 3);
        var fenster = new[] { 1, 3, 5, 7 }.Select(mitte => raum.Wand(WandAusrichtung.oben).AddFenster(mitte)).ToList();
        raeume.SelectRaum(raum);
        m_window.Run();
        var next = m_window.PlaceOf(m_window.Button("Weiter: Fenster")).Center;
        foreach (var seite in fenster)
        {
            m_window.Click(next);
            AvaloniaHeadlessPlatform.ForceRenderTimerTick();
            Assert.Equal(seite, RoomManager.Instance.SelektiertesBauteil);
        }
    }

    [AvaloniaFact]
    public async Task ABackupInThePlaceOfADamagedFileIsOpened()
    {
        TestDatabase.Manager.Close();
        var backup = File.ReadAllBytes(m_database.FilePath);
        File.WriteAllBytes(m_database.FilePath, new byte[5000]);
        m_program.Open();
        m_window.Settle();
        Assert.Contains("Die Projektdatei ist beschädigt.", Texts);
        Click(Again);
        Assert.Contains("Die Projektdatei ist beschädigt.", Texts);

        File.WriteAllBytes(m_database.FilePath, backup);
        Click(Again);
        await WaitForProjects();
    }

    [AvaloniaFact]
    public async Task ALockedFileIsWaitedFor()
    {
        TestDatabase.Manager.Close();
        var other = new SqliteDatabase(m_database.FilePath);
        other.Open();
        other.ExecuteNonQuery("BEGIN IMMEDIATE TRANSACTION");
        m_program.Open();
        m_window.Settle();
        Assert.Contains("Die Projektdatei ist gerade besetzt", Texts);
        other.Close();
        await WaitForProjects();
    }

    [AvaloniaFact]
    public async Task ALostFileIsReplacedOnlyWhenTheUserWantsIt()
    {
        TestDatabase.Manager.Close();
        File.WriteAllBytes(m_database.FilePath, []);
        m_program.Open();
        m_window.Settle();
        Click(Again);
        Assert.Contains("Die Projektdatei war leer oder nicht mehr da.", Texts);
        Click("Mit einer neuen Datei beginnen");
        await WaitForProjects();
    }

    private async Task<RaumController> OpenRaeume()
    {
        m_program.Open();
        await WaitForProjects();
        m_window.Click(Tile);
        m_window.Run();
        Click("Räume erfassen");
        Click("Zeichnen");
        Click("OK");
        Assert.True(GUIController.RaumController!.IsActive);
        return GUIController.RaumController;
    }

    private void Click(string button)
    {
        m_window.Click(m_window.Button(button));
        m_window.Run();
    }

    /// <summary>The capture gets ready behind them.</summary>
    private async Task WaitForProjects()
    {
        for (var end = DateTime.UtcNow + TestWindow.Patience; TopLevel.GetTopLevel(GUIController.RaumController) != m_program && DateTime.UtcNow < end;)
        {
            AvaloniaHeadlessPlatform.ForceRenderTimerTick();
            m_window.Settle();
            await Task.Delay(20);
        }

        Assert.Contains("Demoprojekt", Texts);
    }
}
