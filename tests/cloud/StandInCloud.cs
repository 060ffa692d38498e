using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Pelvora.Tests.Cloud;

/// <summary>
/// A cloud service on this machine that takes logins and uploads and answers as it is told: with any status, slowly, by
/// halves, or not at all. What is uploaded goes into files, so that its size costs no memory.
/// </summary>
public sealed class StandInCloud : IDisposable
{
    public const string Credential = "credential-of-the-service";

    private readonly TcpListener m_listener;
    private readonly CancellationTokenSource m_end = new();
    private readonly DirectoryInfo m_bodies = Directory.CreateTempSubdirectory("pelvora-cloud");

    public StandInCloud(int port = 0)
    {
        m_listener = new TcpListener(IPAddress.Loopback, port);
        m_listener.Start();
        _ = AcceptAsync();
    }

    public string Address => "http://" + m_listener.LocalEndpoint;

    public ConcurrentQueue<CloudRequest> Requests { get; } = [];

    /// <summary>Replies to every request, once its body is there.</summary>
    public Func<CloudRequest, CloudReply> Answer { get; set; } = Accept;

    /// <summary>Reads no more than this of a body, and then nothing: the sender stands still.</summary>
    public long LongestBody { get; set; } = long.MaxValue;

    /// <summary>It has read as much of a body as it may.</summary>
    public bool StandsStill { get; private set; }

    /// <summary>What a working service says.</summary>
    public static CloudReply Accept(CloudRequest request) => request.Operation switch
    {
        "Account" => new CloudReply(200, $$"""{"UUID":"0f3c8a52-5b0e-4a5c-9f0e-2f7f8f1f6f11","encoded":"{{Credential}}"}"""),
        "DataSync" => new CloudReply(200, """{"ErrorCode":"0"}"""),
        _ => new CloudReply(404),
    };

    public void Dispose()
    {
        m_end.Cancel();
        m_listener.Stop();
        m_bodies.Delete(true);
    }

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
                _ = ServeAsync(await m_listener.AcceptTcpClientAsync(m_end.Token));
        }
        catch (Exception ex) when (ex is OperationCanceledException or SocketException or ObjectDisposedException)
        {
            // The service has ended.
        }
    }

    private async Task ServeAsync(TcpClient client)
    {
        using var connection = client;
        await using var stream = client.GetStream();
        try
        {
            // Whoever only looks whether somebody is there sends no request.
            if (await ReadRequestAsync(stream) is not { } request)
                return;

            Requests.Enqueue(request);
            var reply = Answer(request);
            await reply.Until.WaitAsync(m_end.Token);
            var body = Encoding.UTF8.GetBytes(reply.Body);
            var head = string.Create(CultureInfo.InvariantCulture,
                $"HTTP/1.1 {reply.Status} Reply\r\nContent-Length: {body.Length}\r\nConnection: close\r\n{reply.Header}\r\n");
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head), m_end.Token);
            await stream.WriteAsync(reply.IsHalf ? body.AsMemory(0, body.Length / 2) : body, m_end.Token);
        }
        catch (Exception ex) when (ex is OperationCanceledException or IOException)
        {
            // The other side, or the service, has ended.
        }
    }

    private async Task<CloudRequest?> ReadRequestAsync(NetworkStream stream)
    {
        var lines = new List<string>();
        while (await ReadLineAsync(stream) is { Length: > 0 } line)
            lines.Add(line);
        if (lines.Count == 0)
            return null;

        var headers = lines.Skip(1).Select(line => line.Split(": ", 2))
            .ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase);
        var bodyFile = Path.Combine(m_bodies.FullName, Guid.NewGuid().ToString("N") + ".sdb");
        await using (var file = File.Create(bodyFile))
        {
            var rest = long.Parse(headers.GetValueOrDefault("Content-Length", "0"), CultureInfo.InvariantCulture);
            var piece = new byte[256 * 1024];
            while (rest > 0)
            {
                if (file.Position >= LongestBody)
                {
                    StandsStill = true;
                    await Task.Delay(Timeout.Infinite, m_end.Token);
                }

                var length = await stream.ReadAsync(piece.AsMemory(0, (int)Math.Min(rest, piece.Length)), m_end.Token);
                if (length == 0)
                    throw new IOException("The sender has gone.");
                await file.WriteAsync(piece.AsMemory(0, length), m_end.Token);
                rest -= length;
            }
        }

        return new CloudRequest(lines[0], headers, bodyFile);
    }

    private async Task<string> ReadLineAsync(NetworkStream stream)
    {
        var line = new StringBuilder();
        var letter = new byte[1];
        while (await stream.ReadAsync(letter, m_end.Token) == 1 && letter[0] != '\n')
            line.Append((char)letter[0]);
        return line.ToString().TrimEnd('\r');
    }
}

/// <param name="BodyFile">Holds the body until the service ends.</param>
public sealed record CloudRequest(string FirstLine, IReadOnlyDictionary<string, string> Headers, string BodyFile)
{
    /// <summary>The last part of the path: "Account" or "DataSync".</summary>
    public string Operation => FirstLine.Split(' ')[1].Split('/')[^1];
}

public sealed record CloudReply(int Status, string Body = "")
{
    /// <summary>The reply is held back until this ends.</summary>
    public Task Until { get; init; } = Task.CompletedTask;

    /// <summary>Only half of the body is sent before the connection ends.</summary>
    public bool IsHalf { get; init; }

    /// <summary>Further header lines, each with its end.</summary>
    public string Header { get; init; } = "";
}
