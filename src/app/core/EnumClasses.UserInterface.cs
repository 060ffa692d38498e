/*
 * Lists choices of the user interface: file kinds, pickers, construction modes and PDF documents.
 * Modes and pickers have no None, so unset they read as Bauen and ScrollPicker.
 */
namespace Pelvora.Core;

public static partial class EnumClasses
{
    public enum MimeType
    {
        None = 0,
        Image = 1,
        PDF = 2,
    }

    public enum PropertyPickerType
    {
        ScrollPicker = 0,
        RadioPicker = 1,
    }

    public enum KonstruktionsModi
    {
        Bauen = 0,
        Assistent = 1,
        Kamera = 2,
        Loeschen = 3,
        Bauteile = 4,
    }

    public enum PDF_DocumentType
    {
        None = 0,
        WENDRAXO_AusdruckErgebnisse = 1,
        MELVAREN_Angebot = 2,
        MELVAREN_Rechnung = 3,
        TRELDON_MessBescheinigung = 4,
        TRELDON_Quittung = 5,
        Glevarin_CAD_Ergebnisse = 6,
        /// <summary>
        /// The MELVAREN documents are 2, 3 and 7; a range test would miss this one.
        /// </summary>
        Melvaren_Auftrag = 7,
    }
}
