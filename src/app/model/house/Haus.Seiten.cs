using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.WandTypen;

namespace Pelvora.Model;

// The side lengths in metres. Some follow from others; the walls and the neighbours follow them all.
public sealed partial class Haus
{
    /// <summary>What a side becomes that is entered without a length: it could not be shown.</summary>
    private const double ShortestSide = 0.1;

    // By side: 1 is A, 9 is J.
    private readonly double[] m_wandlaengen = new double[(int)J_Seite + 1];

    [Column] public double Wandlaenge_A { get => GetWandlaenge(A_Seite); set => SetWandlaenge(A_Seite, value); }
    [Column] public double Wandlaenge_B { get => GetWandlaenge(B_Seite); set => SetWandlaenge(B_Seite, value); }
    [Column] public double Wandlaenge_C { get => GetWandlaenge(C_Seite); set => SetWandlaenge(C_Seite, value); }
    [Column] public double Wandlaenge_D { get => GetWandlaenge(D_Seite); set => SetWandlaenge(D_Seite, value); }
    [Column] public double Wandlaenge_E { get => GetWandlaenge(E_Seite); set => SetWandlaenge(E_Seite, value); }
    [Column] public double Wandlaenge_F { get => GetWandlaenge(F_Seite); set => SetWandlaenge(F_Seite, value); }
    [Column] public double Wandlaenge_G { get => GetWandlaenge(G_Seite); set => SetWandlaenge(G_Seite, value); }
    [Column] public double Wandlaenge_H { get => GetWandlaenge(H_Seite); set => SetWandlaenge(H_Seite, value); }
    [Column] public double Wandlaenge_J { get => GetWandlaenge(J_Seite); set => SetWandlaenge(J_Seite, value); }

    /// <summary>0 for a side that the ground plan does not have.</summary>
    public double GetWandlaenge(WandTypen seite) => m_wandlaengen[(int)seite];

    /// <summary>Changes a side and those that follow from it. One that follows keeps the sum, whatever is entered.</summary>
    public void SetWandlaenge(WandTypen seite, double value)
    {
        if (IsLoading)
        {
            Store(seite, value);
            return;
        }

        if (value == GetWandlaenge(seite) || !Grundform.Laengenseiten(Haustyp).Contains(seite) || Grundform.Summanden(Haustyp, seite).Count > 0)
            return;

        KeepBeruehrungsflaechen();
        Change(() =>
        {
            Store(seite, value > 0 ? value : ShortestSide);
            foreach (var other in Grundform.Seiten(Haustyp))
            {
                var summanden = Grundform.Summanden(Haustyp, other);
                if (summanden.Contains(seite))
                    Store(other, summanden.Sum(GetWandlaenge));
            }

            foreach (var wand in Fassade)
                wand.Laenge = (decimal)GetWandlaenge(wand.Wandtyp);
            FitBeruehrungsflaechen();
        });
        CheckNutzbareFlaeche();
    }

    private static char Buchstabe(WandTypen seite) => seite.ToString()[0];

    private void Store(WandTypen seite, double laenge) =>
        Set(ref m_wandlaengen[(int)seite], laenge, "Wandlaenge_" + Buchstabe(seite));
}
