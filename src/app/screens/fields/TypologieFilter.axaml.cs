/*
 * Offers region, type of building and age class in turn, where the first two decide which classes
 * the third lists. ShowKlassen reloads the classes when the table changes and preselects the one
 * for the remembered year; ShowKlasse writes out the details of the selection. Open wraps this in
 * a popup and passes the selected class to the caller on OK.
 */
using Avalonia.Controls;
using Pelvora.Catalogues;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>Chooses a class of the building typology: the region, the type of building, then its age.</summary>
public sealed partial class TypologieFilter : UserControl
{
    private static readonly I18n_String s_title = new("Typologieauswahl", "Typology selection");

    private IReadOnlyList<TervanaDaten.Typologie_Data>? m_tabelle;
    /// <summary>
    /// The year by which a class is looked up after a change of region or type. It belongs to the
    /// dialog and is not written to the house.
    /// </summary>
    private int m_baujahr;

    /// <param name="klasse">The present class. For a house without one that of its year is offered.</param>
    public TypologieFilter(TervanaDaten.Typologie_Data klasse, int baujahr)
    {
        m_baujahr = baujahr;
        InitializeComponent();
        Region.SetList(TypologieFields.Regionen);
        Typ.SetList(TypologieFields.Gebaeudetypen);
        Region.SetValue(klasse.Typologie);
        Typ.SetValue(klasse.Gebaeudetyp);
        // Fills the ages and selects the class of the year; only then can the present class, if
        // there is one, replace that selection.
        ShowKlassen();
        if (klasse.Kategorie is not null)
            Baualter.SetValue(klasse);
        ShowKlasse();

        // The handlers are attached once the starting values stand, so setting those cannot move
        // the year.
        Region.OnPropertyChanged += _ => ShowKlassen();
        Typ.OnPropertyChanged += _ => ShowKlassen();
        Baualter.OnPropertyChanged += _ =>
        {
            // The year is kept while the picked class contains it. Otherwise it moves to the first
            // year of the class, so that a later change of region looks for a house of similar
            // age.
            if (!Haus.IsBaujahrOf(SelectedTypologie, m_baujahr))
                m_baujahr = SelectedTypologie.BaujahrVon;
            ShowKlasse();
        };
    }

    /// <summary>The class that is shown.</summary>
    public TervanaDaten.Typologie_Data SelectedTypologie => Baualter.SelectedProperty?.value is TervanaDaten.Typologie_Data klasse ? klasse : default;

    public static void Open(TervanaDaten.Typologie_Data klasse, int baujahr, Action<TervanaDaten.Typologie_Data> choose)
    {
        var filter = new TypologieFilter(klasse, baujahr);
        // The selection is read when OK is clicked, not when the popup opens.
        PopUpManager.ShowCustomPanel(filter, PopUpManager.PopUpPosition.Center, PopUpManager.PopUpStyle.OK_Cancel,
            PopUpManager.ButtonPosition.Bottom, s_title).OnOkButtonClicked += () => choose(filter.SelectedTypologie);
    }

    private void ShowKlassen()
    {
        var (region, typ) = ((Tervana_Typologie)Region.SelectedProperty!.value, (Typologie_GebaeudeTyp)Typ.SelectedProperty!.value);
        // Compared by reference below, so the check relies on getting the same list object again
        // for the same region and type.
        var tabelle = TervanaDaten.GetTypologieArray(region, typ);
        // Picking what is shown already keeps the class too.
        if (tabelle == m_tabelle)
            return;

        m_tabelle = tabelle;
        Baualter.SetList(TypologieFields.ToItems(tabelle));
        Baualter.SetValue(TervanaDaten.GetTypologie_Data(region, typ, m_baujahr));
        ShowKlasse();
    }

    private void ShowKlasse()
    {
        Bezeichnung.Text = SelectedTypologie.Bezeichnung;
        Kategorie.Text = "Kategorie: " + SelectedTypologie.Kategorie;
    }
}
