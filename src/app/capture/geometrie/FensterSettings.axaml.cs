/*
 * Shows the window areas of one house side at a time against its wall area, and lets the user step
 * from side to side. StepWall and LookAtWall choose the side in m_currentWall; LookAtCurrentWall
 * then brings the 3D house, the sketch and the rows into line with it. The rows store their
 * changes themselves and only raise OnFlaecheChanged, after which the page adds up the areas again
 * and has the house check its window status. A side can be chosen while the page is closed,
 * because Activate shows whatever side is remembered.
 */
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Scene;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Capture;

/// <summary>The windows of the house, side by side, by their glazing.</summary>
public sealed partial class FensterSettings : CapturePage
{
    private static readonly I18n_String s_anbauTitle = new("Nebengebäudesituation", "Neighbouring building");
    private static readonly I18n_String s_anbau =
        new("An diese Wandfläche grenzt ein Anbau.", "A neighbouring building touches this wall.");

    private readonly IReadOnlyList<FensterSettingsRow> m_rows =
    [
        new(FensterTyp.Einfach_Verglast, "fenster_einfach", new("Einfachverglast", "Single glazing")),
        new(FensterTyp.Doppelt_Verglast, "fenster_doppel", new("Doppelverglast", "Double glazing")),
        new(FensterTyp.Waermeschutz_Verglast, "fenster_ws", new("Wärmeschutz", "Heat protection")),
    ];

    // Whose neighbour the user has been told of since the house was opened.
    private readonly HashSet<WandTypen> m_reported = [];
    private WandTypen m_currentWall = WandTypen.A_Seite;

    public FensterSettings()
        : base(ProgrammKontext.Fenster, AppGlobal.GUIState3D.Geo_Windows, Hub.setFenster_Bearbeitet, Hub.SetFenster_Bearbeitet)
    {
        InitializeComponent();
        TextAnbau.i18n_text = s_anbau;
        SpokenName.Set(ButtonPrevious, new I18n_String("Vorherige Hausseite", "Previous side of the house"));
        SpokenName.Set(ButtonNext, new I18n_String("Nächste Hausseite", "Next side of the house"));
        ButtonPrevious.Click += (_, _) => StepWall(-1);
        ButtonNext.Click += (_, _) => StepWall(1);
        foreach (var row in m_rows)
        {
            Rows.Children.Add(row);
            row.OnFlaecheChanged += FlaecheChanged;
        }

        // The side shown before may not exist in another ground plan: an L has a side F, a
        // rectangle has none. Side A is part of every plan.
        Bindings.Add(Hub.setHausForm, Hub.SetHausForm).Follow(_ => m_currentWall = WandTypen.A_Seite);
    }

    public static I18n_String NameOf(WandTypen seite) => new($"Seite {seite.ToString()[0]}", $"Side {seite.ToString()[0]}");

    public override void ResetPage()
    {
        base.ResetPage();
        Skizze.Haus = Haus;
        m_reported.Clear();
        m_currentWall = WandTypen.A_Seite;
    }

    public override void Activate()
    {
        HouseManager.Shown?.ShowNebenGebaeude(false);
        LookAtCurrentWall();
    }

    /// <summary>
    /// Takes back what Activate and LookAtCurrentWall have set: the warning, the selected windows,
    /// the hidden neighbours and the camera.
    /// </summary>
    public override void Deactivate()
    {
        Statusbar.Instance.Withdraw(s_anbau.Current);
        HouseManager.Shown?.DeselectFenster();
        HouseManager.Shown?.ShowNebenGebaeude(true);
        CameraAnimation.Instance.Reset2StartUpView();
    }

    /// <summary>The house knows how far its windows are recorded.</summary>
    public override void Complete() => Haus?.CheckFensterStatus();

    /// <summary>Chooses the side that the page shows, now or when it opens.</summary>
    public void LookAtWall(WandTypen seite, bool isOpen)
    {
        m_currentWall = seite;
        if (isOpen)
            LookAtCurrentWall();
    }

    private void StepWall(int step)
    {
        if (Haus is not { } haus)
            return;
        var seiten = Grundform.Seiten(haus.Haustyp).ToList();
        // Adding the count before the modulo keeps the index from turning negative. With four
        // sides, a step of -1 from index 0 gives (0 - 1 + 4) % 4 = 3, the last side; a step of 1
        // from index 3 gives 8 % 4 = 0.
        m_currentWall = seiten[(seiten.IndexOf(m_currentWall) + step + seiten.Count) % seiten.Count];
        LookAtCurrentWall();
    }

    private void LookAtCurrentWall()
    {
        if (Haus is not { } haus || haus.GetWallByType(m_currentWall) is not { } wand)
            return;
        HouseManager.Shown?.LookAtFenster(m_currentWall);
        TextSeite.i18n_text = NameOf(m_currentWall);
        Skizze.Seite = m_currentWall;
        foreach (var row in m_rows)
            row.Show(haus, wand);
        ShowFlaechen(haus);

        // The panel shows on each visit to a side with a neighbour. The warning and the message
        // box come once per side, as Add returns false for a side already in the set.
        PanelAnbau.IsVisible = haus.HasNachbar(m_currentWall);
        if (!PanelAnbau.IsVisible)
        {
            Statusbar.Instance.Withdraw(s_anbau.Current);
        }
        else if (m_reported.Add(m_currentWall))
        {
            Statusbar.Instance.Log(s_anbau.Current, StatusType.Warning);
            MessageManager.ShowMessageBox(s_anbauTitle, s_anbau, MessageBox.Type.OK);
        }
    }

    private void FlaecheChanged()
    {
        if (Haus is not { } haus)
            return;
        ShowFlaechen(haus);
        haus.CheckFensterStatus();
    }

    private void ShowFlaechen(Haus haus)
    {
        // A wall that touches a neighbour counts as 0 m², so any window recorded there is too
        // large.
        var wall = haus.HasNachbar(m_currentWall) ? 0 : haus.GetWandlaenge(m_currentWall) * haus.Fassadenhoehe;
        var windows = m_rows.Sum(row => row.Flaeche);
        // Rounded to the two decimals that the texts show: an excess of 0.004 m² passes, one of
        // 0.01 m² raises the sign.
        var isTooLarge = Math.Round(windows - wall, 2) > 0;
        TextWandflaeche.Text = FensterSettingsRow.Quadratmeter(wall);
        TextGesamt.Text = FensterSettingsRow.Quadratmeter(windows);
        SignTooLarge.IsVisible = isTooLarge;
        TextGesamt.Classes.Set("tooLarge", isTooLarge);
        AnteilFenster.Classes.Set("tooLarge", isTooLarge);

        // Windows of 5 m² on a wall of 20 m² give 0.25 and thus columns of 0.25 and 0.75. The cap
        // at 1 keeps the second column from going negative; a wall of 0 has no quotient, so the
        // bar is either full or empty.
        var share = wall > 0 ? Math.Min(1, windows / wall) : isTooLarge ? 1 : 0;
        Anteil.ColumnDefinitions = [new(share, GridUnitType.Star), new(1 - share, GridUnitType.Star)];
    }
}
