/*
 * Loads the page that AdressViewController shows with its view model.
 */
using Pelvora.Ui;

namespace Pelvora.Screens;

public sealed partial class AdressView : ContentView
{
    public AdressView() => InitializeComponent();
}
