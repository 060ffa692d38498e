namespace Pelvora.Screens;

/// <summary>The fields of a floor heating, with its sketch.</summary>
public sealed partial class View_FussbodenheizungAssistent : FormView
{
    public View_FussbodenheizungAssistent() => InitializeComponent();
}
