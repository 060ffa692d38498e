using Xunit;

namespace Pelvora.Tests;

public class SmokeTests
{
    [Fact]
    public void Runs() => Assert.Equal(0, Program.Main([]));
}
