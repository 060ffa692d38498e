/*
 * Binds the size of a door or window to input fields and checks what is entered, in metres. A
 * width out of range is refused, while a height out of range is moved to the nearest limit, except
 * for templates, where some heights are refused too. After a refusal the record is unchanged, and
 * RecordBindings puts the stored value back into the field.
 */
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Width, height and area of a door or window. It must fit its wall.</summary>
internal static class OeffnungFields
{
    private const double Mindestmass = 0.01;
    private const double MaxHoehe = 2.6;
    /// <summary>
    /// Holds only for doors that are templates; an ordinary door may be lower.
    /// </summary>
    private const double MindesthoeheNeuerTueren = 1.4;

    public static void BindMasse<T>(this RecordBindings<T> bindings, CustomInput breite, CustomInput hoehe, CustomInput flaeche)
        where T : Oeffnung
    {
        bindings.BindMasse(breite, hoehe);
        // Without a setter the area is only shown, and an entry there changes nothing.
        bindings.Add(oeffnung => oeffnung.Flaeche).In(flaeche);
    }

    public static void BindMasse<T>(this RecordBindings<T> bindings, CustomInput breite, CustomInput hoehe)
        where T : Oeffnung
    {
        bindings.Add(oeffnung => oeffnung.Breite, SetBreite).In(breite);
        bindings.Add(oeffnung => oeffnung.Hoehe, SetHoehe).In(hoehe);
    }

    private static void SetBreite(Oeffnung oeffnung, double breite)
    {
        var max = oeffnung.MaxBreite;
        // Both limits are allowed values. The upper one comes from the opening itself, so it can
        // differ from one to the next.
        if (breite >= Mindestmass && breite <= max)
        {
            oeffnung.Breite = breite;
            return;
        }

        var grund = breite < Mindestmass ? "unterschreitet die Mindestlänge von 0,01 m"
            : $"überschreitet die Wand ab {max.DoubleToString("0.00")} m";
        Tell($"Die {NameOf(oeffnung)}länge {grund} und wurde daher auf den alten Wert zurückgesetzt!");
    }

    private static void SetHoehe(Oeffnung oeffnung, double hoehe)
    {
        // Templates are checked before anything is stored: a door template of 1.2 m is refused,
        // whereas an ordinary door of 1.2 m is accepted.
        if (oeffnung.IsVorlage && FindVorlagenfehler(oeffnung, hoehe) is { } fehler)
        {
            MessageManager.ShowMessageBox("Problematische Eingabe", fehler, MessageBox.Type.OK);
            return;
        }

        // 3.0 becomes 2.6 and 0 becomes 0.01. The messages below compare the entered height, since
        // the stored one is within the limits by now.
        oeffnung.Hoehe = Math.Clamp(hoehe, Mindestmass, MaxHoehe);
        if (hoehe > MaxHoehe)
            Tell($"Die {NameOf(oeffnung)}höhe ist größer als die dargestellte Wandhöhe (2,6 m) und wurde daher auf den Maximalwert gesetzt!");
        else if (hoehe < Mindestmass)
            Tell($"Die {NameOf(oeffnung)}höhe ist kleiner als die Minimalhöhe (0,01 m) und wurde daher auf den Minimalwert gesetzt!");
    }

    // What a new door or window begins with fits every wall.
    private static string? FindVorlagenfehler(Oeffnung vorlage, double hoehe) =>
        hoehe > MaxHoehe ? "Die Bauteilhöhe überschreitet die Wandhöhe und wurde daher auf den alten Wert zurückgesetzt!"
        : vorlage is Tuer && hoehe < MindesthoeheNeuerTueren ? "Die Vorlage der Türhöhe wurde zurückgesetzt, sie muss mindestens 1,4 m betragen!"
        : null;

    private static string NameOf(Oeffnung oeffnung) => oeffnung is Tuer ? "Tür" : "Fenster";

    private static void Tell(string message) => MessageManager.ShowMessageBox("Fehlerhafte Eingabe", message, MessageBox.Type.OK);
}
