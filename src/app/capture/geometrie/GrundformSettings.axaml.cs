/*
 * Records the shape of the ground plan, its sides and the direction in which the house faces. The
 * constructor makes one row for each side from A to J, and SetGrundformPanel passes every new
 * shape on to all of them. Two conditions steer the layout: the way the screen is held decides
 * between the house seen from above and the sketch, and the width of the page decides between one
 * column and two. PlaceFields applies both and runs after a change of either.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>Shape and sides of the ground plan, the neighbours that they touch, and where the house faces.</summary>
public sealed partial class GrundformSettings : CapturePage
{
    private const double WidthOfTwoColumns = 640;

    private readonly List<SeitenZeile> m_seiten = [];
    /// <summary>
    /// Has a value from the start because Icon can be read before the first shape arrives.
    /// </summary>
    private HouseTypes m_grundform = HouseTypes.R_House;

    public GrundformSettings()
        : base(ProgrammKontext.GebaeudeForm, AppGlobal.GUIState3D.Geo_Base, Hub.setGebaeudeform_Bearbeitet, Hub.SetGebaeudeform_Bearbeitet)
    {
        InitializeComponent();
        HouseTypes[] forms = [HouseTypes.R_House, HouseTypes.T_House, HouseTypes.L_House, HouseTypes.U_House];
        GrundformPanel.Initialize([.. forms.Select(form => Picture(IconOf(form), form, GetDescription(form)))]);
        // Counts through the enum, so the values from A_Seite to J_Seite have to follow one
        // another without gaps.
        for (var seite = WandTypen.A_Seite; seite <= WandTypen.J_Seite; seite++)
            m_seiten.Add(new SeitenZeile(seite, Bindings));
        SeitenPanel.Children.AddRange(m_seiten);

        Bindings.Add(Hub.setHausForm, Hub.SetHausForm).In(GrundformPanel).Report(Chosen).Follow(SetGrundformPanel);
        // The binding works both ways: SetValue shows an orientation that arrives, and the
        // subscribed send passes on one that the user sets at the button.
        Bindings.Add(Hub.setHausAusrichtung, Hub.SetHausAusrichtung)
            .In(ButtonAusrichtung.SetValue, send => ButtonAusrichtung.OnAusrichtungChanged += send).Report(Turned);
    }

    public override string Icon => IconOf(m_grundform);

    /// <summary>What the status line says when the house was turned.</summary>
    public static I18n_String Turned(Ausrichtung ausrichtung)
    {
        // The compass binding in GeometrieViewController reports with this text as well, so a turn
        // reads the same from either place.
        var name = CompassRotation.GetAusrichtungText(ausrichtung);
        return new I18n_String("Ausrichtung geändert: " + name.de, "Orientation changed: " + name.en);
    }

    public override void ResetPage()
    {
        base.ResetPage();
        Skizze.Haus = Haus;
    }

    public override void Activate()
    {
        CameraAnimation.Instance.StartGeometrieCam();
        // Comes after the start view because it may replace it with the view from above. In the
        // other order the start view would have the last word.
        ChangeLayout();
        HouseManager.Shown?.Glow(2, HausTeilArt.Wand);
    }

    public override void Deactivate() => HouseManager.Shown?.ResetCamera();

    /// <summary>Beside the page the house is seen from above, and its sides carry their lengths. Elsewhere the sketch shows them.</summary>
    public override void ChangeLayout()
    {
        if (GUIController.IsLandscape)
            HouseManager.Shown?.CameraTopDown();
        else
            HouseManager.Shown?.ResetCamera();
        PlaceFields();
    }

    protected override void OnSizeChanged(SizeChangedEventArgs e)
    {
        base.OnSizeChanged(e);
        // The columns depend on the width alone, so a change of height needs no new arrangement.
        if (e.WidthChanged)
            PlaceFields();
    }

    private void PlaceFields()
    {
        // The counterpart of ChangeLayout: the sketch is left out only where the house itself is
        // shown from above.
        GrundrissPanel.IsVisible = !MainManager.Instance.ShowsHouse || !GUIController.IsLandscape;
        // At a width of 700 the sides take the second column from row 0 over three rows, and the
        // orientation moves up to row 1. At 500 all stand in one column, with the sides in row 1
        // and the orientation in row 2. Exactly 640 counts as wide.
        var isWide = Bounds.Width >= WidthOfTwoColumns;
        Felder.ColumnDefinitions = new ColumnDefinitions(isWide ? "*,*" : "*");
        Grid.SetColumn(SeitenPanel, isWide ? 1 : 0);
        Grid.SetRow(SeitenPanel, isWide ? 0 : 1);
        Grid.SetRowSpan(SeitenPanel, isWide ? 3 : 1);
        Grid.SetRow(AusrichtungPanel, isWide ? 1 : 2);
        TextAusrichtung.IsVisible = !isWide;
        AusrichtungPanel.Margin = new Thickness(0, isWide ? 10 : 0, 0, 0);
    }

    /// <summary>
    /// Falls back to the rectangle, whereas Chosen falls back to the U. A new shape needs an arm in
    /// both.
    /// </summary>
    private static string IconOf(HouseTypes form) => form switch
    {
        HouseTypes.T_House => "thaus",
        HouseTypes.L_House => "lhaus",
        HouseTypes.U_House => "uhaus",
        _ => "rhaus",
    };

    private static I18n_String Chosen(HouseTypes form) => form switch
    {
        HouseTypes.R_House => new("Rechteckige Gebäudeform ausgewählt", "Rectangular shape selected"),
        HouseTypes.T_House => new("T-förmiges Gebäude ausgewählt", "T-shape selected"),
        HouseTypes.L_House => new("L-förmiges Gebäude ausgewählt", "L-shape selected"),
        _ => new("U-förmiges Gebäude ausgewählt", "U-shape selected"),
    };

    private void SetGrundformPanel(HouseTypes form)
    {
        // Stored before ShowIcon is called, since Icon is worked out from this field.
        m_grundform = form;
        TextGrundform.Text = GetDescription(form);
        m_seiten.ForEach(seite => seite.Show(form));
        ShowIcon();
    }
}
