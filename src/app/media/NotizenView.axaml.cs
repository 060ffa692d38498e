using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Notes as a list to choose from, or as a sheet to read.</summary>
public sealed partial class NotizenView : ContentView
{
    public NotizenView()
    {
        InitializeComponent();
        ToggleBar.ToggleItems = [Item("liste", new I18n_String("Liste", "List")), Item("lesen", new I18n_String("Lesen", "Read"))];
        SpokenName.Set(AddButton, new I18n_String("Notiz hinzufügen", "Add note"));
    }

    // The bar itself knows German only.
    private static ToggleItem Item(string identifier, I18n_String text) => new() { Identifier = identifier, Text_de = text.Current };
}
