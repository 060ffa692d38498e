using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>What follows from the shape of a ground plan. An outline without one (drawn room by room) is shown like a U.</summary>
internal static class Grundform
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

    /// <summary>The side lengths of a new house in metres, from A on; the ninth is J.</summary>
    public static double[] Laengen(HouseTypes form) => form switch
    {
        HouseTypes.R_House => [10, 7, 10, 7],
        HouseTypes.T_House => [30, 10, 10, 20, 10, 20, 10, 10],
        HouseTypes.L_House => [7, 17, 17, 7, 10, 10],
        HouseTypes.U_House => [30, 30, 10, 20, 10, 20, 10, 30, 10],
        _ => [],
    };
}
