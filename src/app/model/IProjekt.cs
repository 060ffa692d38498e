namespace Pelvora.Model;

/// <summary>What a list shows of a project, also of one that another edition keeps.</summary>
public interface IProjekt
{
    string Bezeichnung { get; }

    /// <summary>Encoded.</summary>
    byte[]? Bild { get; set; }

    DateTime StampEdit { get; set; }

    DateTime StampCreate { get; set; }

    DateTime? StampCloudSync { get; set; }
}
