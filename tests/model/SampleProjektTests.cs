using Pelvora.Model;
using Pelvora.Storage;
using Xunit;

namespace Pelvora.Tests.Model;

/// <summary>The project that new users find is read whole.</summary>
public sealed class SampleProjektTests : IDisposable
{
    private readonly TestProjekt m_test = new(() => typeof(DbManager).Assembly.GetManifestResourceStream("Xm.sdb"));

    public void Dispose() => m_test.Dispose();

    [Fact]
    public void ItHasItsAddressesNotesAndPhotos()
    {
        var sample = DataManager.Instance.Projekte[0];
        Assert.Equal("Demoprojekt", sample.Bezeichnung);
        Assert.NotEmpty(sample.Notizen);
        Assert.Equal(13, sample.Fotos.Count);
        Assert.All(
            [sample.Projektadresse, sample.Bauherr, sample.Planer, sample.Sachbearbeiter],
            adresse => Assert.False(string.IsNullOrEmpty(adresse.Ort)));
    }
}
