namespace Pelvora.Core;

/// <summary>The state of the user interface as a whole.</summary>
public static class AppGlobal
{
    public enum AppState
    {
        BeforeStart = 0,
        SettingsGUI = 1,
        StartGUI = 2,
        ProjectGUI = 3,
        Geometrie3D = 4,
        Bauteile3D = 5,
        Anlagen3D = 6,
        Kamera3D = 7,
        Raumerfassung3D = 8,
    }

    public enum GUIState3D
    {
        None = 0,
        Geo_Situation = 1,
        Geo_Base = 2,
        Geo_Roof = 3,
        Geo_Floor = 4,
        Geo_Windows = 5,
        Geo_Compass = 6,
        Comp_Components = 7,
        Heat_Heating = 8,
        Heat_HotWater = 9,
        Heat_Usage = 10,
        Heat_Pump = 11,
        Cam_Summary = 12,
        Cam_FreeRide = 13,
        Cam_Presentation = 14,
    }

    public enum AppVersion
    {
        PelvoraApp = 0,
        TervanaApp = 1,
        QuorCADApp = 2,
    }

    public sealed class ApplicationState
    {
        public static ApplicationState Instance { get; } = new();

        public AppState AppState { get; set; } = AppState.BeforeStart;

        public GUIState3D GUIState3D { get; set; } = GUIState3D.None;

        public AppVersion AppVersion { get; set; } = AppVersion.PelvoraApp;
    }
}
