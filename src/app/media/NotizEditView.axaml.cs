using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>Title and text of a note. Every letter is stored as it is typed.</summary>
public sealed partial class NotizEditView : ContentView
{
    public NotizEditView() => InitializeComponent();

    public void Show(ProjectNote notiz)
    {
        (InputHeader.Text, InputBody.Text) = (notiz.Header, notiz.Body);
        InputHeader.TextChanged += (_, _) => notiz.Header = InputHeader.Text ?? "";
        InputBody.TextChanged += (_, _) => notiz.Body = InputBody.Text ?? "";
    }
}
