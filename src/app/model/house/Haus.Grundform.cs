using Pelvora.Core;
using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// Another ground plan under the same house.
public sealed partial class Haus
{
    /// <summary>Side lengths begin anew, and the walls with their windows; neighbours stand at the sides that the new plan gives them.
    /// All else stays, with its rows. False when it could not be stored: nothing has then changed, and the status line says so.</summary>
    public bool SetHouse(HouseTypes form)
    {
        if (form == Haustyp)
            return true;

        var (left, right) = (HasNachbar(NebengebaeudeTyp.Left), HasNachbar(NebengebaeudeTyp.Right));
        var fassade = Array.Empty<Wand>();
        var dachWaende = new Dictionary<Dach, Wand[]>();
        try
        {
            Change(() =>
            {
                m_projekt.Haustyp = form;
                ClearBeruehrt();
                for (var seite = WandTypen.A_Seite; seite <= WandTypen.J_Seite; seite++)
                    Reset(seite);
                SetNachbarn(left, right);
                foreach (var wand in Erdgeschoss.GeschossWaende.Concat(m_daecher.SelectMany(dach => dach.DachWaende)))
                    DbManager.Instance.DeleteWithChildren("Wand", wand.UUID);
                fassade = CreateFassade();
                foreach (var dach in m_daecher)
                    dachWaende[dach] = CreateDachWaende(dach);
            });
        }
        catch (SqliteException)
        {
            MessageHandler.Instance.ShowRefusal(
                new I18n_String("Die Gebäudeform konnte nicht geändert werden!", "The building shape could not be changed!").Current);
            return false;
        }

        Erdgeschoss.Show(fassade);
        foreach (var (dach, waende) in dachWaende)
            dach.Show(waende);
        CheckFensterStatus();
        RaiseChanged(nameof(Haustyp));
        return true;
    }

    private void Reset(WandTypen seite)
    {
        Store(seite, Grundform.Laengen(Haustyp).ElementAtOrDefault(seite - WandTypen.A_Seite));
        if (IsFassade(seite))
            SetBeruehrungsflaeche(seite, 0);
    }

    private Wand[] CreateFassade()
    {
        WandTypen[] typen = [.. Grundform.Seiten(Haustyp), WandTypen.Bodenplatte, WandTypen.Geschossdecke];
        return [.. typen.Select(typ => new Wand(Erdgeschoss.UUID, typ, IsFassade(typ) ? GetWandlaenge(typ) : 1))];
    }

    /// <summary>A flat roof has none.</summary>
    private Wand[] CreateDachWaende(Dach dach) =>
        dach.Dachtyp == Dachtypen.Flachdach ? [] : [.. Grundform.Seiten(Haustyp).Select(seite => new Wand(dach.UUID, seite, 1))];
}
