namespace Pelvora.Cloud;

/// <summary>How far a <see cref="WebAsync"/> has come.</summary>
public sealed class RequestState
{
    public required HttpRequestMessage webRequest { get; init; }

    public HttpResponseMessage? webResponse { get; internal set; }

    public Stream? requestStream { get; internal set; }

    /// <summary>The step that failed, "request", "write" or "response"; empty while none has.</summary>
    public string errorState { get; internal set; } = "";

    public string errorMessage { get; internal set; } = "";
}
