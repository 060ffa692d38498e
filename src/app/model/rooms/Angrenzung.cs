using Pelvora.Storage;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

/// <summary>A wall, door or window of a drawn room, with something behind it.</summary>
public interface IAngrenzend
{
    Guid UUID { get; }

    Bauteil_Typ Typ { get; }

    Bauteil_Angrenztyp Angrenztyp { get; set; }

    Bauteil_Angrenzart Angrenzart { get; set; }

    double UWert { get; set; }
}

/// <summary>What can lie behind a component.</summary>
public static class Angrenzung
{
    /// <summary>By the kind of component. The first is the usual one.</summary>
    public static IReadOnlyList<Bauteil_Angrenzart> Of(Bauteil_Typ typ) => typ switch
    {
        Bauteil_Typ.Aussenwand => [Bauteil_Angrenzart.Aussenluft, Bauteil_Angrenzart.Erdreich],
        Bauteil_Typ.Dach or Bauteil_Typ.Dachfenster or Bauteil_Typ.Aussenfenster or Bauteil_Typ.Aussentuer => [Bauteil_Angrenzart.Aussenluft],
        Bauteil_Typ.Innenwand or Bauteil_Typ.Decke or Bauteil_Typ.Innenfenster or Bauteil_Typ.Innentuer =>
            [Bauteil_Angrenzart.beheizt, Bauteil_Angrenzart.unbeheizt],
        Bauteil_Typ.Fussboden =>
            [Bauteil_Angrenzart.Aussenluft, Bauteil_Angrenzart.Erdreich, Bauteil_Angrenzart.beheizt, Bauteil_Angrenzart.unbeheizt],
        _ => [],
    };

    /// <summary>Makes it an inner or outer component, with something behind it that fits. Throws when that is refused; nothing has then
    /// changed.</summary>
    public static void ChangeAngrenztyp<T>(this T bauteil, Bauteil_Angrenztyp typ)
        where T : Record, IAngrenzend
    {
        try
        {
            using var transaction = DbManager.Instance.OpenTransaction();
            bauteil.Angrenztyp = typ;
            bauteil.CorrectAngrenzart();
            transaction.Commit();
        }
        catch (SqliteException)
        {
            bauteil.TakeBack();
            throw;
        }
    }

    /// <summary>Another room now lies behind it, or none any more: it becomes an inner component, or an outer one. What else was chosen for it
    /// stays.</summary>
    internal static void FollowNachbar(this IAngrenzend bauteil, bool hatNachbar)
    {
        var typ = hatNachbar ? Bauteil_Angrenztyp.Innen : Bauteil_Angrenztyp.Aussen;
        if (bauteil.Angrenztyp == typ || !(bauteil.Angrenzart.IsRaum() || bauteil.Angrenzart == Of(bauteil.Typ)[0]))
            return;

        bauteil.Angrenztyp = typ;
        bauteil.Angrenzart = Of(bauteil.Typ)[0];
    }

    /// <summary>Another room lies behind it, heated or not.</summary>
    internal static bool IsRaum(this Bauteil_Angrenzart art) => art is Bauteil_Angrenzart.beheizt or Bauteil_Angrenzart.unbeheizt;

    /// <summary>What cannot lie behind it becomes the usual.</summary>
    public static void CorrectAngrenzart(this IAngrenzend bauteil) => bauteil.Angrenzart = Correct(bauteil.Typ, bauteil.Angrenzart);

    /// <summary>The same if it can lie behind such a component, otherwise the usual.</summary>
    public static Bauteil_Angrenzart Correct(Bauteil_Typ typ, Bauteil_Angrenzart art) =>
        Of(typ) is { Count: > 0 } arten && !arten.Contains(art) ? arten[0] : art;
}
