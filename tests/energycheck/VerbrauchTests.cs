/*
 * Follows measured fuel consumption to yearly figures for the existing heating and two new ones.
 * BerechneErgebnis returns them in that order, at indexes 0, 1 and 2, or as nulls if the period
 * cannot be used. The climate factor comes from a service over HTTP, with an estimate as the
 * fallback. CalculateWithService plays that service on a local socket, while Calculate runs the
 * data as given.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Kvaro.Data.Gebauede;
using Kvaro.Verbrauch;
using Kvaro.Verbrauch.Berechnung;
using Xunit;
using static Kvaro.Data.Gebauede.CHeatingData;

namespace Pelvora.Tests.EnergyCheck;

public class VerbrauchTests
{
    /// <summary>
    /// Gas at 10.47 kWh a unit turns 2000 into 20940 kWh over 181 days. The hot water share of 18 %
    /// is stretched by 365 / 181 to about 7600.87. The remaining 82 % is multiplied by the climate
    /// factor alone, which gives 18029.34; scaling it by days too would count the period twice.
    /// </summary>
    [Fact]
    public async Task MeasuredPeriodBecomesAYearOfUsualClimate()
    {
        var (anlagen, request) = await CalculateWithService("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n105\n", data =>
        {
            data.BuildingAddress!.PostCode = "99084&Von=0"; // as typed, must stay one value
            data.HeatingDevice!.ConsumptionEnd = new DateTime(2025, 7, 1);
        });
        var ist = anlagen[0]!;

        // The typed & and = must arrive percent-encoded, or they would start a second Von
        // parameter.
        Assert.StartsWith("GET /Klimazeitfaktor?Ort=99084%26Von%3D0&Von=20250101&Bis=20250701 HTTP/1.1", request);
        Assert.Equal((1.05, false), (ist.KF, ist.IstKFGeschaetzt));
        Assert.Equal(20940, ist.VerbrauchGemessenkWh, 6);
        Assert.Equal(20940 * 0.18 * 365 / 181, ist.VerbrauchWarmwasser, 6);
        Assert.Equal(20940 * 0.82 * 1.05, ist.VerbrauchHeizung, 6);
        Assert.Equal(ist.VerbrauchkWh / ist.Nutzflaeche, ist.VerbrauchQM, 6);
    }

    /// <summary>
    /// The replies fail in different ways: no number, zero, a number too large for an int, an error
    /// status despite a usable body, and no HTTP at all. They must all end in the factor 0.82
    /// marked as estimated, not in an exception.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\nabc")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 1\r\n\r\n0")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 11\r\n\r\n99999999999")]
    [InlineData("HTTP/1.1 500 Error\r\nContent-Length: 3\r\n\r\n105")]
    [InlineData("nonsense\r\n\r\n")]
    public async Task BadReplyOfTheClimateServiceGivesAnEstimate(string reply)
    {
        // GetTempFileName creates the file, so it is deleted to keep just the free name. If it
        // exists later, the calculation has written it.
        var mark = Path.GetTempFileName();
        File.Delete(mark);
        try
        {
            var (anlagen, _) = await CalculateWithService(reply, mark: mark);
            Assert.All(anlagen, anlage => Assert.Equal((0.82, true), (anlage!.KF, anlage.IstKFGeschaetzt)));
            Assert.True(File.Exists(mark));

            // A usable reply clears the mark that the failed call left behind.
            await CalculateWithService("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n97", mark: mark);
            Assert.False(File.Exists(mark));
        }
        finally
        {
            File.Delete(mark);
        }
    }

    /// <summary>
    /// With 150 m², 18 % of 15000 is 2700 and is raised to 20 × 150 = 3000. For 2500 that minimum
    /// would exceed the whole consumption, so the plain 450 stays. Hot water made elsewhere takes
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(20000, true, 3600)]
    [InlineData(15000, true, 3000)] // raised to 20 kWh/m²
    [InlineData(2500, true, 450)] // less than that was used at all
    [InlineData(20000, false, 0)]
    public async Task HotWaterTakesItsPart(double energy, bool central, double expected)
    {
        var data = TestGebaeude.Create(data =>
        {
            data.HeatingDevice!.Source = SourceType.Electricity; // one kWh a unit
            data.HeatingDevice.Consumption = energy;
            data.WaterData!.IsCentral = central;
        });
        // Set only now, because Create computes the usable area last and would overwrite it.
        data.Building!.UseableFloorArea = 150;

        Assert.Equal(expected, (await Calculate(data))[0]!.VerbrauchGemessenWWkWh, 9);
    }

    /// <summary>
    /// Dividing by litres must give 10.47 again, which shows that the first new boiler burns the
    /// same gas. The wood of the additional stove is kept out of the primary amount and joins it
    /// only in VerbrauchkWh.
    /// </summary>
    [Fact]
    public async Task NewBoilerNeedsLessOfTheSameFuel()
    {
        var anlagen = await Calculate(TestGebaeude.Create(data =>
            data.HeatingAdditional.Add(new CHeatingData { Source = SourceType.Wood, Consumption = 1 })));
        var (ist, neu1, neu2) = (anlagen[0]!, anlagen[1]!, anlagen[2]!);

        Assert.InRange(neu1.VerbrauchPrimaerkWh, 0.7 * ist.VerbrauchPrimaerkWh, 0.9 * ist.VerbrauchPrimaerkWh);
        Assert.Equal(10.47, neu1.VerbrauchPrimaerkWh / neu1.VerbrauchLiter, 9);
        Assert.Equal(10.47, neu1.VerbrauchWarmwasser / neu1.VerbrauchWarmwasserLiter, 9);
        Assert.Equal(0.4 * neu1.VerbrauchWarmwasser, neu2.VerbrauchWarmwasser, 9);
        Assert.Equal(2100 * 0.82, neu1.VerbrauchZusatzkWh, 9);
        Assert.Equal(neu1.VerbrauchPrimaerkWh + neu1.VerbrauchZusatzkWh, neu1.VerbrauchkWh, 9);
    }

    [Theory]
    [InlineData(11, 11)] // never above the old one, even when that is below the smallest new one
    [InlineData(20, 17)]
    public async Task NewBoilerIsNeverLargerThanTheOldOne(double oldPower, double newPower)
    {
        var anlagen = await Calculate(TestGebaeude.Create(data => data.HeatingDevice!.NominalPower = oldPower));

        Assert.Equal(newPower, anlagen[1]!.Leistung);
    }

    /// <summary>
    /// The cases are no amount, a period of one day and an end before the start. The array keeps
    /// its three places, so callers have to test the elements for null.
    /// </summary>
    [Theory]
    [InlineData(0, "2025-12-31")]
    [InlineData(2000, "2025-01-02")]
    [InlineData(2000, "2024-01-01")]
    public async Task UnusablePeriodHasNoResult(double consumption, string end)
    {
        var data = TestGebaeude.Create(data =>
        {
            data.HeatingDevice!.Consumption = consumption;
            data.HeatingDevice.ConsumptionEnd = DateTime.Parse(end);
        });

        Assert.Equal([null, null, null], await Calculate(data));
    }

    /// <summary>
    /// The factor may drop below 1, as for the condensing boiler of 2007, so it must not be clamped
    /// there.
    /// </summary>
    [Theory]
    [InlineData(Anlage.EKesseltyp.ktStdGeblaesekessel, 1990, 20, 1.26525)]
    [InlineData(Anlage.EKesseltyp.ktStdGeblaesekessel, 1970, 25, 1.41627)]
    [InlineData(Anlage.EKesseltyp.ktStdGeblaesekessel, 2000, 20, 1.24274)]
    [InlineData(Anlage.EKesseltyp.ktNiedertemp, 1990, 20, 1.16652)]
    [InlineData(Anlage.EKesseltyp.ktBrennwert, 1990, 20, 1.06919)]
    [InlineData(Anlage.EKesseltyp.ktBrennwert, 2007, 17, 0.97529)]
    public void BoilerHasAnExpenditureFactor(Anlage.EKesseltyp kind, int year, double power, double expected) =>
        Assert.Equal(expected, Anlage.Aufwandszahl(kind, year, false, power, 150), 5);

    private static Task<Anlage?[]> Calculate(CGebaeudeData data) =>
        new CVorgang { Data = data }.BerechneErgebnis(TestContext.Current.CancellationToken);

    /// <summary>Runs against a climate service that gives one raw reply, and hands back what it was asked.</summary>
    private static async Task<(Anlage?[] Anlagen, string Request)> CalculateWithService(
        string reply, Action<CGebaeudeData>? change = null, string? mark = null)
    {
        // Port 0 lets the system pick a free one. The real number is known only after Start, which
        // is why the configuration is filled in later.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Started without awaiting, so that the service is already accepting when the calculation
        // connects.
        var service = Serve();
        var data = TestGebaeude.Create(change);
        data.Config.Values["Klimadaten_Hostname"] = "127.0.0.1";
        data.Config.Values["Klimadaten_Port"] = ((IPEndPoint)listener.LocalEndpoint).Port;
        var anlagen = await new CVorgang { Data = data, Ausfallmarke = mark }.BerechneErgebnis(TestContext.Current.CancellationToken);
        // The request is complete only after the calculation has connected, so the data passed in
        // must lead to a call of the service.
        return (anlagen, await service);

        async Task<string> Serve()
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var buffer = new byte[4096];
            var length = await stream.ReadAsync(buffer);
            await stream.WriteAsync(Encoding.ASCII.GetBytes(reply));
            return Encoding.ASCII.GetString(buffer, 0, length);
        }
    }
}
