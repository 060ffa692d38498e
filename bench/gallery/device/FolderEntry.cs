/*
 * Tells the path of the persistent data folder at once, asking for it anew at each press.
 */
using Pelvora.Core;
using Pelvora.Ui;

namespace Pelvora.Bench.Gallery.Device;

internal sealed class FolderEntry : IDeviceEntry
{
    public I18n_String Title => new("Datenordner", "Data folder");

    public void Open(Action<I18n_String> tell) => tell(new I18n_String(UniversalPersistentDataPath.GetPersistentDataPath()));
}
