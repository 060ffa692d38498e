/*
 * Turns a parsed HTML page into controls and passes what the user does with them on to WebView.
 * The constructor indexes inputs and labels first, then walks the tree: ShowContent gathers loose
 * text, and Show decides what becomes of each element. The walk shares the text read so far and
 * the open row of fields, so the order of calls decides what stands together. Later a button goes
 * through Press, which on submit looks for a problem, lets the fields of its form report and then
 * raises the click.
 */
using System.Runtime.CompilerServices;
using System.Xml.Linq;
using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// A page of HTML as controls of the program: its headings and texts, and each input, selection and button. Inputs of one name are one
/// field, a choice or several to tick, and the legend around them is its caption.
/// </summary>
internal sealed class WebForm : StackPanel
{
    private const string Submit = "submit";
    private const double WidestPage = 800;
    private const double LeastFieldWidth = 280;
    private const double FieldHeight = 60;
    private const double Gap = 12;
    private const double RoomAroundSwitch = 4;

    private readonly List<WebField> m_fields = [];
    /// <summary>
    /// Filled before the walk, because ShowField looks up the whole group at its first input. A
    /// group keeps the order of the page.
    /// </summary>
    private readonly ILookup<(string Form, string Name, string Type), XElement> m_inputs;
    private readonly ILookup<string, XElement> m_labels;
    private string m_text = "";
    /// <summary>
    /// The row that takes the next field, or null if that field has to open a new one.
    /// </summary>
    private DynamicGridLayout? m_row;

    public WebForm(XElement page)
    {
        (Width, Spacing, Margin) = (WidestPage, Gap, new Thickness(16, 4, 16, 16));
        var elements = page.Descendants().ToList();
        Title = new I18n_String(elements.Find(element => element.Tag() == "title")?.Text() ?? "");
        m_inputs = elements.Where(element => element.IsField()).ToLookup(KeyOf);
        m_labels = elements.Where(element => element.Tag() == "label").ToLookup(label => label.Get("for"));
        ShowContent(page);
        ShowText();
    }

    public I18n_String Title { get; }

    /// <summary>Closing would lose what was entered.</summary>
    public bool IsChanged => m_fields.Exists(entry => entry.IsChanged);

    private static (string Form, string Name, string Type) KeyOf(XElement input) => (input.FormKey(), input.Get("name"), input.Get("type"));

    /// <summary>
    /// Throws InsufficientExecutionStackException before the stack runs out. WebView catches it and
    /// reports an unreadable form, whereas a real stack overflow would end the program.
    /// </summary>
    private void ShowContent(XElement element)
    {
        // A page may be nested as deep as it likes.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        foreach (var node in element.Nodes())
        {
            if (node is XText text)
                m_text += text.Value;
            else if (node is XElement child)
                Show(child);
        }
    }

    private void Show(XElement element)
    {
        switch (element.Tag())
        {
            case "head" or "script" or "style" or "template":
                break;
            case "b" or "strong" or "i" or "em" or "u" or "small" or "span" or "a" or "sub" or "sup":
                // Without ShowText around it the text runs on, so a bold word inside a sentence
                // stays in the same block.
                ShowContent(element);
                break;
            case "label" when element.Has("for"):
                break; // It is the caption of its field.
            case "label" when element.Descendants().Any(inner => inner.IsField()):
                // The words of the label are not shown as text, since CaptionOf finds them for the
                // field.
                foreach (var field in element.Descendants().Where(inner => inner.IsField()))
                    ShowField(field);
                break;
            case "h1" or "h2" or "h3" or "h4" or "h5" or "h6" or "legend":
                ShowHeading(element);
                break;
            case var _ when element.IsField():
                ShowField(element);
                break;
            case var _ when element.IsButton():
                ShowButton(element);
                break;
            default:
                ShowText();
                ShowContent(element);
                ShowText();
                break;
        }
    }

    /// <summary>What has been read since the last field or paragraph.</summary>
    private void ShowText()
    {
        var text = HtmlPage.Tidy(m_text);
        m_text = "";
        // Text that tidies to nothing must add no block, as Add would close the open row of
        // fields.
        if (text != "")
            Add(new TextBlock { Text = text, TextWrapping = TextWrapping.Wrap, FontSize = 18 });
    }

    private void ShowHeading(XElement element)
    {
        ShowText();
        // ShowField fetches this legend itself as the caption of the group, so a heading would say
        // it twice.
        if (element.Tag() == "legend" && IsCaption(element))
            return;

        var heading = new TextBlock { Text = element.Text(), TextWrapping = TextWrapping.Wrap, Classes = { "head" }, Margin = new Thickness(0, 8, 0, 0) };
        AutomationProperties.SetHeadingLevel(heading, 2);
        Add(heading);
    }

