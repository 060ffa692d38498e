using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>The one note and the one photo of the open project that belong to a panel.</summary>
public sealed class PanelRecords(EnumClasses.ProgrammKontext kontext)
{
    public event Action? Changed;

    /// <summary>Where notes and photos come from; none while no project is open.</summary>
    public static IProjectRecords? Project { get; set; }

    public object? Notiz { get; private set; }

    public object? Foto { get; private set; }

    public void SetNotiz(object? notiz)
    {
        Notiz = notiz;
        Changed?.Invoke();
    }

    public void SetFoto(object? foto)
    {
        Foto = foto;
        Changed?.Invoke();
    }

    /// <summary>Takes over what the open project holds for this context.</summary>
    public void Reset()
    {
        SetFoto(Project?.FindFoto(kontext));
        SetNotiz(Project?.FindNotiz(kontext));
    }

    /// <summary>Drops a note that the project no longer holds.</summary>
    public void CheckNotiz()
    {
        if (Notiz is { } notiz && Project?.HasNotiz(notiz) != true)
            SetNotiz(null);
    }

    /// <summary>The same with its photo. A project that was left and opened again has read its photos anew.</summary>
    public void CheckFoto()
    {
        if (Foto is { } foto && Project?.HasFoto(foto) != true)
            SetFoto(Project?.FindFoto(kontext));
    }

    public void DeleteNotiz(object notiz)
    {
        if (Notiz == notiz && Project?.DeleteNotiz(notiz) == true)
            SetNotiz(null);
    }

    public void DeleteFoto(object foto)
    {
        if (Foto == foto && Project?.DeleteFoto(foto) == true)
            SetFoto(null);
    }

    /// <summary>The note of the panel; the first time a new one with the panel's title.</summary>
    public object? TakeNotiz(I18n_String title)
    {
        if (Notiz is null && Project is { } project)
            SetNotiz(project.CreateNotiz(kontext, title.Current));
        return Notiz;
    }

    /// <summary>Answers with the photo of the panel; without one the user takes it now.</summary>
    public void TakeFoto(Action<object?> onTaken)
    {
        if (Foto is not null || Project is not { } project)
        {
            onTaken(Foto);
            return;
        }

        project.CaptureFoto(kontext, foto =>
        {
            if (foto is not null)
                SetFoto(foto);
            onTaken(Foto);
        });
    }
}
