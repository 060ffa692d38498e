using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Adds and removes storeys for the buttons over the house and for the counter of the page.</summary>
public static class Etagen
{
    private static readonly I18n_String s_added = new("Etage wurde hinzugefügt", "Floor added");
    private static readonly I18n_String s_removed = new("Etage wurde entfernt", "Floor removed");
    private static readonly I18n_String s_refused =
        new("Die Geschosse konnten nicht geändert werden!", "The storeys could not be changed!");

    public static void Set(int count)
    {
        var present = DataManager.Instance.AktuelleAnzEtagen;
        if (count > present)
            AddEtage(count - present);
        else if (count < present)
            RemoveEtage(present - count);
    }

    /// <summary>On top of the others.</summary>
    public static void AddEtage(int count) => Change(count, s_added, haus => haus.AddFloor());

    /// <summary>From the top. The ground storey stays: nothing happens when not all can go.</summary>
    public static void RemoveEtage(int count)
    {
        if (DataManager.Instance.AktuelleAnzEtagen > count)
            Change(count, s_removed, haus => haus.RemoveLastFloor());
    }

    private static void Change(int count, I18n_String done, Action<Haus> change)
    {
        if (DataManager.Instance.Current_Haus is not { } haus)
            return;
        try
        {
            for (var i = 0; i < count; i++)
                change(haus);
            Statusbar.Instance.Log(done.Current, StatusType.Info);
        }
        catch (SqliteException)
        {
            // The log has the reason.
            MessageHandler.Instance.ShowRefusal(s_refused.Current);
        }

        MessageHandler.Instance.SetHausGeschosse(Sender.GUI, haus.Geschosse.Count);
    }
}
