using Avalonia.Controls.Primitives;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Screens;

/// <summary>The two ways to capture the rooms of a project.</summary>
internal sealed partial class AufnahmePicker : UniformGrid
{
    public AufnahmePicker()
    {
        InitializeComponent();
        btnZeichnen.Click += (_, _) => OnPicked?.Invoke(Projektaufnahme.Zeichnen);
        btnAssistent.Click += (_, _) => OnPicked?.Invoke(Projektaufnahme.Erfassungsbogen);
    }

    public event Action<Projektaufnahme>? OnPicked;
}
