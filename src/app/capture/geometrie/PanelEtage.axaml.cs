using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>The number of storeys at the edge of the view, with the buttons that add and remove one.</summary>
internal sealed partial class PanelEtage : UserControl
{
    public PanelEtage()
    {
        InitializeComponent();
        SpokenName.Set(ButtonAddEtage, new I18n_String("Etage hinzufügen", "Add a storey"));
        SpokenName.Set(ButtonRemoveEtage, new I18n_String("Etage entfernen", "Remove a storey"));
        ButtonAddEtage.Click += (_, _) => Etagen.AddEtage(1);
        ButtonRemoveEtage.Click += (_, _) => Etagen.RemoveEtage(1);
    }

    public void Show(int count) => TextEtage.Text = count.ToString();
}
