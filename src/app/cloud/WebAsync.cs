using System.Net;
using System.Net.Http.Headers;

namespace Pelvora.Cloud;

/// <summary>
/// One HTTP request in steps, each with a time limit: open its body, write it piece by piece, wait for the reply. No step
/// throws; after a failure, which <see cref="requestState"/> tells, the following ones do nothing.
/// </summary>
public sealed class WebAsync : IDisposable
{
    public const int TIMEOUT = 60;

    private readonly HttpClient m_client;
    private readonly RequestBody m_body;
    private readonly CancellationTokenSource m_abort = new(System.Threading.Timeout.InfiniteTimeSpan, CloudService.Time);
    private Task<HttpResponseMessage>? m_sending;

    public WebAsync(HttpRequestMessage webRequest, HttpClient client, long bodyLength, string? contentType = null)
    {
        requestState = new RequestState { webRequest = webRequest };
        m_client = client;
        webRequest.Content = m_body = new RequestBody(bodyLength);
        if (contentType is not null)
            m_body.Headers.ContentType = new MediaTypeHeaderValue(contentType);
    }

    public RequestState requestState { get; }

    public bool HasFailed => requestState.errorState.Length > 0;

    /// <summary>A step took too long; <see cref="OnTimeout"/> has told so.</summary>
    public bool HasTimedOut { get; private set; }

    /// <summary>How long a step may take.</summary>
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(TIMEOUT);

    /// <summary>A step took too long. Whoever has better words for that replaces the message.</summary>
    public Action OnTimeout { get; init; } = () => ErrorHandler.ShowNoAnswer("Request abgebrochen");

    public Task GetRequestStream() => RunStep("request", async () =>
    {
        m_sending = m_client.SendAsync(requestState.webRequest, m_abort.Token);
        if (await Task.WhenAny(m_sending, m_body.Opened) == m_sending)
            await m_sending;
        requestState.requestStream = await m_body.Opened;
    });

    public Task Write(ReadOnlyMemory<byte> bytes) => RunStep("write", async () =>
    {
        if (requestState.requestStream is not { } stream)
            throw new InvalidOperationException("No stream defined");
        await stream.WriteAsync(bytes, m_abort.Token);
    });

    public Task GetResponse() => RunStep("response", async () =>
    {
        if (m_sending is null)
            throw new InvalidOperationException("No webrequest defined");
        m_body.Complete();
        requestState.webResponse = await m_sending;
    });

    public void Dispose()
    {
        m_abort.Cancel();
        m_body.Complete();
        requestState.webResponse?.Dispose();
        requestState.webRequest.Dispose();
    }

    private async Task RunStep(string name, Func<Task> step)
    {
        if (HasFailed)
            return;

        m_abort.CancelAfter(Timeout);
        try
        {
            await step();
            m_abort.CancelAfter(System.Threading.Timeout.InfiniteTimeSpan);
        }
        catch (Exception ex) when (ex is HttpRequestException or IOException or InvalidOperationException or OperationCanceledException)
        {
            requestState.errorState = name;
            requestState.errorMessage = ex.GetBaseException().Message;
            HasTimedOut = m_abort.IsCancellationRequested;
            if (HasTimedOut)
                OnTimeout();
        }
    }

    /// <summary>Hands its stream to the steps instead of writing anything itself.</summary>
    private sealed class RequestBody(long length) : HttpContent
    {
        private readonly TaskCompletionSource<Stream> m_opened = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private readonly TaskCompletionSource m_completed = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Task<Stream> Opened => m_opened.Task;

        public void Complete() => m_completed.TrySetResult();

        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            m_opened.TrySetResult(stream);
            return m_completed.Task;
        }

        protected override bool TryComputeLength(out long computed)
        {
            computed = length;
            return true;
        }
    }
}
