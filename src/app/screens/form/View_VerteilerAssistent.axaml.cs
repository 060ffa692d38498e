namespace Pelvora.Screens;

/// <summary>The fields of a manifold.</summary>
public sealed partial class View_VerteilerAssistent : FormView
{
    public View_VerteilerAssistent() => InitializeComponent();
}
