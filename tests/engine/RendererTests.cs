/*
 * Feeds version texts as drivers write them to Renderer.IsNewEnough, which must take 3.3 but not
 * 3.2 on the desktop, and 3.0 but not 2.0 for OpenGL ES. The text 10.0 shows that the major
 * version must be compared as a number, for as text it would sort before 3.3.
 */
using Pelvora.Engine;
using Xunit;

namespace Pelvora.Tests.Engine;

public class RendererTests
{
    [Theory]
    [InlineData("2.1 Mesa 20.3.5", false)]
    [InlineData("3.0 Mesa 22.3.6", false)]
    [InlineData("3.2.0 - Build 9.17.10.4459", false)]
    [InlineData("3.3 (Core Profile) Mesa 22.3.6", true)]
    [InlineData("4.1 Metal - 88", true)]
    [InlineData("4.5.0 NVIDIA 535.183.01", true)]
    [InlineData("4.6.14761 Compatibility Profile Context 21.30", true)]
    [InlineData("10.0", true)]
    [InlineData("OpenGL ES-CM 1.1 Mesa 22.3.6", false)]
    [InlineData("OpenGL ES 2.0 (ANGLE 2.1.0)", false)]
    [InlineData("OpenGL ES 3.0.0 (ANGLE 2.1.23)", true)]
    [InlineData("OpenGL ES 3.2 Mesa 22.3.6", true)]
    [InlineData("OpenGL ES 3.2 V@0502.0 (GIT@09fef447e8)", true)]
    [InlineData("", false)] // a driver that has given up
    public void DrawsWithWhatKnowsItsShaders(string version, bool isNewEnough) => Assert.Equal(isNewEnough, Renderer.IsNewEnough(version));
}
