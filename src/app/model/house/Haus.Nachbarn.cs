using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.WandTypen;

namespace Pelvora.Model;

// Neighbouring buildings: which sides touch one, how far, and what that makes of the house.
public sealed partial class Haus
{
    /// <summary>Lengths are entered in whole centimetres.</summary>
    private const double GleicheLaenge = 0.005;

    private readonly double[] m_beruehrungsflaechen = new double[(int)H_Seite + 1];

    // How far a side would touch if it were long enough, once its length has changed; endless where it touches as a whole.
    private readonly double[] m_gewollt = new double[(int)H_Seite + 1];
    private readonly bool[] m_beruehrt = new bool[(int)H_Seite + 1];
    private HouseSituation m_hausLage;

    /// <summary>Entering it sets which sides touch a neighbour, none for a detached house. One neighbour stands at the right.</summary>
    [Column]
    public HouseSituation HausLage
    {
        get => m_hausLage;
        set
        {
            if (IsLoading || IsWritingDefaults)
                Set(ref m_hausLage, value);
            else if (value != m_hausLage && Enum.IsDefined(value))
                Change(() => SetHausLage(value));
        }
    }

    // How far a side touches its neighbour in metres, at most over its whole length.
    [Column] public double Beruehrungsflaeche_A { get => GetBeruehrungsflaeche(A_Seite); set => SetBeruehrungsflaeche(A_Seite, value); }
    [Column] public double Beruehrungsflaeche_B { get => GetBeruehrungsflaeche(B_Seite); set => SetBeruehrungsflaeche(B_Seite, value); }
    [Column] public double Beruehrungsflaeche_C { get => GetBeruehrungsflaeche(C_Seite); set => SetBeruehrungsflaeche(C_Seite, value); }
    [Column] public double Beruehrungsflaeche_D { get => GetBeruehrungsflaeche(D_Seite); set => SetBeruehrungsflaeche(D_Seite, value); }
    [Column] public double Beruehrungsflaeche_E { get => GetBeruehrungsflaeche(E_Seite); set => SetBeruehrungsflaeche(E_Seite, value); }
    [Column] public double Beruehrungsflaeche_F { get => GetBeruehrungsflaeche(F_Seite); set => SetBeruehrungsflaeche(F_Seite, value); }
    [Column] public double Beruehrungsflaeche_G { get => GetBeruehrungsflaeche(G_Seite); set => SetBeruehrungsflaeche(G_Seite, value); }
    [Column] public double Beruehrungsflaeche_H { get => GetBeruehrungsflaeche(H_Seite); set => SetBeruehrungsflaeche(H_Seite, value); }
    [Column] public bool Beruehrungsflaeche_A_Checked { get => IsBeruehrt(A_Seite); set => SetBeruehrt(A_Seite, value); }
    [Column] public bool Beruehrungsflaeche_B_Checked { get => IsBeruehrt(B_Seite); set => SetBeruehrt(B_Seite, value); }
    [Column] public bool Beruehrungsflaeche_C_Checked { get => IsBeruehrt(C_Seite); set => SetBeruehrt(C_Seite, value); }
    [Column] public bool Beruehrungsflaeche_D_Checked { get => IsBeruehrt(D_Seite); set => SetBeruehrt(D_Seite, value); }
    [Column] public bool Beruehrungsflaeche_E_Checked { get => IsBeruehrt(E_Seite); set => SetBeruehrt(E_Seite, value); }
    [Column] public bool Beruehrungsflaeche_F_Checked { get => IsBeruehrt(F_Seite); set => SetBeruehrt(F_Seite, value); }
    [Column] public bool Beruehrungsflaeche_G_Checked { get => IsBeruehrt(G_Seite); set => SetBeruehrt(G_Seite, value); }
    [Column] public bool Beruehrungsflaeche_H_Checked { get => IsBeruehrt(H_Seite); set => SetBeruehrt(H_Seite, value); }

    public double GetBeruehrungsflaeche(WandTypen seite) => m_beruehrungsflaechen[(int)seite];

    public void SetBeruehrungsflaeche(WandTypen seite, double value)
    {
        m_gewollt[(int)seite] = 0;
        StoreBeruehrungsflaeche(seite, value);
    }

    public bool IsBeruehrt(WandTypen seite) => m_beruehrt[(int)seite];

