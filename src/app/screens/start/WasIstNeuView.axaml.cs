/*
 * Fills its panel with the stored versions in reverse, leaving the stored list as it is.
 */
using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class WasIstNeuView : ContentView
{
    public WasIstNeuView()
    {
        InitializeComponent();
        LayoutPanel.ItemsSource = VersionUpdateStorage.Updates.Reverse();
    }
}
