#pragma warning disable CS0067 // Nothing raises the event: no edition shows advertisements.
namespace Pelvora.Core;

public static class AdManager
{
    public const int HeightOffset = 100;

    public static event Action? AdSizeChanged;
}
