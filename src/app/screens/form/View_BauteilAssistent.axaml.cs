namespace Pelvora.Screens;

/// <summary>The fields of a component, with its sketch.</summary>
public sealed partial class View_BauteilAssistent : FormView
{
    public View_BauteilAssistent() => InitializeComponent();
}
