using Pelvora.Core;
using Pelvora.Editor;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The way through the chosen room, from page to page: its windows, its heating surfaces, its doors.</summary>
internal static class Rundgang
{
    /// <summary>None behind the last one, and for what belongs to another room.</summary>
    public static Element? After(Record record)
    {
        if (RoomManager.Instance.SelektierterRaum is not { } raum)
            return null;

        IEnumerable<Element> weg = [.. raum.Fenster.Values, .. raum.Heizkoerper.Values, .. raum.Tueren.Values];
        return record == raum ? weg.FirstOrDefault() : weg.SkipWhile(element => element != record).Skip(1).FirstOrDefault();
    }

    /// <summary>What leads on from this record; none where no way does: only the plan has one.</summary>
    public static I18n_String? TextAfter(Record record)
    {
        if (record is not (Raum or Element { IsVorlage: false }) || RoomManager.Instance.AktuellerSceneModus != SceneMode_TGA_Apps.RaumGrundriss2D)
            return null;
        return After(record) switch
        {
            null => new("Fertig", "Done"),
            Heizung heizung => new("Weiter: " + heizung.Bezeichnung, "Next: " + heizung.Bezeichnung),
            Tuer => new("Weiter: Tür", "Next: Door"),
            _ => new("Weiter: Fenster", "Next: Window"),
        };
    }
}
