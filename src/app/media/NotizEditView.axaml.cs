using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>A note on a screen of its own.</summary>
public sealed partial class NotizEditView : ContentView
{
    public NotizEditView() => InitializeComponent();
}
