using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>The scheme, fields and lists of a heating circuit.</summary>
public sealed partial class View_HeizkreisAssistent : FormView
{
    public View_HeizkreisAssistent()
    {
        InitializeComponent();
        Sondereinbauten.AddCaption = new I18n_String("Einbau", "Fitting");
        Verteiler.AddCaption = new I18n_String("Verteiler", "Manifold");
    }
}
