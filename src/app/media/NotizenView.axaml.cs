using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Notes as a list to choose from, or as a sheet to read.</summary>
public sealed partial class NotizenView : ContentView
{
    public NotizenView()
    {
        InitializeComponent();
        ToggleBar.ToggleItems =
        [
            new() { Identifier = "liste", Text_de = "Liste", Text_en = "List" },
            new() { Identifier = "lesen", Text_de = "Lesen", Text_en = "Read" },
        ];
        SpokenName.Set(AddButton, new I18n_String("Notiz hinzufügen", "Add note"));
    }
}
