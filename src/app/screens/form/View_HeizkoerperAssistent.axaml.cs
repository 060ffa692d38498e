using Avalonia.Controls;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The fields of a radiator, with its sketch.</summary>
public sealed partial class View_HeizkoerperAssistent : FormView
{
    public View_HeizkoerperAssistent() => InitializeComponent();

    /// <summary>Leaves out what this kind does not have.</summary>
    public void ShowBauart(Radiatortyp typ)
    {
        var (isPlatte, isSonder) = (typ == Radiatortyp.Platte, typ == Radiatortyp.Sonderbauform);
        Skizze.IsVisible = !isSonder;
        Show(!isSonder, Hoehe);
        Show(isPlatte, HKTyp, Laenge);
        Show(!isPlatte && !isSonder, Tiefe, Glieder);
        Show(isSonder, Exponent, Normtemperatur);
    }

    private void Show(bool isShown, params ReadOnlySpan<Control> fields)
    {
        foreach (var field in fields)
            Felder.Show(field, isShown);
    }
}
