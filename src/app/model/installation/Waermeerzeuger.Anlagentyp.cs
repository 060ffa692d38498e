using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// The type of the heating system decides who has the pumps.
public sealed partial class Waermeerzeuger
{
    /// <summary>Whether pumps come and go with this type.</summary>
    public bool MovesPumpen(Gebaeude_Anlagentyp typ) =>
        typ != Anlagentyp && Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang is var regler && (typ == regler || Anlagentyp == regler);

    /// <summary>With a regulator in every branch the generator has the only pump. Throws when that is refused; nothing has then changed.</summary>
    /// <param name="jeHeizkreis">Without such regulators any more, every circuit gets a pump of its own.</param>
    public void ChangeAnlagentyp(Gebaeude_Anlagentyp typ, bool jeHeizkreis) => m_haus.ChangeHeizung(() =>
    {
        var movesPumpen = MovesPumpen(typ);
        Anlagentyp = typ;
        if (!movesPumpen)
            return;

        var hatRegler = typ == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang;
        Pumpe_Vorhanden = hatRegler;
        foreach (var kreis in m_haus.Heizkreise.Values)
            kreis.Pumpe_Vorhanden = !hatRegler && (jeHeizkreis || kreis.Pumpe_Vorhanden);
    });
}
