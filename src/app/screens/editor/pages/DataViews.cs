using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>The pages of the drawn house.</summary>
public static class DataViews
{
    /// <summary>A new page for a record, still to be initialized and pushed. None for what has no page.</summary>
    public static DataViewController? Create(Record record) => record switch
    {
        Raum raum => new RoomDataViewController(raum),
        RaumWand wand => new WallDataViewController(wand),
        Oeffnung { IsVorlage: true } vorlage => new BauteilVorlageViewController(vorlage),
        Heizung { IsVorlage: true } vorlage => new HeizungVorlageViewController(vorlage),
        RaumFenster fenster => new WindowDataViewController(fenster),
        Tuer tuer => new DoorDataViewController(tuer),
        Heizung heizung => new HeatingDataViewController(heizung),
        Haus haus => new BuildingDataViewController(haus),
        Waermeerzeuger waermeerzeuger => new HeatGeneratorDataViewController(waermeerzeuger),
        Heizkreis heizkreis => new CircuitDataViewController(heizkreis),
        Heizkreispumpe pumpe => new PumpDataViewController(pumpe),
        Verteiler verteiler => new ManifoldDataViewController(verteiler),
        _ => null,
    };
}
