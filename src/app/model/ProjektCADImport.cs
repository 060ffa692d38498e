namespace Pelvora.Model;

/// <summary>A project of the CAD edition, which has no row in this database.</summary>
public class ProjektCADImport : IProjekt
{
    public virtual string Bezeichnung => "QuorCAD Projekt";

    public virtual byte[]? Bild { get; set; }

    public virtual DateTime StampEdit { get; set; }

    public virtual DateTime StampCreate { get; set; }

    public virtual DateTime? StampCloudSync { get; set; }
}