    private void ShowField(XElement input)
    {
        ShowText();
        var inputs = InputsOf(input);
        // A group is built once, at its first input. The walk meets the others later and leaves
        // here.
        if (inputs[0] != input)
            return;

        var legend = inputs.Count > 1 ? input.Ancestor("fieldset")?.Elements().FirstOrDefault(inner => inner.Tag() == "legend") : null;
        var field = WebFields.Create(inputs, new I18n_String(legend?.Text() ?? CaptionOf(input)), CaptionOf);
        // Entered even if it has no control, so that Press lets it report too.
        m_fields.Add(field);
        if (field.Control is BoolSelectionField box)
            Add(new Border { Classes = { "group" }, Child = box, Padding = new Thickness(0, RoomAroundSwitch) });
        else if (field.Control is TextField { AcceptsReturn: true } lines)
            Add(lines);
        else if (field.Control is { } control)
            AddToRow(control);
    }

    private void ShowButton(XElement element)
    {
        ShowText();
        var type = element.Has("type") ? element.Get("type") : "submit";
        var isInput = element.Tag() == "input"; // Its value is what it says.
        // A button element can name its action by its value. The value of an input is its label,
        // so there the type is the action.
        var action = !isInput && element.Has("value") ? element.Get("value") : type;
        var button = new Button
        {
            Content = isInput ? element.Get("value") : element.Text(),
            Classes = { action == Submit ? "primary" : "second" },
            HorizontalAlignment = HorizontalAlignment.Stretch,
        };
        button.Click += (_, _) => Press(element.FormKey(), element.Get("name"), action);
        Add(button);
    }

    private void Press(string form, string name, string action)
    {
        // Gathered at the press, not when the button is built, so fields further down the page
        // count as well.
        var fields = m_fields.Where(field => field.FormKey == form).ToList();
        if (action == Submit && fields.Find(field => field.Problem is not null) is { Control: { } control, Problem: { } problem })
        {
            control.Focus(NavigationMethod.Directional);
            control.BringIntoView();
            // The message looks for room where the field then stands.
            UpdateLayout();
            FieldMessage.Show(control, problem);
            return;
        }

        // What the page has filled in itself belongs to the form, too.
        foreach (var field in fields)
            field.Report();
        // Raised last, after each field of this form has reported.
        WebView.OnButtonClicked(form, name, action);
    }

    /// <summary>A legend around inputs of one name belongs to their field.</summary>
    private bool IsCaption(XElement legend)
    {
        // Show gets only child nodes, so the legend has a parent. Three radio buttons of one name
        // make 3 of 3, a caption; with a text input beside them it is 3 of 4, and the legend
        // becomes a heading.
        var inputs = legend.Parent!.Descendants().Where(inner => inner.IsField()).ToList();
        return inputs.Count > 1 && InputsOf(inputs[0]).Count == inputs.Count;
    }

    /// <summary>
    /// Expects a field: the lookup holds nothing else, and callers read the first entry. Inputs
    /// without a name stay alone instead of forming one group.
    /// </summary>
    private List<XElement> InputsOf(XElement input) =>
        input.Get("type") is "radio" or "checkbox" && input.Has("name") ? [.. m_inputs[KeyOf(input)]] : [input];

    private string CaptionOf(XElement input)
    {
        // A label around the input wins over one that points to its id. With neither, the title
        // attribute is the caption.
        var label = input.Ancestor("label") ?? (input.Has("id") ? m_labels[input.Get("id")].FirstOrDefault() : null);
        return label?.Text() ?? input.Get("title");
    }

    private void Add(Control control)
    {
        // Whatever is added below ends the row; otherwise later fields would still land above it.
        m_row = null;
        Children.Add(control);
    }

    /// <summary>Fields that follow each other stand side by side where there is room.</summary>
    private void AddToRow(Control control)
    {
        if (m_row is null)
        {
            // In the page width of 800 this gives two columns of (800 - 12) / 2 = 394 each.
            var row = new DynamicGridLayout { MinCellWidth = LeastFieldWidth, CellHeight = FieldHeight, ItemSpacing = Gap, LineSpacing = Gap };
            Add(row);
            // Must follow Add, which clears m_row; the other way round there would be no row to
            // add to.
            m_row = row;
        }

        m_row.Children.Add(control);
    }
}
