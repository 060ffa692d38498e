using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Editor;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What the rooms show of themselves. So far only whether they are heated can be seen.</summary>
public sealed class RaumSettings : UserControl
{
    public RaumSettings()
    {
        var heizung = Create("Heizung", "Heating");
        heizung.IsChecked = RoomManager.Instance.BeheiztVisible;
        heizung.IsCheckedChanged += (_, _) => RoomManager.Instance.AktiviereBeheiztStatus(heizung.IsChecked == true);
        Content = new StackPanel
        {
            Children = { Create("Wohneinheit", "Living unit"), heizung, Create("Raumnutzung", "Use of the rooms"), Create("Bemaßung", "Dimensions") },
        };
    }

    private static ToggleButton Create(string de, string en) => new() { Content = new I18nText(new(de, en)) };
}
