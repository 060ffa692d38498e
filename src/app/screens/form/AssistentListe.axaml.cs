using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A card of a form that lists records of one kind, with a button to add one.</summary>
public sealed partial class AssistentListe : Border
{
    public AssistentListe()
    {
        InitializeComponent();
        Add.Click += (_, _) => OnAddClicked?.Invoke();
    }

    /// <summary>The German title, for XAML.</summary>
    public string de
    {
        get => TitleText.de;
        set => TitleText.de = value;
    }

    /// <summary>The English title, for XAML.</summary>
    public string en
    {
        get => TitleText.en;
        set => TitleText.en = value;
    }

    /// <summary>What the button adds.</summary>
    public I18n_String AddCaption
    {
        set
        {
            AddText.i18n_text = value;
            SpokenName.Set(Add, new I18n_String(value.de + " hinzufügen", "Add " + value.en));
        }
    }

    protected override Type StyleKeyOverride => typeof(Border);

    public event Action? OnAddClicked;

    public event Action<object>? OnClicked;

    public event Action<object>? OnDeleted;

    /// <summary>Shows these and no others. A row stays as long as its record.</summary>
    public void Show(IReadOnlyList<Zeile> zeilen)
    {
        var rows = Rows.Children.Cast<AssistentTableButton>().ToDictionary(row => row.Value);
        foreach (var gone in rows.Keys.Except(zeilen.Select(zeile => zeile.Value)).ToList())
            Rows.Children.Remove(rows[gone]);
        for (var i = 0; i < zeilen.Count; i++)
        {
            var (value, bezeichnung, info, icon, isDeletable) = zeilen[i];
            if (!rows.TryGetValue(value, out var row))
                Rows.Children.Add(row = CreateRow(value));
            (row.Bezeichnung, row.Info, row.Icon, row.Deletable, row.IsLast) = (bezeichnung, info, icon, isDeletable, i == zeilen.Count - 1);
        }
    }

    private AssistentTableButton CreateRow(object value)
    {
        var row = new AssistentTableButton(value);
        row.OnClicked += _ => OnClicked?.Invoke(value);
        row.OnDeleted += _ => OnDeleted?.Invoke(value);
        return row;
    }

    /// <summary>A record as a row.</summary>
    public readonly record struct Zeile(object Value, string Bezeichnung, string Info, string Icon, bool IsDeletable = true);
}
