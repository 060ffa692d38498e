using Avalonia.Controls;
using Pelvora.Core;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Scene;

/// <summary>The length of one side, lying over its wall in the dimension view.</summary>
internal sealed partial class Textfeld : UserControl
{
    /// <param name="interactable">False for a side that follows from others.</param>
    public Textfeld(WandTypen seite, bool interactable)
    {
        InitializeComponent();
        Seite = seite;
        var letter = seite.ToString()[..1];
        Name = $"input_{letter}-Seite";
        Letter.Text = letter;
        Mark.Classes.Set("off", !interactable);
        Laenge.title = new I18n_String("Seite " + letter, "Side " + letter);
        Laenge.SetInteractable(interactable);
        Laenge.OnValueChanged += value => MessageHandler.Instance.Wandlaenge(seite).Send(Sender.GUI, value, 1);
    }

    public WandTypen Seite { get; }

    public CustomInput Input => Laenge;
}
