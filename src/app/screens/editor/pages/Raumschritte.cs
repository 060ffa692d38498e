using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Entries for a drawn room that change more than the room. Each is one step that can be taken back.</summary>
internal static class Raumschritte
{
    private static readonly I18n_String s_title = new("Heizkörper löschen", "Delete heating elements");

    private static readonly I18n_String s_question = new("In diesem Raum befinden sich Heizkörper. Diese werden gelöscht! Fortsetzen?",
        "This room contains heating elements which are going to be removed! Continue?");

    public static void Run(RaumRecord raum, Action change) => UndoManager.Instance.Run(AktionsTyp.ElementLoeschen, raum.GeschossNr, change);

    /// <summary>A change that leaves the room unheated: its heating surfaces go too, if the user agrees.</summary>
    public static void Unheat(Raum raum, Action change)
    {
        if (raum.Heizkoerper.Count == 0)
            change();
        else
            MessageManager.Ask(s_title, s_question, () => Run(raum, () => raum.Haus!.RemoveHeizungen([.. raum.Heizkoerper.Values], change)));
    }

    /// <summary>Moves the heat generator into this room. Taken back, it stands nowhere if it had no room before, or if that one is gone.</summary>
    public static void SetAufstellraum(Raum raum)
    {
        var haus = raum.Haus!;
        var bisher = haus.Waermeerzeuger.Aufstellraum?.UUID ?? Guid.Empty;
        UndoManager.Instance.Run(AktionsTyp.AufstellraumSetzen, raum.GeschossNr, () => haus.Waermeerzeuger.SetAufstellraum(raum),
            () => haus.Waermeerzeuger.SetAufstellraum(haus.AlleRaeume.GetValueOrDefault(bisher)));
    }
}
