/*
 * Edits the house and its heat generator through two sets of bindings. The constructor ties the
 * controls to them once, before any record exists; Initialize then shows a house and its generator
 * in them, and Dispose empties them again. The type of the system also decides whether the pump
 * block is visible.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The building: its class, its heat generator and the type of its heating system.</summary>
public sealed partial class UC_GebaeudeAssistent : ScrollViewer, IDisposable
{
    private const double Narrow = 480;

    private static readonly I18n_String s_pumpenDerKreise = new(
        "Wenn Sie diesen Anlagentyp wählen, werden alle bestehenden Pumpen aus den Heizkreisen entfernt. Wollen Sie fortfahren?");

    private static readonly I18n_String s_pumpeDesErzeugers = new(
        "Wenn Sie diesen Anlagentyp wählen, werden alle bestehende Pumpen aus dem Wärmeerzeuger entfernt. Wollen Sie fortfahren?");

    private readonly RecordBindings<Haus> m_haus = new();
    private readonly RecordBindings<Waermeerzeuger> m_erzeuger = new();

    public UC_GebaeudeAssistent()
    {
        InitializeComponent();
        // Sets the style class below 480 and clears it from 480 on, so the layout follows each
        // resize: 479 is narrow, 480 is not.
        SizeChanged += (_, e) => Classes.Set("narrow", e.NewSize.Width < Narrow);
        m_haus.BindTypologie(Typologie, Gebaeudetyp, Baualter, Baujahr);
        m_erzeuger.AddQuelle().In(Heizkessel, Waermequelle.Heizkessel).In(NahFern, Waermequelle.Nah_Fernwaerme).Follow(ShowQuelle);
        m_erzeuger.BindKessel(Hersteller, Typ, KesselBaujahr);
        m_erzeuger.BindTemperaturen(MaxKessel, MaxVorlauf, MaxRuecklauf, Mindestvorlauf, MinVorlauf);
        m_erzeuger.Add(erzeuger => erzeuger.MindestvorlaufGefordert).Follow(isOn => Felder.Show(MinVorlauf, isOn));
        // Picks the warning by the type being chosen: regulators per branch cost the circuits
        // their pumps, the other types cost the generator its pump.
        var anlagentyp = m_erzeuger.AddAnlagentyp(jeHeizkreis: false,
            typ => typ == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang ? s_pumpenDerKreise : s_pumpeDesErzeugers);
        // Each row ties a radio button, its sketch and the type both stand for; a new type needs a
        // full row here.
        foreach (var (option, schema, typ) in ((RadioButton, AnlagenSkizze, Gebaeude_Anlagentyp)[])
            [(EinHeizkreis, EinHeizkreisSchema, Gebaeude_Anlagentyp.ein_Heizkreis),
            (MehrereStraenge, MehrereStraengeSchema, Gebaeude_Anlagentyp.druckloser_Verteiler_mehrere_Straenge),
            (Differenzdruckregler, DifferenzdruckreglerSchema, Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang)])
        {
            schema.Show(typ);
            anlagentyp.In(option, typ);
        }

        // The counterpart of the warnings above: the generator's pump is offered only with
        // regulators per branch.
        anlagentyp.Follow(typ => Pumpe.IsVisible = typ == Gebaeude_Anlagentyp.Differenzdruckregler_pro_Strang);
        Pumpe.Bind(m_erzeuger);
    }

    protected override Type StyleKeyOverride => typeof(ScrollViewer);

    public void Initialize(Haus haus)
    {
        m_haus.Show(haus);
        m_erzeuger.Show(haus.Waermeerzeuger);
    }

    /// <summary>Lets go of the house.</summary>
    public void Dispose()
    {
        m_haus.Show(null);
        m_erzeuger.Show(null);
    }

    /// <summary>
    /// The two groups exclude each other: a boiler shows maker, type, year and boiler maximum,
    /// another source shows the maximum flow and return temperatures instead.
    /// </summary>
    private void ShowQuelle(Waermequelle quelle)
    {
        var isKessel = quelle == Waermequelle.Heizkessel;
        Felder.Show(isKessel, Hersteller, Typ, KesselBaujahr, MaxKessel);
        Felder.Show(!isKessel, MaxVorlauf, MaxRuecklauf);
    }
}
