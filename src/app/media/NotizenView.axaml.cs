using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Notes as a list to choose from, or as a sheet to read.</summary>
public sealed partial class NotizenView : ContentView
{
    public NotizenView()
    {
        InitializeComponent();
        ToggleBar.ToggleItems = [new() { Identifier = "liste", Text_de = "Liste" }, new() { Identifier = "lesen", Text_de = "Lesen" }];
        SpokenName.Set(AddButton, new I18n_String("Notiz hinzufügen", "Add note"));
    }
}
