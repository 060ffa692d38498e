using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>The view of a form: its fields scroll, and below them two buttons stay in sight, one more of the same kind and back.</summary>
public class FormView : ContentView
{
    private const double Narrow = 480;

    public FormView()
    {
        Classes.Add("form");
        SizeChanged += (_, e) => Classes.Set("narrow", e.NewSize.Width < Narrow);
    }

    /// <summary>What the button for one more says.</summary>
    public I18n_String AddText { get; set; }

    protected override Type StyleKeyOverride => typeof(FormView);

    public event Action? OnAddClicked;

    public event Action? OnApplyClicked;

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        e.NameScope.Get<I18nText>("PART_AddText").i18n_text = AddText;
        e.NameScope.Get<Button>("PART_Add").Click += (_, _) => OnAddClicked?.Invoke();
        e.NameScope.Get<Button>("PART_Apply").Click += (_, _) => OnApplyClicked?.Invoke();
    }
}
