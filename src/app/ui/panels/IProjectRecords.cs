using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>
/// The notes and photos of the open project, as the panels beside the 3D view ask for them. The panels hold a record and
/// hand it on; what it is only the project knows.
/// </summary>
public interface IProjectRecords
{
    /// <summary>The first note of that context, or none.</summary>
    object? FindNotiz(EnumClasses.ProgrammKontext kontext);

    /// <summary>The first photo of that context, or none.</summary>
    object? FindFoto(EnumClasses.ProgrammKontext kontext);

    bool HasNotiz(object notiz);

    bool HasFoto(object foto);

    /// <summary>A new note of the project, stored at once.</summary>
    object CreateNotiz(EnumClasses.ProgrammKontext kontext, string header);

    /// <summary>False when the project keeps the note.</summary>
    bool DeleteNotiz(object notiz);

    bool DeleteFoto(object foto);

    /// <summary>Lets the user take or choose a picture and adds it to the project; none when there is no picture.</summary>
    void CaptureFoto(EnumClasses.ProgrammKontext kontext, Action<object?> onCaptured);
}
