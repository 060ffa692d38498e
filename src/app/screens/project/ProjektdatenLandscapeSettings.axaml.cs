using Avalonia.Controls;

namespace Pelvora.Screens;

/// <summary>The form of a project side by side with its photos and notes, for landscape.</summary>
internal sealed partial class ProjektdatenLandscapeSettings : UserControl
{
    public ProjektdatenLandscapeSettings() => InitializeComponent();
}
