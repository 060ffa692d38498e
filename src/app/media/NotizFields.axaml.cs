using Avalonia.Controls;
using Pelvora.Model;

namespace Pelvora.Photos;

/// <summary>Title and text of a note. Every letter is stored as it is typed.</summary>
public sealed partial class NotizFields : UserControl
{
    public NotizFields() => InitializeComponent();

    public void Show(ProjectNote notiz)
    {
        var shown = Notizspalten.Align(notiz);
        (InputHeader.Text, InputBody.Text) = (notiz.Header, shown);
        InputHeader.TextChanged += (_, _) => notiz.Header = InputHeader.Text ?? "";
        InputBody.TextChanged += (_, _) =>
        {
            // Also raised for the text that is only shown.
            if (InputBody.Text == shown)
                return;
            shown = null;
            notiz.Body = InputBody.Text ?? "";
        };
    }

    /// <summary>An empty note waits for its text; one that is there is read first.</summary>
    public void Begin()
    {
        if (string.IsNullOrEmpty(InputBody.Text))
            InputBody.Focus();
    }
}
