using Avalonia.Controls;

namespace Pelvora.Bench.Gallery;

/// <summary>One page of the gallery: an element in each of its states. The gallery finds its pages by itself.</summary>
public interface IGalleryPage
{
    string Title { get; }

    Control Create();
}
