using System.ComponentModel;
using System.Runtime.CompilerServices;
using Pelvora.Core;
using Pelvora.Model;

namespace Pelvora.Screens;

/// <summary>What a tile or a row shows of its project, and whether it is chosen to be deleted.</summary>
public sealed class ProjektItem(Projekt projekt) : INotifyPropertyChanged
{
    private static readonly I18n_String s_selected = new("ausgewählt", "selected");

    public event PropertyChangedEventHandler? PropertyChanged;

    public Projekt Projekt => projekt;

    public string Bezeichnung => projekt.Bezeichnung;

    public string Nummer => "Nr.: " + (string.IsNullOrEmpty(projekt.Kennung) ? "-" : projekt.Kennung);

    public DateTime Erstellt => projekt.StampCreate;

    public DateTime Editiert => projekt.StampEdit;

    public DateTime? Cloud => projekt.StampCloudSync;

    /// <summary>What a screen reader says: the mark is a picture.</summary>
    public string SpokenName => Selected ? $"{Bezeichnung}, {s_selected}" : Bezeichnung;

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

    /// <summary>Projects are being chosen; leaving that clears the mark.</summary>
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

    /// <summary>A change anywhere in a project is an edit of it, so the date is read anew.</summary>
    public void CheckProject()
    {
        projekt.LoadStampEdit();
        Raise("");
    }

    public void SetCloudDate() => Raise(nameof(Cloud));

    private void Raise([CallerMemberName] string property = "") => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(property));
}
