using static Pelvora.Core.EnumClasses;

namespace Pelvora.Model;

// Radiators and floor heatings never share a circuit.
public sealed partial class Heizung
{
    /// <summary>The circuits of its room to which it can belong.</summary>
    public IReadOnlyList<Heizkreis> GetHeizkreise() =>
        [.. Raum?.Heizkreise.Where(kreis => kreis.Fussbodenheizkreis == IsFussbodenheizung) ?? []];

    /// <summary>Whether this kind takes it into a circuit of its own, because others stay in the present one.</summary>
    public bool LeavesHeizkreis(Radiatortyp typ) => ChangesHeizkreis(typ) && Heizkreis!.Heizungen.Count > 1;

    /// <summary>Alone in its circuit it takes that along to the other side, otherwise it gets a new one. Without a circuit it stays on its
    /// side. Throws when that is refused; nothing has then changed.</summary>
    public void ChangeRadiatorTyp(Radiatortyp typ)
    {
        if (ChangesSide(typ) && Heizkreis is null)
            return;
        if (!ChangesHeizkreis(typ))
        {
            Anpassen(() => SetRadiatorTyp(typ));
            return;
        }

        var haus = Raum!.Haus!;
        haus.ChangeHeizung(() =>
        {
            var heizkreis = LeavesHeizkreis(typ) ? haus.AddHeizkreis() : Heizkreis!;
            heizkreis.Fussbodenheizkreis = typ == Radiatortyp.Fussbodenheizung;
            heizkreis.AddRaum(Raum);
            if (heizkreis.Fussbodenheizkreis)
                heizkreis.CreateVerteiler();
            else
                heizkreis.RemoveAllVerteiler();
            Anpassen(() =>
            {
                SetRadiatorTyp(typ);
                Bezeichnung = GetName(typ, 1);
                Join(heizkreis);
            });
        });
    }

    private bool ChangesSide(Radiatortyp typ) => typ == Radiatortyp.Fussbodenheizung != IsFussbodenheizung;

    private bool ChangesHeizkreis(Radiatortyp typ) => ChangesSide(typ) && Heizkreis?.Fussbodenheizkreis == IsFussbodenheizung;

    // Nobody knows yet what a special design gives.
    private void SetRadiatorTyp(Radiatortyp typ)
    {
        if (typ == Radiatortyp.Sonderbauform && typ != RadiatorTyp)
            Leistung = 0;
        RadiatorTyp = typ;
    }
}