    /// <summary>A side that begins to touch a neighbour touches it over its whole length.</summary>
    public void SetBeruehrt(WandTypen seite, bool value)
    {
        if (IsLoading)
            StoreBeruehrt(seite, value);
        else if (Seite(NebengebaeudeTyp.Left) == seite)
            SetNachbar(NebengebaeudeTyp.Left, value);
        else if (Seite(NebengebaeudeTyp.Right) == seite)
            SetNachbar(NebengebaeudeTyp.Right, value);
        else if (value != IsBeruehrt(seite))
            Change(() => StoreBeruehrt(seite, value));
    }

    /// <summary>A building stands at the left or right. Files may hold the situation without the side: one neighbour alone
    /// then stands at the right.</summary>
    public bool HasNachbar(NebengebaeudeTyp typ) => IsBeruehrt(Seite(typ)) || HausLage == HouseSituation.Reihenhaus
        || HausLage == HouseSituation.Eckhaus && typ == NebengebaeudeTyp.Right && !IsBeruehrt(Seite(NebengebaeudeTyp.Left));

    /// <summary>A building stands at that side.</summary>
    public bool HasNachbar(WandTypen seite) =>
        Enum.GetValues<NebengebaeudeTyp>().Any(typ => Seite(typ) == seite && HasNachbar(typ));

    /// <summary>Adds or removes the building; side and situation follow.</summary>
    public void SetNachbar(NebengebaeudeTyp typ, bool value)
    {
        if (value == HasNachbar(typ) && value == IsBeruehrt(Seite(typ)))
            return;

        var isLeft = typ == NebengebaeudeTyp.Left;
        var (left, right) = (isLeft ? value : HasNachbar(NebengebaeudeTyp.Left), isLeft ? HasNachbar(NebengebaeudeTyp.Right) : value);
        Change(() => SetNachbarn(left, right));
    }

    private WandTypen Seite(NebengebaeudeTyp typ) => Grundform.Nachbarseite(Haustyp, typ);

    private void SetHausLage(HouseSituation value)
    {
        if (value == HouseSituation.Freistehend)
            ClearBeruehrt();
        SetNachbarn(value == HouseSituation.Reihenhaus, value != HouseSituation.Freistehend);
    }

    private void SetNachbarn(bool left, bool right)
    {
        var lage = (left, right) switch
        {
            (true, true) => HouseSituation.Reihenhaus,
            (false, false) => HouseSituation.Freistehend,
            _ => HouseSituation.Eckhaus,
        };
        Set(ref m_hausLage, lage, nameof(HausLage));
        StoreBeruehrt(Seite(NebengebaeudeTyp.Left), left);
        StoreBeruehrt(Seite(NebengebaeudeTyp.Right), right);
    }

    private void StoreBeruehrt(WandTypen seite, bool value)
    {
        if (Set(ref m_beruehrt[(int)seite], value, $"Beruehrungsflaeche_{Buchstabe(seite)}_Checked") && value)
            SetBeruehrungsflaeche(seite, GetWandlaenge(seite));
    }

    private void ClearBeruehrt()
    {
        for (var seite = A_Seite; seite <= H_Seite; seite++)
            StoreBeruehrt(seite, false);
    }

    private void StoreBeruehrungsflaeche(WandTypen seite, double value) => Set(ref m_beruehrungsflaechen[(int)seite],
        IsLoading ? value : Math.Clamp(value, 0, GetWandlaenge(seite)), "Beruehrungsflaeche_" + Buchstabe(seite));

    /// <summary>Before side lengths change: what touches as a whole goes on doing so, and a shorter stretch keeps its length.</summary>
    private void KeepBeruehrungsflaechen()
    {
        foreach (var seite in Grundform.Seiten(Haustyp))
        {
            ref var gewollt = ref m_gewollt[(int)seite];
            if (GetBeruehrungsflaeche(seite) < GetWandlaenge(seite) - GleicheLaenge)
                gewollt = GetBeruehrungsflaeche(seite);
            else if (gewollt == 0)
                gewollt = double.PositiveInfinity;
        }
    }

    private void FitBeruehrungsflaechen()
    {
        foreach (var seite in Grundform.Seiten(Haustyp))
            StoreBeruehrungsflaeche(seite, m_gewollt[(int)seite]);
    }
}
