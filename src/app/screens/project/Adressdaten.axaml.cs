/*
 * Lays out the fields of one address and links them to the ProjektdatenViewModel in DataContext.
 * The layout is chosen anew at each measuring from three text tables. The salutation is carried by
 * hand in both directions: the picker writes to the view model, and the view model's change event
 * calls ShowAnrede. The buttons pass the current values to AdressLinks.
 */
using Avalonia;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The fields of one address, in as many columns as there is room for.</summary>
internal sealed partial class Adressdaten : UserControl
{
    /// <summary>
    /// With the default MostColumns, a width of 419 gives one column, 500 gives two and 724, as in
    /// the pop-up, gives three.
    /// </summary>
    private const double WidthOfTwoColumns = 420;
    private const double WidthOfThreeColumns = 620;

    /// <summary>
    /// All three tables name the same 18 fields, so a field that is added or renamed has to be
    /// changed in each.
    /// </summary>
    private const string OneColumn = """
        Anrede
        Titel
        Vorname
        Nachname
        NZusatz1
        NZusatz2
        Strasse
        Hausnr
        PLZ
        Ort
        Ortsteil
        Land
        Telefon
        Telefon2
        Mobil
        Fax
        EMail
        Homepage
        """;

    private const string TwoColumns = """
        Anrede    Titel
        Vorname   Nachname
        NZusatz1  NZusatz2
        Strasse   Hausnr
        PLZ       Ort
        Ortsteil  Land
        Telefon   Telefon2
        Mobil     Fax
        EMail     EMail
        Homepage  Homepage
        """;

    private const string ThreeColumns = """
        Anrede   Titel     NZusatz1
        Vorname  Nachname  NZusatz2
        Strasse  Strasse   Hausnr
        PLZ      Ort       Ortsteil
        Telefon  Telefon2  Mobil
        Fax      EMail     EMail
        Land     Homepage  Homepage
        """;

    /// <summary>
    /// The first word is the value that goes to the view model; the I18n_String is only its shown
    /// text. The value therefore stays the same in both languages.
    /// </summary>
    private static readonly FieldProperty[] s_anreden =
    [
        new("Herr", new I18n_String("Herr", "Mr")),
        new("Frau", new I18n_String("Frau", "Mrs")),
        new("Firma", new I18n_String("Firma", "Company")),
        new("Eheleute", new I18n_String("Eheleute", "Mr & Mrs")),
    ];

    private ProjektdatenViewModel? m_viewModel;

    public Adressdaten()
    {
        InitializeComponent();
        Anrede.SetList(s_anreden);
        // Subscribed once for the life of the control: the handler looks up m_viewModel when it
        // runs, so it writes to the current one, or nowhere without one.
        Anrede.OnPropertyChanged += anrede => m_viewModel?.Anrede.Value = anrede.value.ToString();

        OnClick(ButtonMail, new I18n_String("E-Mail schreiben", "Write an e-mail"), daten => AdressLinks.OpenMail(daten.EMail.Value));
        OnClick(ButtonHomepage, new I18n_String("Homepage öffnen", "Open the web page"), daten => AdressLinks.OpenHomepage(daten.Homepage.Value));
        OnClick(ButtonTelefon, new I18n_String("Telefon anrufen", "Call the phone"), daten => AdressLinks.OpenPhone(daten.Telefon.Value));
        OnClick(ButtonTelefon2, new I18n_String("Telefon 2 anrufen", "Call phone 2"), daten => AdressLinks.OpenPhone(daten.Telefon2.Value));
        OnClick(ButtonMobil, new I18n_String("Mobil anrufen", "Call the mobile phone"), daten => AdressLinks.OpenPhone(daten.Mobil.Value));
    }

    /// <summary>No more than these, however wide it is.</summary>
    public int MostColumns { get; set; } = 3;

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        // Must come before m_viewModel is replaced; otherwise the former view model would go on
        // calling this control and keep it alive.
        m_viewModel?.Anrede.OnValueChanged -= ShowAnrede;
        m_viewModel = DataContext as ProjektdatenViewModel;
        m_viewModel?.Anrede.OnValueChanged += ShowAnrede;
        // The event reports only later changes, so the present value is shown here. Without a view
        // model the picker gets an empty text.
        ShowAnrede(m_viewModel?.Anrede.Value);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        // Set before the base measures, so that the size it returns belongs to the chosen layout.
        Felder.Areas = MostColumns >= 3 && availableSize.Width >= WidthOfThreeColumns ? ThreeColumns
            : availableSize.Width >= WidthOfTwoColumns ? TwoColumns
            : OneColumn;
        return base.MeasureOverride(availableSize);
    }

    /// <summary>
    /// The parameter is there to fit the event; the value is read from the view model, with null
    /// shown as an empty text.
    /// </summary>
    private void ShowAnrede(string? anrede) => Anrede.SetValue(m_viewModel?.Anrede.Value ?? "");

    private void OnClick(Button button, I18n_String name, Action<ProjektdatenViewModel> open)
    {
        SpokenName.Set(button, name);
        button.Click += (_, _) =>
        {
            // Checked at the click and not at the setup, because the constructor runs before there
            // is a view model.
            if (m_viewModel is not null)
                open(m_viewModel);
        };
    }
}
