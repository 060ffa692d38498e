/*
 * Shows the current house in seven blocks and arranges them to fit the width. ResetContent takes
 * the records from DataManager.Instance and hands each block its pairs of label and text; nothing
 * here watches the records, so it has to be called again after they change. The Describe methods
 * decide which rows apply, while SummaryTexts turns numbers and flags into text. Layout runs apart
 * from this: OnSizeChanged compares the width with a limit and PlaceBlocks moves the blocks. The
 * two paths share only the blocks, so the sheet may be filled before or after it is first sized.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using static Pelvora.Capture.SummaryTexts;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Everything captured of the open house at a glance, in three columns or below each other. What does not apply is left out.</summary>
public sealed partial class SummarySheet : Grid
{
    /// <summary>
    /// The limit itself counts as wide. The two fixed columns take 236 + 204 = 440 of it, which
    /// leaves about 330 for the third, before any spacing.
    /// </summary>
    private const double WidthOfThreeColumns = 770;
    /// <summary>
    /// Entries after the sixth, in the order of the list, are not shown.
    /// </summary>
    private const int MostVerbraeuche = 6;

    /// <summary>
    /// The order is that of the narrow layout, where the index of a block is its row. A block added
    /// here also needs another "Auto" row in PlaceBlocks and a place in the wide layout.
    /// </summary>
    private readonly SummaryBlock[] m_blocks;
    /// <summary>
    /// Null until the first size arrives. Null differs from both true and false, so the first
    /// OnSizeChanged places the blocks whatever the width.
    /// </summary>
    private bool? m_isWide;

    public SummarySheet()
    {
        InitializeComponent();
        // Must follow InitializeComponent, which sets the panel fields; before it they would be
        // null.
        m_blocks = [PanelGebaeude, PanelAbmessungen, PanelKeller, PanelDach, PanelHeizung, PanelWarmwasser, PanelVerbraeuche];
    }

    /// <summary>Reads the records anew.</summary>
    public void ResetContent()
    {
        // All four records are needed. If one is missing, the blocks keep what they showed before.
        if (DataManager.Instance is not { Current_Projekt: { } projekt, Current_Haus: { } haus, Current_Bauteile: { } bauteile, Current_Anlagentechnik: { } anlage })
            return;

        PanelGebaeude.Show(
        [
            (new("Baujahr", "Year built"), $"{bauteile.Baujahr}"),
            (new("Typ", "Type"), GetDescription(haus.HausNutzung)),
            (new("Lage", "Situation"), GetDescription(haus.HausLage)),
            (new("Vollgeschosse", "Full storeys"), $"{haus.Geschosse.Count}"),
            (new("Fachwerk", "Half-timbered"), YesNo(haus.Fachwerk)),
            (new("Grundriss", "Ground plan"), GetDescription(projekt.Haustyp)),
            (new("Seite A nach", "Side A faces"), GetDescription(haus.HausAusrichtung)),
        ]);
        // For an outline drawn by hand SidesOf gives nothing, and only the room height is left.
        PanelAbmessungen.Show(
        [
            .. SidesOf(projekt).Select(seite => (NameOf(seite), Number(haus.GetWandlaenge(seite), " m"))),
            (new("Raumhöhe", "Room height"), Number(haus.KorpusLichteRaumHoehe, " m")),
        ]);
        PanelKeller.Show(DescribeKeller(haus));
        PanelDach.Show(DescribeDach(haus));
        PanelHeizung.Show(DescribeHeizung(anlage));
        PanelWarmwasser.Show(DescribeWarmwasser(anlage));
        PanelVerbraeuche.Show(anlage.Verbraeuche.Take(MostVerbraeuche)
            .Select(verbrauch => (new I18n_String($"{verbrauch.Periode}   {GetDescription(verbrauch.Brennstoff)}"), verbrauch.Menge)));
        // Set on every call, so that a block hidden for a house without entries comes back for the
        // next one.
        PanelVerbraeuche.IsVisible = anlage.Verbraeuche.Count > 0;
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        var isWide = e.NewSize.Width >= WidthOfThreeColumns;
        // Replaces the grid definitions only when the limit is crossed: going from 800 to 900
        // changes nothing, from 800 to 700 stacks the blocks.
        if (isWide != m_isWide)
            PlaceBlocks(isWide);
        m_isWide = isWide;
    }

    /// <summary>
    /// Takes the first letter of the enum name, so a member whose name begins with A reads "Seite
    /// A". Renaming members changes the labels.
    /// </summary>
    private static I18n_String NameOf(WandTypen seite) => new($"Seite {seite.ToString()[0]}", $"Side {seite.ToString()[0]}");

    private static IEnumerable<(I18n_String, string)> DescribeKeller(Haus haus)
    {
        yield return (new("Unterkellert", "Cellar"), YesNo(haus.KellerAktiv));
        if (!haus.KellerAktiv)
            yield break;
        yield return (new("Beheizt", "Heated"), YesNo(haus.KellerBeheizt));
        yield return (new("Lichte Höhe", "Clear height"), Number(haus.KellerLichteRaumHoehe, " m"));
        yield return (new("Im Erdreich", "Below ground"), Number(haus.KellerImErdreich, " %"));
    }

    /// <summary>
    /// The form decides the rows. A Flachdach has its form only; a Walmdach adds Beheizt, Drempel,
    /// Giebel and Neigung; a Krueppelwalmdach has H1, H2 and S1 instead of Giebel and Neigung.
    /// </summary>
    private static IEnumerable<(I18n_String, string)> DescribeDach(Haus haus)
    {
        yield return (new("Form", "Form"), GetDescription(haus.DachForm));
        if (haus.DachForm == Dachtypen.Flachdach)
            yield break;
        yield return (new("Beheizt", "Heated"), HeatedPart(haus.Dach));
        if (haus.DachForm == Dachtypen.Krueppelwalmdach)
        {
            yield return (new("H1"), Number(haus.DachH1, " m"));
            yield return (new("H2"), Number(haus.DachH2, " m"));
            yield return (new("S1"), Number(haus.DachS1, " m"));
        }

        yield return (new("Drempel", "Knee wall"), Number(haus.DachDrempelHoehe, " m"));
        if (haus.DachForm == Dachtypen.Walmdach)
            yield return (new("Giebel", "Gable"), Number(haus.DachGiebel, " m"));
        if (haus.DachForm != Dachtypen.Krueppelwalmdach)
            yield return (new("Neigung", "Pitch"), Number(haus.Dachneigung, "°"));
    }

    private static IEnumerable<(I18n_String, string)> DescribeHeizung(Anlagentechnik anlage)
    {
        // Every value but Dezentral counts as central. Central systems get nine rows, the others
        // five, without temperature control, output, design and pipe insulation.
        var isZentral = anlage.WaermeUebergabe != eWaermeUebergabe.Dezentral;
        yield return (new("Wärmeübergabe", "Heat transfer"), GetDescription(anlage.WaermeUebergabe));
        yield return (new("Wärmeerzeuger", "Heat generator"), GetDescription(anlage.WaermeErzeuger));
        if (isZentral)
            yield return (new("Temperaturregelung", "Temperature control"), GetDescription(anlage.TemperaturAuslegung));
        yield return (new("Brennstoff", "Fuel"), GetDescription(anlage.Brennstoff));
        yield return (new("Baujahr", "Year built"), $"{anlage.WaermeErzeuger_Alter.Year}");
        if (isZentral)
        {
            yield return (new("Leistung", "Output"), Number(anlage.Leistung_Ist, " kW"));
            yield return (new("Auslegung", "Design"), GetDescription(anlage.Auslegung));
            yield return (new("Rohrdämmung", "Pipe insulation"), GetDescription(anlage.DaemmQualitaet));
        }

        yield return (new("Im beheizten Bereich", "In the heated area"), YesNo(anlage.BeheizterBereich));
    }

    private static IEnumerable<(I18n_String, string)> DescribeWarmwasser(Anlagentechnik anlage)
    {
        yield return (new("Bereitung", "Supply"), GetDescription(anlage.WaermeErzeugerWasser));
        // Without a tank the kind of supply is the only row; solar is asked only for kinds that
        // have a tank.
        if (!HeizungSelection.HasTank(anlage.WaermeErzeugerWasser))
            yield break;
        yield return (new("Speicher", "Tank"), Number(anlage.Warmwasser_TankVolumen, " l"));
        yield return (new("Zirkulation", "Circulation"), YesNo(anlage.Warmwassererzeugung_mit_Zirkulation));
        if (HeizungSelection.HasSolar(anlage.WaermeErzeugerWasser))
            yield return (new("Solaranlage", "Solar system"), YesNo(anlage.Warmwassererzeugung_ueber_Solar));
    }

    private void PlaceBlocks(bool isWide)
    {
        ColumnDefinitions = new ColumnDefinitions(isWide ? "236,204,*" : "*");
        RowDefinitions = new RowDefinitions(isWide ? "Auto,Auto,Auto" : "Auto,Auto,Auto,Auto,Auto,Auto,Auto");
        // Stacks all blocks first, also for the wide layout, which then moves six of them.
        // PanelGebaeude keeps column 0, row 0 in both.
        foreach (var (index, block) in m_blocks.Index())
            Place(block, 0, index);
        if (!isWide)
            return;
        Place(PanelAbmessungen, 1, 0);
        Place(PanelKeller, 0, 1);
        Place(PanelDach, 1, 1);
        // Spans rows 0 and 1 beside the four small blocks; row 2 is then shared by
        // PanelVerbraeuche, over two columns, and PanelWarmwasser.
        Place(PanelHeizung, 2, 0, rows: 2);
        Place(PanelVerbraeuche, 0, 2, columns: 2);
        Place(PanelWarmwasser, 2, 2);
    }

    /// <summary>
    /// Writes the spans even when they are 1. Otherwise PanelHeizung and PanelVerbraeuche would
    /// keep their wide spans after a return to one column.
    /// </summary>
    private static void Place(SummaryBlock block, int column, int row, int columns = 1, int rows = 1)
    {
        SetColumn(block, column);
        SetRow(block, row);
        SetColumnSpan(block, columns);
        SetRowSpan(block, rows);
    }
}
