using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Whole notes on a sheet of paper.</summary>
public sealed partial class NotizenLeseView : ContentView
{
    public NotizenLeseView() => InitializeComponent();
}
