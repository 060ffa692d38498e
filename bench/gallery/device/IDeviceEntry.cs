using Pelvora.Core;

namespace Pelvora.Bench.Gallery.Device;

/// <summary>One service of the device, to be tried by a button. The page finds its entries by itself.</summary>
internal interface IDeviceEntry
{
    I18n_String Title { get; }

    /// <param name="tell">Shows beside the button what came of it, as often as there is something new.</param>
    void Open(Action<I18n_String> tell);
}
