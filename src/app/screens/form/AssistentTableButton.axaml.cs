/*
 * Shows one record as a clickable row and reports clicks through two events, one for opening and
 * one for deleting, both passing the row itself. The setters write straight into the controls, and
 * those for name and facts also renew what a screen reader says. The owner finds the record again
 * through Value, which is fixed at construction.
 */
using Avalonia.Automation;
using Avalonia.Controls;
using Pelvora.Core;

namespace Pelvora.Screens;

/// <summary>A row in the list of a form: what it stands for, some facts, and a button to delete it. The whole row opens it.</summary>
public sealed partial class AssistentTableButton : Button
{
    private static readonly I18n_String s_delete = new(" löschen", " – delete");

    public AssistentTableButton(object pValue)
    {
        InitializeComponent();
        Value = pValue;
        Click += (_, _) => OnClicked?.Invoke(this);
        Delete.Click += (_, e) =>
        {
            // Click bubbles up from the inner button to the row. Unless it is marked as handled
            // here, deleting would open the record as well.
            e.Handled = true;
            OnDeleted?.Invoke(this);
        };
    }

    public object Value { get; }

    public string Icon
    {
        set => Sign.Sprite = value;
    }

    public string Bezeichnung
    {
        get => BezeichnungText.Text ?? "";
        set
        {
            BezeichnungText.Text = value;
            AutomationProperties.SetName(Delete, value + s_delete.Current);
            ShowName();
        }
    }

    /// <summary>Facts parted by " | ".</summary>
    public string Info
    {
        get;
        set
        {
            // Equal facts keep their controls, so showing a list again does not rebuild them.
            if (value == field)
                return;
            field = value;
            Facts.Children.Clear();
            foreach (var fact in value.Split(" | "))
            {
                var text = new TextBlock { Text = fact, Classes = { "cap" } };
                // The count is read before the new fact is added, so "a | b | c" gives the classes
                // firstFact, fact, fact.
                Facts.Children.Add(new Border { Classes = { Facts.Children.Count > 0 ? "fact" : "firstFact" }, Child = text });
            }

            ShowName();
        }
    } = "";

    public bool Deletable
    {
        set => Delete.IsVisible = value;
    }

    /// <summary>A line parts it from the next row.</summary>
    public bool IsLast
    {
        set => Line.IsVisible = !value;
    }

    protected override Type StyleKeyOverride => typeof(Button);

    public event Action<AssistentTableButton>? OnClicked;

    public event Action<AssistentTableButton>? OnDeleted;

    /// <summary>
    /// The name joins two properties, so the setter of either one calls this.
    /// </summary>
    private void ShowName() => AutomationProperties.SetName(this, $"{Bezeichnung}, {Info}");
}
