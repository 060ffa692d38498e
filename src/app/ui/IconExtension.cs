using Avalonia.Markup.Xaml;
using Avalonia.Media;

namespace Pelvora.Ui;

/// <summary><c>{ui:Icon close}</c>: the shape of an icon for <c>PathIcon.Data</c>.</summary>
public sealed class IconExtension(string name) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider) => Shape(name);

    private static Geometry Shape(string name) => SpriteManager.Instance.GetIcon(name);
}
