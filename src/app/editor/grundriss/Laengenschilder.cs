using Avalonia;
using Avalonia.Automation;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Rendering;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Editor;

/// <summary>The lengths of the chosen room's walls as buttons. They lie over the plan and move with it.</summary>
internal sealed class Laengenschilder : Canvas
{
    // Of a button, and above and below its plate.
    private const double Hoehe = 44;
    private const double Luft = 6;

    private IReadOnlyList<Laengenschild> m_schilder = [];
    private PlanTransform m_transform;

    /// <param name="transform">Where the plan lay when they were placed.</param>
    public void Show(IReadOnlyList<Laengenschild> schilder, PlanTransform transform)
    {
        (m_schilder, m_transform) = (schilder, transform);
        // Those that remain keep the keyboard.
        while (Children.Count > schilder.Count)
            Children.RemoveAt(Children.Count - 1);
        while (Children.Count < schilder.Count)
            Children.Add(MakeButton(Children.Count));
        foreach (var (button, schild) in Children.Cast<Button>().Zip(schilder))
        {
            (button.Content, button.Width) = (schild.Text, schild.Breite);
            button.Classes.Set("open", schild.IsGewaehlt);
            KeyboardNavigation.SetIsTabStop(button, schild.Wand != RoomManager.Instance.Wandmass);
            button.RenderTransform = new RotateTransform(schild.Wand.Ausrichtung switch
            {
                WandAusrichtung.links => -90,
                WandAusrichtung.rechts => 90,
                _ => 0,
            });
            AutomationProperties.SetName(button, $"{PlanText.Seite(schild.Wand)} {schild.Laenge}");
        }

        Move(transform);
    }

    /// <summary>The plan has been moved or zoomed.</summary>
    public void Move(PlanTransform transform)
    {
        foreach (var (button, schild) in Children.Cast<Button>().Zip(m_schilder))
        {
            var middle = schild.Follow(m_transform, transform);
            SetLeft(button, Math.Round(middle.X - schild.Breite / 2));
            SetTop(button, Math.Round(middle.Y - Hoehe / 2));
        }
    }

    private Button MakeButton(int index)
    {
        var button = new PlateButton { Classes = { "laenge" } };
        button.Click += (_, _) => RoomManager.Instance.OpenLaenge(m_schilder[index].Wand);
        return button;
    }

    /// <summary>A plate with room for a thumb round it, but for what is seen there of another one.</summary>
    private sealed class PlateButton : Button, ICustomHitTest
    {
        protected override Type StyleKeyOverride => typeof(Button);

        public bool HitTest(Point point) => new Rect(Bounds.Size).Contains(point)
            && !((Canvas)Parent!).Children.Any(other => other != this && this.TranslatePoint(point, other) is { } there
                && new Rect(other.Bounds.Size).Deflate(new Thickness(0, Luft)).Contains(there));
    }
}
