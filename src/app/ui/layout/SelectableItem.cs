using System.ComponentModel;
using System.Runtime.CompilerServices;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>An item of a <see cref="TileGrid"/> that can be chosen, for example to be deleted.</summary>
public abstract class SelectableItem : INotifyPropertyChanged
{
    private static readonly I18n_String s_selected = new("ausgewählt", "selected");

    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>What a screen reader says: the mark is a picture.</summary>
    public string SpokenName => Selected ? $"{Name}, {s_selected}" : Name;

    public bool Selected
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            Raise();
            Raise(nameof(SpokenName));
        }
    }

    /// <summary>Items are being chosen; leaving that clears the mark.</summary>
    public bool SelectionMode
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            Raise();
            if (!value)
                Selected = false;
        }
    }

    protected abstract string Name { get; }

    /// <param name="property">The empty name stands for all of them.</param>
    protected void Raise([CallerMemberName] string property = "") => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(property));
}
