namespace Pelvora.Screens;

/// <summary>The fields of a special fitting.</summary>
public sealed partial class View_SondereinbauAssistent : FormView
{
    public View_SondereinbauAssistent() => InitializeComponent();
}
