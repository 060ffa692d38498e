using Pelvora.Model;
using Pelvora.Ui;
using static Pelvora.Core.EnumClasses;

namespace Pelvora.Photos;

/// <summary>The notes and photos of the open project, for the panels beside the 3D view. Without a project there are none.</summary>
public sealed class ProjectRecords : IProjectRecords
{
    private static Projekt? Projekt => DataManager.Instance.Current_Projekt;

    public object? FindNotiz(ProgrammKontext kontext) => Projekt?.Notizen.FirstOrDefault(notiz => notiz.OwnerType == kontext);

    public object? FindFoto(ProgrammKontext kontext) => Projekt?.Fotos.FirstOrDefault(foto => foto.OwnerType == kontext);

    public bool HasNotiz(object notiz) => Projekt?.Notizen.Contains(notiz) == true;

    public bool HasFoto(object foto) => Projekt?.Fotos.Contains(foto) == true;

    public object CreateNotiz(ProgrammKontext kontext, string header) =>
        Projekt?.AddNotiz(header, kontext) ?? throw new InvalidOperationException("A note belongs to a project, and none is open.");

    public bool DeleteNotiz(object notiz) => notiz is ProjectNote note && Projekt?.DeleteNotiz(note) == true;

    public bool DeleteFoto(object foto) => foto is Media media && Projekt?.DeleteMedia(media) == true;

    public void CaptureFoto(ProgrammKontext kontext, Action<object?> onCaptured) =>
        NeueFotos.Capture(kontext, several: false, onCaptured);
}
