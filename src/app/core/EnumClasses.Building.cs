namespace Pelvora.Core;

public static partial class EnumClasses
{
    public enum Geschosstyp
    {
        Keller = 0,
        Normal = 1,
        Dachgeschoss = 2,
        GeschossNebengebaeude = 3,
    }

    /// <summary>Ground-plan shape. T comes before L.</summary>
    public enum HouseTypes
    {
        R_House = 0,
        T_House = 1,
        L_House = 2,
        U_House = 3,
        Benutzerdefiniert = 4,
    }

    public enum HouseUse
    {
        Einfamilien = 0,
        Zweifamilien = 1,
        Mehrfamilien = 2,
    }

    public enum HouseSituation
    {
        Freistehend = 0,
        Eckhaus = 1,
        Reihenhaus = 2,
    }

    public enum Dachtypen
    {
        Flachdach = 0,
        Krueppelwalmdach = 1,
        Walmdach = 2,
        Schraegdach = 3,
        Satteldach = 4,
    }

    public enum Ausrichtung
    {
        Nord = 0,
        Nordost = 1,
        Ost = 2,
        Südost = 3,
        Süd = 4,
        Südwest = 5,
        West = 6,
        Nordwest = 7,
    }

    public enum FensterTyp
    {
        Einfach_Verglast = 0,
        Doppelt_Verglast = 1,
        Waermeschutz_Verglast = 2,
    }

    public enum WandTypen
    {
        None = 0,
        A_Seite = 1,
        B_Seite = 2,
        C_Seite = 3,
        D_Seite = 4,
        E_Seite = 5,
        F_Seite = 6,
        G_Seite = 7,
        H_Seite = 8,
        J_Seite = 9,
        Bodenplatte = 10,
        Geschossdecke = 11,
    }

    public enum NebengebaeudeTyp
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>Construction-age class, named by its first year; the first class is everything before 1919.</summary>
    public enum HausTypologie
    {
        b1900 = 0,
        b1919 = 1,
        b1949 = 2,
        b1958 = 3,
        b1969 = 4,
        b1979 = 5,
        b1984 = 6,
        b1995 = 7,
    }

    /// <summary>The component whose layers are edited.</summary>
    public enum Schichtentyp
    {
        None = 0,
        Bodenplatte = 1,
        Geschossdecke = 2,
        Wand = 3,
        Fenster = 4,
        Dach = 5,
    }

    public enum SceneMode
    {
        Geometrie = 0,
        Bauteile = 1,
        Anlagen = 2,
        Kamera = 3,
    }

    public enum SceneMode_TGA_Apps
    {
        None = 0,
        RaumGrundriss2D = 1,
        Raum3D = 2,
    }

    /// <summary>Side of a room that a wall closes, seen on the plan.</summary>
    public enum WandAusrichtung
    {
        none = 0,
        links = 1,
        rechts = 2,
        oben = 3,
        unten = 4,
    }

    public enum Bauteil_Typ
    {
        Aussenwand = 0,
        Dach = 1,
        Innenwand = 2,
        Decke = 3,
        Fussboden = 4,
        Innenfenster = 5,
        Innentuer = 6,
        Aussenfenster = 7,
        Aussentuer = 8,
        Dachfenster = 9,
        None = 10,
    }

    public enum Bauteil_Angrenztyp
    {
        Aussen = 0,
        Innen = 1,
    }

    /// <summary>What lies behind a wall, door or window.</summary>
    public enum Bauteil_Angrenzart
    {
        Aussenluft = 0,
        Erdreich = 1,
        unbeheizt = 2,
        beheizt = 3,
    }

    public enum Tervana_Bauteil
    {
        None = 0,
        Tuer = 1,
        Fenster = 2,
        Heizung = 3,
    }

    /// <summary>Kind of an entry in the room editor's tree.</summary>
    public enum TervanaElementType
    {
        Gebaeude = 0,
        Waermeerzeuger = 1,
        Heizkreis = 2,
        Etage = 3,
        Pumpe = 4,
        Raum = 5,
        Wand = 6,
        Heizflaeche = 7,
        Tuer = 8,
        Fenster = 9,
        Verteiler = 10,
    }

    /// <summary>Kind of an undo step of the room editor.</summary>
    public enum AktionsTyp
    {
        NeuerRaum = 0,
        RaumLoeschen = 1,
        RaumVerlaengern = 2,
        RaeumeVerbinden = 3,
        RaumSkalieren = 4,
        AufstellraumSetzen = 5,
        NeuesElement = 6,
        ElementLoeschen = 7,
    }

    public enum RaumNutzungsArt
    {
        Wohnraum = 0,
        Schlafraum = 1,
        Kueche = 2,
        Bad_Dusche_Umkleide = 3,
        WC = 4,
        beheizter_Nebenraum = 5,
        unbeheizter_Nebenraum = 6,
        unbeheizter_Vorratsraum = 7,
        benutzerdefiniert = 8,
    }

    public enum RaumTyp
    {
        None = 0,
        Kueche = 1,
        Bad = 2,
        Schlafzimmer = 3,
        Wohnzimmer = 4,
        Buero = 5,
    }

    public enum Zone
    {
        None = 0,
        Kueche = 1,
        Bad = 2,
        Schlafzimmer = 3,
        Wohnzimmer = 4,
        Buero = 5,
    }

    /// <summary>Where furniture of a kind is placed.</summary>
    public enum Model3DPositionCategory
    {
        Fuellen = 0,
        FuellenAnDerWand = 1,
        FuellenOhneWandkontakt = 2,
        EinzelnZufall = 3,
        EinzelnEcke = 4,
        EinzelnWandkontakt = 5,
        EinzelnWandkontaktKeineEcke = 6,
        EinzelnOhneWandkontakt = 7,
        EinzelnNische = 8,
        Zufall = 9,
        None = 10,
        EinzelnPlusZ = 11,
        EinzelnMinusZ = 12,
        EinzelnPlusX = 13,
        EinzelnMinusX = 14,
    }

    /// <summary>Kind of a part of a room, for furnishing.</summary>
    public enum TeilraumKategorie
    {
        None = 0,
        Frei = 1,
        EckeObenRechts = 2,
        EckeObenLinks = 3,
        EckeUntenRechts = 4,
        EckeUntenLinks = 5,
        WandObenUnten = 6,
        WandRechtsLinks = 7,
        WandOben = 8,
        WandRechts = 9,
        WandLinks = 10,
        WandUnten = 11,
        ObenOffen = 12,
        UntenOffen = 13,
        RechtsOffen = 14,
        LinksOffen = 15,
        Hauptraum = 16,
        HatTuer = 17,
        HatFenster = 18,
    }

    public enum Kategorisierungsart
    {
        None = 0,
        TeilraumKategorie = 1,
        Model3DPositionCategory = 2,
        RaumTyp = 3,
        Zone = 4,
    }

    public enum MZoneType
    {
        none = 0,
        DIN18599 = 1,
        DIN12831 = 2,
        VDI2078 = 3,
    }
}
