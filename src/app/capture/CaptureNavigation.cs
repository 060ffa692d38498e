using Avalonia.Controls;
using Avalonia.Layout;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Capture;

/// <summary>The buttons that lead from page to page. They stand below the pages of the mode that is on.</summary>
internal sealed class CaptureNavigation
{
    private const double Side = 64;

    public CaptureNavigation()
    {
        Next = Create("ErfassungButtonWeiter", "next", HorizontalAlignment.Right, new I18n_String("Nächste Seite", "Next page"));
        Next.Classes.Add("primary");
        Previous = Create("ErfassungButtonZurueck", "back", HorizontalAlignment.Left, new I18n_String("Vorherige Seite", "Previous page"));
        Previous.Classes.Add("quiet");
        Finish = new Button
        {
            Name = "ErfassungButtonFertig",
            Classes = { "primary" },
            Content = new I18nText(new I18n_String("Fertig", "Done")),
            CornerRadius = default,
            Height = Side,
            HorizontalAlignment = HorizontalAlignment.Right,
            Width = 160,
        };
    }

    public Button Next { get; }

    public Button Previous { get; }

    public Button Finish { get; }

    public void Show(bool next, bool previous, bool finish) =>
        (Next.IsVisible, Previous.IsVisible, Finish.IsVisible) = (next, previous, finish);

    private static Button Create(string name, string icon, HorizontalAlignment side, I18n_String spokenName)
    {
        var button = new Button
        {
            Name = name,
            Content = new PathIcon { Data = SpriteManager.Instance.GetIcon(icon), Width = 32, Height = 32 },
            CornerRadius = default,
            Height = Side,
            HorizontalAlignment = side,
            Padding = default,
            Width = Side,
        };
        SpokenName.Set(button, spokenName);
        return button;
    }
}
