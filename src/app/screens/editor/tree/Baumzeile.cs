using System.Buffers.Binary;
using Pelvora.Model;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>A row that the tree of a house should have, with those below it.</summary>
/// <param name="Record">None for a heading such as "Wände".</param>
internal sealed record Baumzeile(TervanaElementType Art, Guid UUID, Record? Record, IReadOnlyList<Baumzeile> Zeilen)
{
    /// <summary>The storeys that have rooms, from the top down, with their rooms.</summary>
    public static Baumzeile Etagen(Haus haus) => Of(TervanaElementType.Gebaeude, haus,
    [
        .. haus.Geschosse.Values.Where(geschoss => geschoss.Raeume.Count > 0).Reverse()
            .Select(geschoss => Of(TervanaElementType.Etage, geschoss,
                [.. geschoss.Raeume.Values.Select(raum => Of(raum, raum.Heizkoerper.Values))])),
    ]);

    /// <summary>The heat generator and the circuits, with their pumps, manifolds and rooms.</summary>
    public static Baumzeile Heizkreise(Haus haus) => Of(TervanaElementType.Gebaeude, haus,
    [
        Of(TervanaElementType.Waermeerzeuger, haus.Waermeerzeuger),
        .. haus.Waermeerzeuger.Anlagentyp == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang ? Pumpe(haus.Waermeerzeuger) : [],
        .. haus.Heizkreise.Values.Select(Of),
    ]);

    private static Baumzeile Of(Heizkreis kreis) => Of(TervanaElementType.Heizkreis, kreis,
    [
        .. Pumpe(kreis),
        .. kreis.Fussbodenheizkreis ? [Section(TervanaElementType.Verteiler, kreis, kreis.Verteiler)] : (Baumzeile[])[],
        .. kreis.Raeume.Select(raum => Of(raum, raum.Heizkoerper.Values.Where(heizung => heizung.Heizkreis_UUID == kreis.UUID))),
    ]);

    private static Baumzeile Of(Raum raum, IEnumerable<Heizung> heizungen) => Of(TervanaElementType.Raum, raum,
    [
        Section(TervanaElementType.Wand, raum, raum.RaumWaende.Values.OrderBy(wand => wand.SortNum)),
        .. new[]
        {
            Section(TervanaElementType.Fenster, raum, raum.Fenster.Values),
            Section(TervanaElementType.Heizflaeche, raum, heizungen),
            Section(TervanaElementType.Tuer, raum, raum.Tueren.Values),
        }.Where(section => section.Zeilen.Count > 0),
    ]);

    private static IEnumerable<Baumzeile> Pumpe(PumpenRecord besitzer) =>
        besitzer.Pumpe is { } pumpe ? [Of(TervanaElementType.Pumpe, pumpe)] : [];

    private static Baumzeile Of(TervanaElementType art, Record record, IReadOnlyList<Baumzeile>? zeilen = null) =>
        new(art, record.UUID, record, zeilen ?? []);

    private static Baumzeile Section(TervanaElementType art, Record parent, IEnumerable<Record> records) =>
        new(art, KeyOf(art, parent), null, [.. records.Select(record => Of(art, record))]);

    // Always the same, so that the heading stays unfolded when the tree follows a change.
    private static Guid KeyOf(TervanaElementType art, Record parent)
    {
        var bytes = parent.UUID.ToByteArray();
        BinaryPrimitives.WriteInt32LittleEndian(bytes, BinaryPrimitives.ReadInt32LittleEndian(bytes) ^ ((int)art + 1));
        return new Guid(bytes);
    }
}
