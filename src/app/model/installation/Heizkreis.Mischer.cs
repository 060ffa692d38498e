using Pelvora.Catalogues;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// The mixer of a circuit is one of the catalogue.
public sealed partial class Heizkreis
{
    /// <summary>The one whose values are stored. The last of the catalogue stands for all with a flow coefficient of their own.</summary>
    public TervanaDaten.Mischer_Data Mischer
    {
        get
        {
            var mischer = TervanaDaten.MISCHER_DATEN;
            return mischer.FirstOrDefault(IsStored, Mischer_Typ == Tervana_MischerTyp.Benutzerdefiniert ? mischer[^1] : mischer[0]);
        }
        set => SetTogether(() => (Mischer_Typ, Mischer_Nennweite, Mischer_Kvs) = (value.Typ, value.Nennweite, value.Kvs));
    }

    /// <summary>What is not in the catalogue counts as not recorded.</summary>
    public void CorrectMischer()
    {
        if (Mischer is { Typ: not Tervana_MischerTyp.Benutzerdefiniert } mischer && !IsStored(mischer))
            Mischer = mischer;
    }

    private bool IsStored(TervanaDaten.Mischer_Data mischer) =>
        (mischer.Typ, mischer.Nennweite, mischer.Kvs) == (Mischer_Typ, Mischer_Nennweite, Mischer_Kvs);
}
