using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

/// <summary>The form for a visitor of a trade fair, with a field for each of its properties.</summary>
internal sealed class FormEntry : IDeviceEntry
{
    private const string Key = "Messekontakt";
    private const int Typ = 1;

    public I18n_String Title => new("Webformular", "Web form");

    public void Open(Action<I18n_String> tell)
    {
        Bridge.Instance.Initialize(
            Path.Combine(AppContext.BaseDirectory, "gallery", "device", "forms"), I18n.Language == 0 ? "messekontakt.html" : "messekontakt.en.html");
        Bridge.Instance.RegisterVM(Key, new OnlineFormular(Guid.NewGuid(), Typ) { Content = new MessekontaktContent() });
        tell(new I18n_String("Gespeicherte Formulare: " + AppFolders.Formulare, "Saved forms: " + AppFolders.Formulare));
    }
}
