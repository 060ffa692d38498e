using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery;

/// <summary>The form for a visitor of a trade fair, with a field for each of its properties.</summary>
internal static class SampleForm
{
    private const string Key = "Messekontakt";
    private const int Typ = 1;

    public static void Open()
    {
        Bridge.Instance.Initialize(
            Path.Combine(AppContext.BaseDirectory, "gallery", "forms"), I18n.Language == 0 ? "messekontakt.html" : "messekontakt.en.html");
        Bridge.Instance.RegisterVM(Key, new OnlineFormular(Guid.NewGuid(), Typ) { Content = new MessekontaktContent() });
    }
}
