using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Editor;

/// <summary>The lengths of a room's walls, typed one after the other.</summary>
internal sealed class WandmassEingabe(RoomManager manager)
{
    private const int MaxDigits = 3;

    public void ShowEingabePanel(RaumWand wand)
    {
        NumberPad.WandmassFirstInput = true;
        manager.Wandmass = wand;
        var eingabe = new Zahleneingabe { Wand = wand.SortNum };
        eingabe.OnShown += height => manager.Verdeckt = height;
        eingabe.OnCanceled += Close;
        eingabe.OnValueChanged += value => Take(wand, value, null);
        eingabe.OnWallChanged += (step, value) => Take(wand, value, FindNachbar(wand, step));
        eingabe.ShowEingabePanel((double)wand.LichteLaenge, Zahleneingabe.InputType.Float, MaxDigits);
    }

    /// <summary>The wall before or after it on the way round the room.</summary>
    private static Guid? FindNachbar(RaumWand wand, int step)
    {
        var waende = wand.ParentRaum.RaumWaende.Values.OrderBy(other => other.SortNum).ToList();
        return waende[(waende.IndexOf(wand) + step + waende.Count) % waende.Count].UUID;
    }

    /// <param name="next">The wall that follows, once a direction was chosen for this one.</param>
    private void Take(RaumWand wand, double value, Guid? next)
    {
        if (value <= 0)
        {
            ShowEingabePanel(wand);
            Hinweise.ShowBox("Ungültige Eingabe", "Die Wand muss länger als 0 cm sein!");
            return;
        }

        manager.InputValueChanged(wand, (decimal)value, () =>
        {
            if (next is { } uuid && manager.FindWand(uuid) is { } following)
                ShowEingabePanel(following);
            else
                Close();
        });
    }

    private void Close() => (manager.Wandmass, manager.Verdeckt) = (null, 0);
}
