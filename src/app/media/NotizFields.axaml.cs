using Avalonia.Controls;
using Pelvora.Model;

namespace Pelvora.Photos;

/// <summary>Title and text of a note. Every letter is stored as it is typed.</summary>
public sealed partial class NotizFields : UserControl
{
    public NotizFields() => InitializeComponent();

    public void Show(ProjectNote notiz)
    {
        (InputHeader.Text, InputBody.Text) = (notiz.Header, notiz.Body);
        InputHeader.TextChanged += (_, _) => notiz.Header = InputHeader.Text ?? "";
        InputBody.TextChanged += (_, _) => notiz.Body = InputBody.Text ?? "";
    }

    /// <summary>An empty note waits for its text; one that is there is read first.</summary>
    public void Begin()
    {
        if (string.IsNullOrEmpty(InputBody.Text))
            InputBody.Focus();
    }
}
