namespace Pelvora.Core;

/// <summary>The enumerations that several folders share. Their numbers are stored in projects and never change.</summary>
public static partial class EnumClasses
{
    /// <summary>Value of the language setting.</summary>
    public enum Sprache
    {
        Deutsch = 0,
        English = 1,
    }

    public enum AdressTyp
    {
        Projekt = 0,
        Bauherr = 1,
        Planer = 2,
        Sachbearbeiter = 3,
        User = 4,
    }

    /// <summary>How a project is captured: by drawing rooms or by forms.</summary>
    public enum Projektaufnahme
    {
        None = 0,
        Zeichnen = 1,
        Erfassungsbogen = 2,
    }

    public enum Projektanzeige
    {
        Liste = 0,
        Kacheln = 1,
    }

    /// <summary>The capture step that a side panel, a photo or a note belongs to.</summary>
    public enum ProgrammKontext
    {
        Projekt = 0,
        GebaeudeArt = 1,
        GebaeudeForm = 2,
        Dach = 3,
        KorpusKeller = 4,
        Fenster = 5,
        Bauteile = 6,
        Heizung = 7,
        Warmwasser = 8,
        Verbauchswerte = 9,
        Zusammenfassung = 10,
        None = 11,
        Dachfenster = 12,
        RaumFilter = 13,
        Pumpe_Tervana = 14,
    }

    /// <summary>Completion of a capture step.</summary>
    public enum Status
    {
        Teilweise = 0,
        Vollständig = 1,
        Kritisch = 2,
        None = 3,
    }

    public enum StatusType
    {
        None = 0,
        Info = 1,
        Warning = 2,
        Error = 3,
    }

    /// <summary>Who raised a change; receivers ignore their own echo.</summary>
    public enum Sender
    {
        GUI = 0,
        Model = 1,
        Object = 2,
    }

    public enum ProgKontext
    {
        Tervana = 0,
        CAD = 1,
        Morvantik = 2,
    }
}
