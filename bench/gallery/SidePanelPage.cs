/*
 * Shows a side panel with five entries, three of them with a status, and a button at either side
 * for turning pages. CreatePanel builds the panel and its entries and can be used by other code in
 * the assembly; statuses, navigation buttons and the choice of the active entry are added by
 * Create.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

internal sealed class SidePanelPage : IGalleryPage
{
    public string Title => "Side panel";

    public Control Create()
    {
        var area = new AnchorPanel { Background = new SolidColorBrush(Color.Parse("#A9BE8A")), ClipToBounds = true };
        var panel = CreatePanel(area);
        // Statuses are addressed by the context given to each entry in CreatePanel. Roof and
        // storeys get none, so the panel also shows entries without one.
        panel.SetStatus(EnumClasses.Status.Vollständig, EnumClasses.ProgrammKontext.GebaeudeArt);
        panel.SetStatus(EnumClasses.Status.Vollständig, EnumClasses.ProgrammKontext.GebaeudeForm);
        panel.SetStatus(EnumClasses.Status.Kritisch, EnumClasses.ProgrammKontext.Fenster);
        panel.AddNavigationButtons(NavigationButton("next", HorizontalAlignment.Right), NavigationButton("back", HorizontalAlignment.Left));
        // The roof entry is activated once the area is in the visual tree, not while it is still
        // being put together.
        area.AttachedToVisualTree += (_, _) => panel.ActivateContent(EnumClasses.ProgrammKontext.Dach);
        return area;
    }

    internal static SidePanel CreatePanel(AnchorPanel area)
    {
        var panel = new SidePanel(area, 320, "Geometrie");
        Add(EnumClasses.ProgrammKontext.GebaeudeArt, "picto_einfamilien", "Gebäudeart", "Building type");
        Add(EnumClasses.ProgrammKontext.GebaeudeForm, "rhaus", "Gebäudeform", "Building shape");
        Add(EnumClasses.ProgrammKontext.Dach, "satteldach", "Dach", "Roof");
        Add(EnumClasses.ProgrammKontext.KorpusKeller, "geschosse", "Korpus und Keller", "Storeys and cellar");
        Add(EnumClasses.ProgrammKontext.Fenster, "fenster", "Fenster", "Windows");
        return panel;

        // Each entry gets a new RoofArea, because one control cannot sit in several places. The
        // German text is used twice, in the title and as the last argument.
        void Add(EnumClasses.ProgrammKontext context, string icon, string de, string en) =>
            panel.AddSidePanelContent(new SidePanelContent(context, SpriteManager.Instance.GetSprite(icon), null, new RoofArea(), true,
                new I18n_String(de, en), de));
    }

    private static Button NavigationButton(string icon, HorizontalAlignment side)
    {
        // The side decides style and spoken name: right means primary and next, anything else
        // quiet and previous. The icon is passed separately and has to match it.
        var isNext = side == HorizontalAlignment.Right;
        var button = new Button
        {
            Content = new PathIcon { Data = SpriteManager.Instance.GetIcon(icon), Width = 40, Height = 40 },
            Classes = { isNext ? "primary" : "quiet" },
            Width = 64,
            Height = 64,
            Padding = default,
            CornerRadius = default,
            HorizontalAlignment = side,
        };
        // The button holds just an icon, so the direction is given in words here.
        SpokenName.Set(button, isNext ? new("Nächste Seite", "Next page") : new("Vorherige Seite", "Previous page"));
        return button;
    }
}
