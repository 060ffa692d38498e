using Pelvora.Model;
using Pelvora.Storage;
using Pelvora.Tests.Storage;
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

    [Fact]
    public void ItsHouseIsComplete()
    {
        DataManager.Instance.Current_Projekt = DataManager.Instance.Projekte[0];
        var before = TestDatabase.Dump();

        var haus = DataManager.Instance.LoadHaus();

        Assert.Equal(before, TestDatabase.Dump()); // nothing was missing that had to be made
        Assert.Equal([1, 2], haus.Geschosse.Keys);
        Assert.All(haus.Erdgeschoss.GeschossWaende.Take(4), wand => Assert.NotEmpty(wand.WandFenster));
    }
}
