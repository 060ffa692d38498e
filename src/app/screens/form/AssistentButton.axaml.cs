using Avalonia.Automation;
using Avalonia.Controls.Documents;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>A heating circuit or a room as a tile. While some are being chosen it has a ring for that; a tap elsewhere opens it as ever.</summary>
public sealed partial class AssistentButton : HoldButton
{
    private static readonly I18n_String s_select = new(" auswählen", " – select");
    private static readonly I18n_String s_selected = new("ausgewählt", "selected");

    private bool m_editMode;

    public AssistentButton(object pValue)
    {
        InitializeComponent();
        Value = pValue;
        Click += (_, _) => OnClicked?.Invoke(this);
        Ring.Click += (_, e) => e.Handled = true; // it is no click on the tile
        Ring.IsCheckedChanged += (_, _) => ShowChosen();
    }

    /// <summary>What it stands for.</summary>
    public object Value { get; }

    public string Title
    {
        get => TitleText.Text ?? "";
        set
        {
            TitleText.Text = value;
            AutomationProperties.SetName(Ring, value + s_select.Current);
            ShowName();
        }
    }

    public string UpperRight
    {
        get => UpperRightText.Text ?? "";
        set
        {
            UpperRightText.Text = value;
            ShowName();
        }
    }

    public string LowerRight
    {
        get => LowerRightText.Text ?? "";
        set
        {
            LowerRightText.Text = value;
            ShowName();
        }
    }

    /// <summary>The picture in the middle.</summary>
    public string CenterIcon
    {
        set => CenterImage.Sprite = value;
    }

    /// <summary>None: there is no sign in that corner.</summary>
    public string? LowerLeftIcon
    {
        set => LowerLeftImage.Sprite = value;
    }

    /// <summary>The ring is ticked. Leaving the edit mode keeps that; entering it begins anew.</summary>
    public bool Selected => Ring.IsChecked == true;

    public event Action<AssistentButton>? OnClicked;

    public event Action? OnTouchHoldDetected;

    /// <summary>The sign before the title.</summary>
    public void SetUpperLeft(Kachelzeichen zeichen)
    {
        var (icon, size, colour, ground, radius) = zeichen;
        (UpperLeftImage.Sprite, UpperLeftImage.Width, UpperLeftImage.Height) = (icon, size, size);
        TextElement.SetForeground(UpperLeftImage, new ImmutableSolidColorBrush(colour));
        (UpperLeft.Background, UpperLeft.CornerRadius) = (new ImmutableSolidColorBrush(ground), new(radius));
    }

    public void SetPictureSize(double size) => (CenterImage.Width, CenterImage.Height) = (size, size);

    public void SetEditMode(bool pEditMode)
    {
        if (pEditMode == m_editMode)
            return;
        m_editMode = pEditMode;
        if (pEditMode)
            Ring.IsChecked = false;
        ShowChosen();
        Ring.IsVisible = RingPlace.IsVisible = pEditMode;
        UpperRightText.IsVisible = !pEditMode;
    }

    /// <summary>Where the keys are, Space ticks the ring and Enter opens.</summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (IsTick(e))
            Ring.IsChecked = !Selected;
        else
            base.OnKeyDown(e);
    }

    protected override void OnKeyUp(KeyEventArgs e)
    {
        if (!IsTick(e))
            base.OnKeyUp(e);
    }

    protected override bool Hold()
    {
        OnTouchHoldDetected?.Invoke();
        return true;
    }

    private bool IsTick(KeyEventArgs e) => e.Handled |= m_editMode && e.Key == Key.Space;

    private void ShowChosen()
    {
        Classes.Set("chosen", m_editMode && Selected);
        ShowName();
    }

    private void ShowName() => AutomationProperties.SetName(
        this, string.Join(", ", new[] { Title, UpperRight, LowerRight, m_editMode && Selected ? s_selected.Current : "" }.Where(text => text != "")));
}

/// <summary>The sign in the upper left corner of a tile, on a ground of its own.</summary>
public readonly record struct Kachelzeichen(string Icon, double Size, Color Colour, Color Ground, double Radius)
{
    public static readonly Kachelzeichen Heizkoerper = new("bild_heizkoerper", 32, StandardColor.StandardAppColor, Colors.Transparent, 0);
    public static readonly Kachelzeichen Fussbodenheizung = new("bild_fussbodenheizung", 22, Colors.White, StandardColor.StandardAppColor, 8);
    public static readonly Kachelzeichen Beheizt = new("fire", 19, Colors.White, Color.FromRgb(210, 75, 75), 16);
    public static readonly Kachelzeichen Unbeheizt = new("snowflake", 19, Color.FromRgb(30, 36, 26), Color.FromRgb(90, 170, 255), 16);
}
