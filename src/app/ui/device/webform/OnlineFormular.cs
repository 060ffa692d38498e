using System.Text.Encodings.Web;
using System.Text.Json;
using Pelvora.Core;

namespace Pelvora.Ui;

/// <summary>A filled-in form. Submitting writes its content to a file of its own, which only the user can read.</summary>
public class OnlineFormular(Guid pEmployee, int pTyp) : BaseVM
{
    private static readonly JsonSerializerOptions s_readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public Guid UUID { get; set; } = Guid.NewGuid();

    public int Typ { get; set; } = pTyp;

    public FormularContent? Content { get; set; }

    public Guid Employee_UUID { get; set; } = pEmployee;

    public DateTime Created { get; set; } = DateTime.Now;

    public DateTime Modified { get; set; }

    public DateTime Deleted { get; set; }

    public override void Submit()
    {
        base.Submit();
        // As an object it is written with all that its own form has added.
        var json = JsonSerializer.SerializeToUtf8Bytes<object?>(Content, s_readable);
        AppFolders.Write(Path.Combine(AppFolders.Formulare, UUID + ".json"), json);
    }
}
