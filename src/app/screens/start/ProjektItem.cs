using Pelvora.Core;
using Pelvora.Model;
using Pelvora.Ui;

namespace Pelvora.Screens;

/// <summary>What a tile or a row shows of its project.</summary>
public sealed class ProjektItem : SelectableItem
{
    private bool m_isEditRead;

    public ProjektItem(Projekt projekt)
    {
        Projekt = projekt;
        Bild = ReadBild;
    }

    public Projekt Projekt { get; }

    /// <summary>Reads the encoded picture.</summary>
    public Func<byte[]?> Bild { get; }

    public string Bezeichnung => Projekt.Bezeichnung.OrUnnamed();

    public string Nummer => "Nr.: " + (string.IsNullOrEmpty(Projekt.Kennung) ? "-" : Projekt.Kennung);

    public DateTime Erstellt => Projekt.StampCreate;

    public DateTime Editiert
    {
        get
        {
            // A change anywhere in a project is an edit of it. Items are new each time the list opens, so one reading will do.
            if (!m_isEditRead)
                Projekt.LoadStampEdit();
            m_isEditRead = true;
            return Projekt.StampEdit;
        }
    }

    public DateTime? Cloud => Projekt.StampCloudSync;

    protected override string Name => Bezeichnung;

    public void SetCloudDate() => Raise(nameof(Cloud));

    private byte[]? ReadBild()
    {
        Projekt.LoadProjectIcon();
        var bild = Projekt.Bild;
        Projekt.ReleaseProjectIcon();
        return bild;
    }
}
