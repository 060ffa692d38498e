using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>Radiators and floor heatings never share a circuit: those of the last one of their kind have nowhere to go.</summary>
internal static class HeizkreisFrage
{
    public static readonly I18n_String Title = new("Heizkreis entfernen", "Delete heater circuit");

    private static readonly I18n_String s_question = new(
        "Die Heizungen dieses Heizkreises können keinem anderen Heizkreis zugeordnet werden. Wenn Sie diesen Heizkreis entfernen, " +
        "werden die zugehörigen Heizungen auch entfernt. Möchten Sie fortfahren?");

    /// <param name="delete">Is told whether the heating surfaces go too, which only happens when the user agrees.</param>
    public static void Ask(Heizkreis kreis, Action<bool> delete)
    {
        var isLast = kreis.Haus.Heizkreise.Values.Count(other => other.Fussbodenheizkreis == kreis.Fussbodenheizkreis) == 1;
        if (isLast && kreis.Heizungen.Count > 0)
            MessageManager.Ask(Title, s_question, () => delete(true));
        else
            delete(false);
    }
}
