using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Screens;
using Pelvora.Tests.Model;
using Pelvora.Tests.Storage;
using Pelvora.Tests.Ui;
using Pelvora.Ui;
using Xunit;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Tests.Screens;

public sealed class RoomGridTests : IDisposable
{
    private readonly TestProjekt m_projekt = new();
    private readonly Haus m_haus = DataManager.Instance.LoadTervanaHaus();
    private readonly Raum m_raum;
    private readonly RoomListViewController m_tree;
    private readonly RoomGridViewController m_table;
    private readonly TestWindow m_window;

    public RoomGridTests()
    {
        RoomManager.Instance.Show(m_haus);
        m_raum = m_haus.AddRaum(0, 0, 4.2m, 2.1m);
        m_tree = new RoomListViewController(m_haus) { View = { Width = 320 } };
        m_table = new RoomGridViewController(m_haus, m_tree);
        m_window = new TestWindow(new DockPanel { Children = { m_tree.View, m_table.View } });
        m_table.IsOpen = true;
        m_tree.View.Tree.OpenAll();
        m_window.Settle();
    }

    public void Dispose()
    {
        m_table.Dispose();
        m_tree.Dispose();
        RoomManager.Instance.Show(null);
        m_window.Dispose();
        m_projekt.Dispose();
    }

    [AvaloniaFact]
    public void AWallFollowsTheHeightOfItsRoomAndItsKindItsNeighbour()
    {
        var wand = m_raum.Wand(WandAusrichtung.unten);
        Assert.Equal(["4,10 m", "2,60 m", "10,66 m²"], Texts(wand));

        Cells<CustomInput>(m_raum)[^1].ChangeValue(3);
        m_window.Settle();
        Assert.Equal(["4,10 m", "3,00 m", "12,30 m²"], Texts(wand));

        Pick(wand, 0, Bauteil_Angrenztyp.Innen);
        Assert.Equal(["Innenwand", "beheizt"], Cells<SelectionField>(wand).Select(field => field.SelectedProperty!.i18n_text.de));
        Assert.Equal((2.0, 2.0), (Cells<CustomInput>(wand)[0].Value, wand.UWert));
    }

    private void Pick(Pelvora.Model.Record record, int field, object value)
    {
        var selection = Cells<SelectionField>(record)[field];
        selection.SetProperty(selection.Properties!.Single(item => item.value.Equals(value)));
        m_window.Settle();
    }

    private IEnumerable<string?> Texts(Pelvora.Model.Record record) =>
        Cells<TextBlock>(record).Where(text => text.Classes.Contains("cell")).Select(text => text.Text);

    private List<T> Cells<T>(Pelvora.Model.Record record)
        where T : Control => [.. m_table.View.Rows.Children.Single(row => (row.DataContext as RoomListRow)?.Record == record).GetVisualDescendants().OfType<T>()];
}
