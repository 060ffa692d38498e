using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Photos;

/// <summary>A note as a row: it opens the note or, while notes are being deleted, offers to delete it.</summary>
public sealed partial class NotizButton : UserControl
{
    private bool m_selectionMode;

    public NotizButton()
        : this(null)
    {
    }

    public NotizButton(ProjectNote? notiz)
    {
        InitializeComponent();
        Notiz = notiz;
        Row.Click += (_, _) =>
        {
            if (!m_selectionMode && Notiz is not null)
                NotizButtonClicked?.Invoke(Notiz);
        };
        Delete.Click += (_, _) =>
        {
            if (Notiz is not null)
                DeleteClicked?.Invoke(Notiz);
        };
    }

    public event Action<ProjectNote>? NotizButtonClicked;

    public event Action<ProjectNote>? DeleteClicked;

    public ProjectNote? Notiz { get; }

    public void SetSelectionMode(bool active)
    {
        m_selectionMode = active;
        (Delete.IsVisible, NextArrow.IsVisible) = (active, !active);
    }

    public void CheckText(string header, string body)
    {
        header = header.OrUnnamed();
        (Title.Text, SubText.Text) = (header, body);
        SubText.IsVisible = body.Length > 0;
        AutomationProperties.SetName(Row, header);
        SpokenName.Set(Delete, new I18n_String($"{header} löschen", $"Delete {header}"));
    }
}
