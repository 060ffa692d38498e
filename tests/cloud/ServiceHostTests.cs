/*
 * Checks that ServiceHost.Parse adds https where no scheme is given and accepts plain http for the
 * loopback names and addresses listed, with null for refused text.
 */
using Pelvora.Cloud;
using Xunit;

namespace Pelvora.Tests.Cloud;

public sealed class ServiceHostTests
{
    /// <summary>
    /// The host is judged as a whole: 127.0.0.1.example.org only begins like a loopback address.
    /// </summary>
    [Theory]
    [InlineData("https://cloud.example.org:8443", "https://cloud.example.org:8443/")]
    [InlineData(" cloud.example.org ", "https://cloud.example.org/")] // as people type it
    [InlineData("http://127.0.0.1:5000", "http://127.0.0.1:5000/")]
    [InlineData("http://localhost:5000", "http://localhost:5000/")]
    [InlineData("http://[::1]:5000", "http://[::1]:5000/")]
    [InlineData("http://cloud.example.org", null)] // the login would travel in the clear
    [InlineData("http://127.0.0.1.example.org", null)]
    [InlineData("ftp://cloud.example.org", null)]
    [InlineData("https://", null)]
    [InlineData("", null)]
    public void OnlyAddressesThatKeepALoginSafeAreUsed(string text, string? expected) =>
        Assert.Equal(expected, ServiceHost.Parse(text)?.AbsoluteUri);
}
