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
        Felder.Show(!isSonder, Hoehe);
        Felder.Show(isPlatte, HKTyp, Laenge);
        Felder.Show(!isPlatte && !isSonder, Tiefe, Glieder);
        Felder.Show(isSonder, Exponent, Normtemperatur);
    }
}
