using System.Globalization;
using Pelvora.Tests.Cloud;

namespace Pelvora.Bench;

/// <summary>For trials by hand: the program is started with PELVORA_CLOUD_HOST set to the printed address.</summary>
internal sealed class CloudCommand : IBenchmark
{
    private const int StandardPort = 5080;

    public string Name => "cloud";

    public string Summary => "a stand-in for the cloud service; type how it answers: STATUS [BODY], slow SECONDS, half, silent, ok";

    public void Run(string[] args)
    {
        using var cloud = new StandInCloud(args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : StandardPort);
        // Taken before the handler below replaces it; taken afterwards, the handler would call
        // itself without end.
        var answer = cloud.Answer;
        cloud.Answer = request =>
        {
            Console.WriteLine($"{request.FirstLine}, {new FileInfo(request.BodyFile).Length} bytes in {request.BodyFile}");
            return answer(request);
        };
        Console.WriteLine($"PELVORA_CLOUD_HOST={cloud.Address} (end with Ctrl+D)");
        while (Console.ReadLine() is { } line)
            answer = Parse(line) ?? answer;
    }

    private static Func<CloudRequest, CloudReply>? Parse(string line)
    {
        var words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        var rest = words.Length > 1 ? words[1] : "";
        switch (words[0])
        {
            case "ok":
                return StandInCloud.Accept;
            case "half":
                return request => StandInCloud.Accept(request) with { IsHalf = true };
            case "silent":
                return request => StandInCloud.Accept(request) with { Until = Task.Delay(Timeout.Infinite) };
            // Read with the invariant culture, "slow 2.5" means 2.5 seconds although Main sets
            // German. "slow" without a number ends in the message below.
            case "slow" when double.TryParse(rest, CultureInfo.InvariantCulture, out var seconds):
                return request => StandInCloud.Accept(request) with { Until = Task.Delay(TimeSpan.FromSeconds(seconds)) };
            case var status when int.TryParse(status, CultureInfo.InvariantCulture, out var number):
                return _ => new CloudReply(number, rest);
            default:
                Console.WriteLine("not understood: " + line);
                return null;
        }
    }
}
