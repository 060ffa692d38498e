/*
 * Checks that a picture is loaded again with more pixels when the window's scaling rises. A
 * control 100 units wide first gets 100 pixels of its 1000, and at a scaling of 2.5 it must get
 * 250.
 */
using Avalonia.Headless.XUnit;
using Pelvora.Tests.Cloud;
using Pelvora.Tests.Photos;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public class StoredPictureTests
{
    [AvaloniaFact]
    public async Task APictureStaysSharpWhenTheWindowGoesToAFinerScreen()
    {
        var picture = new StoredPicture { Width = 100, Height = 100, Content = () => TestPicture.Jpeg(1000, 1000) };
        using var window = new TestWindow(picture);
        await CloudWindow.Until(() => picture.Source is { Size.Width: 100 });
        window.Scale(2.5);
        await CloudWindow.Until(() => !StoredPicture.IsAnyLoading);
        Assert.Equal(250, picture.Source!.Size.Width);
    }
}
