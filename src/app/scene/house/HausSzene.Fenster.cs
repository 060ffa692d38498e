using static Pelvora.Core.EnumClasses;
using static Pelvora.Core.EnumClasses.WandTypen;
using static Pelvora.Scene.CameraAnimation.CamRotationType;

namespace Pelvora.Scene;

// One side of the house with its windows.
public sealed partial class HausSzene
{
    /// <summary>The camera rides before a side, and its windows glow.</summary>
    public void LookAtFenster(WandTypen seite)
    {
        SelectFenster(seite);
        Rides.currentCamView = CameraAnimation.CamView.FensterPosition;
        Rides.AddTarget(GO_Haus, Blick(m_haus.Haustyp, seite), CameraAnimation.CamViewPortType.NoCorrection, true);
        Rides.Start();
    }

    /// <summary>From where a side is seen. Other parts of the house stand close before some.</summary>
    private static CameraAnimation.CamRotationType Blick(HouseTypes form, WandTypen seite) => (form, seite) switch
    {
        (HouseTypes.L_House, A_Seite) => LookAtFront,
        (HouseTypes.L_House, B_Seite) => LookAtRight,
        (HouseTypes.L_House, C_Seite) => LookAtBack,
        (HouseTypes.L_House, D_Seite) => LookAtLeft,
        (HouseTypes.L_House, _) => LookAtFrontLeft,
        (_, A_Seite) => LookAtBack,
        (_, B_Seite) => LookAtLeft,
        (HouseTypes.R_House, C_Seite) => LookAtFront,
        (HouseTypes.R_House, _) => LookAtRight,
        (_, E_Seite) => LookAtFront,
        (_, H_Seite) => LookAtRight,
        (HouseTypes.T_House, C_Seite or D_Seite) => LookAtFrontLeft,
        (HouseTypes.T_House, _) => LookAtFrontRight,
        (_, C_Seite or D_Seite) => LookAtFrontalLeft,
        _ => LookAtFrontalRight,
    };
}
