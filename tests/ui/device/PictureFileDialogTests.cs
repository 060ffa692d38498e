using System.Runtime.InteropServices;
using Pelvora.Ui;
using Xunit;

namespace Pelvora.Tests.Ui;

public sealed class PictureFileDialogTests
{
    [Theory]
    [InlineData("IMG_0001.JPG")] // as cameras name it
    [InlineData("Img_0002.Jpg")]
    public void PicturesAreOfferedHoweverTheirNameIsSpelled(string file)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "other systems do not tell capitals from small letters");
        Assert.Contains(PictureFileDialog.Pictures.Patterns!, pattern => Match(pattern, file, 0) == 0);
    }

    [DllImport("libc", EntryPoint = "fnmatch")]
    private static extern int Match(string pattern, string name, int flags);
}
