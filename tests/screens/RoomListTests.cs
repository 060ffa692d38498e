using Avalonia.Headless.XUnit;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class RoomListTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Haus m_haus = DataManager.Instance.LoadTervanaHaus();

    public void Dispose() => m_projekt.Dispose();

    [AvaloniaFact]
    public void AChosenWindowIsUnfoldedAndStaysSoWhenAnotherRoomIsDrawn()
    {
        var raum = m_haus.AddRaum(0, 0, 5.1m, 4.1m);
        var fenster = raum.Wand(WandAusrichtung.unten).AddFenster(1);
        using var tree = new RoomListViewController(m_haus);
        using var window = new TestWindow(tree.View, 320, 600);
        Assert.Equal(["Gebäude", "Erdgeschoss", "R1"], Titles(tree));

        tree.Select(fenster);
        string[] open = ["Gebäude", "Erdgeschoss", "R1", "Wände", "Fenster", "Fenster"];
        Assert.Equal(open, Titles(tree));

        m_haus.AddRaum(5.1m, 0, 7.1m, 4.1m).Name = "Bad";
        window.Settle();
        Assert.Equal([.. open, "Bad"], Titles(tree));
        Assert.Equal(fenster, Assert.Single(tree.Rows, row => row.Selected).Record);
    }

    private static IEnumerable<string> Titles(RoomListViewController tree) => tree.Rows.Select(row => row.Title.Current);
}
