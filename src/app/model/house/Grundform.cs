using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>What follows from the shape of a ground plan. An outline without one (drawn room by room) is shown like a U.</summary>
public static class Grundform
{
    /// <summary>The facade sides from A on.</summary>
    public static IEnumerable<WandTypen> Seiten(HouseTypes form)
    {
        var last = form switch
        {
            HouseTypes.R_House => WandTypen.D_Seite,
            HouseTypes.L_House => WandTypen.F_Seite,
            _ => WandTypen.H_Seite,
        };
        for (var seite = WandTypen.A_Seite; seite <= last; seite++)
            yield return seite;
    }

    /// <summary>The sides with a length: a U has the depth J too, which is no facade side.</summary>
    public static IEnumerable<WandTypen> Laengenseiten(HouseTypes form) =>
        form is HouseTypes.U_House or HouseTypes.Benutzerdefiniert ? Seiten(form).Append(WandTypen.J_Seite) : Seiten(form);

    /// <summary>Side A of an L is the front of the house, that of the others its back.</summary>
    public static bool IstAVorn(HouseTypes form) => form == HouseTypes.L_House;

    /// <summary>The side lengths of a new house in metres, from A on; the ninth is J.</summary>
    public static double[] Laengen(HouseTypes form) => form switch
    {
        HouseTypes.R_House => [10, 7, 10, 7],
        HouseTypes.T_House => [30, 10, 10, 20, 10, 20, 10, 10],
        HouseTypes.L_House => [7, 17, 17, 7, 10, 10],
        HouseTypes.U_House => [30, 30, 10, 20, 10, 20, 10, 30, 10],
        _ => [],
    };

    /// <summary>Whose lengths add up to this side's; none for a side whose length is entered.</summary>
    public static IReadOnlyList<WandTypen> Summanden(HouseTypes form, WandTypen seite) => (form, seite) switch
    {
        (HouseTypes.R_House, WandTypen.C_Seite) => [WandTypen.A_Seite],
        (HouseTypes.R_House, WandTypen.D_Seite) => [WandTypen.B_Seite],
        (HouseTypes.R_House, _) => [],
        (HouseTypes.L_House, WandTypen.B_Seite) => [WandTypen.D_Seite, WandTypen.F_Seite],
        (HouseTypes.L_House, WandTypen.C_Seite) => [WandTypen.A_Seite, WandTypen.E_Seite],
        (HouseTypes.L_House, _) => [],
        (_, WandTypen.A_Seite) => [WandTypen.C_Seite, WandTypen.E_Seite, WandTypen.G_Seite],
        (HouseTypes.T_House, WandTypen.F_Seite) => [WandTypen.D_Seite],
        (HouseTypes.T_House, WandTypen.H_Seite) => [WandTypen.B_Seite],
        (HouseTypes.T_House, _) => [],
        (_, WandTypen.B_Seite) => [WandTypen.D_Seite, WandTypen.J_Seite],
        (_, WandTypen.H_Seite) => [WandTypen.F_Seite, WandTypen.J_Seite],
        _ => [],
    };

    /// <summary>The side where the left or right neighbour stands.</summary>
    public static WandTypen Nachbarseite(HouseTypes form, NebengebaeudeTyp typ) => (form, typ) switch
    {
        (HouseTypes.R_House, NebengebaeudeTyp.Right) or (HouseTypes.L_House, NebengebaeudeTyp.Left) => WandTypen.D_Seite,
        (HouseTypes.L_House, _) or (_, NebengebaeudeTyp.Left) => WandTypen.B_Seite,
        _ => WandTypen.H_Seite,
    };
}
