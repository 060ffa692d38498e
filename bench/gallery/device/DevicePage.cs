/*
 * Builds the gallery page on which services of the device are tried. It finds the classes of this
 * assembly that implement IDeviceEntry, creates one of each and gives it a row with a button and a
 * text. A press hands the entry a callback that writes into that row's text, so an entry can
 * report later and more than once.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

/// <summary>Services of the device that no screen opens yet.</summary>
internal sealed class DevicePage : IGalleryPage
{
    private const double ButtonWidth = 300;

    public string Title => "Gerät";

    public Control Create()
    {
        // Before the entries are created, so that they already find the gallery's data folder.
        AppFolders.Use(GalleryCommand.DataFolder);
        var english = new BoolSelectionField { title = new I18n_String("English"), Width = ButtonWidth, HorizontalAlignment = HorizontalAlignment.Left };
        // Set before the handler is attached, so that building the page does not itself switch the
        // language.
        english.SetValueWithoutEvent(I18n.Language == 1);
        english.OnPropertyChanged += isEnglish => I18n.Language = isEnglish ? 1 : 0;

        var rows = new StackPanel { Spacing = 12, Margin = new(24), Children = { english } };
        // A new entry needs no registration, but it must have a constructor without parameters, or
        // CreateInstance throws.
        rows.Children.AddRange(typeof(DevicePage).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IDeviceEntry)))
            .Select(type => (IDeviceEntry)Activator.CreateInstance(type, nonPublic: true)!)
            .OrderBy(entry => entry.Title.de, StringComparer.CurrentCulture)
            .Select(CreateRow));
        return new ScrollViewer { Content = rows };
    }

    private static DockPanel CreateRow(IDeviceEntry entry)
    {
        var result = new I18nText { Classes = { "cap" }, TextWrapping = TextWrapping.Wrap, VerticalAlignment = VerticalAlignment.Center, Margin = new(16, 0, 0, 0) };
        AutomationProperties.SetLiveSetting(result, AutomationLiveSetting.Polite);
        var button = new Button { Content = new I18nText(entry.Title), Classes = { "second" }, Width = ButtonWidth };
        SpokenName.Set(button, entry.Title);
        // The text starts empty and is replaced at each report; as last child of the panel it
        // fills the width beside the button.
        button.Click += (_, _) => entry.Open(text => result.i18n_text = text);
        return new DockPanel { Children = { button, result } };
    }
}
