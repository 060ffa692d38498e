using Avalonia.Controls;

namespace Pelvora.Photos;

/// <summary>A whole note to read.</summary>
public sealed partial class NotizBlock : UserControl
{
    public NotizBlock() => InitializeComponent();
}
