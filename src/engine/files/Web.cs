using System.Text;

namespace Engine;

/// <summary>What came back. Without an answer from the other side the status is 0 and the error says why.</summary>
public sealed record WebAnswer(int Status, byte[] Body, string? Error = null)
{
    public bool IsGood => Error is null && Status < 400;
    public string Text => Encoding.UTF8.GetString(Body);
}

/// <summary>Requests over HTTP. Whatever happens, each is answered once, on the main thread. Without seconds it may take as long as it likes.</summary>
public static class Web
{
    public static WebCall Get(string address, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) =>
        new(new(HttpMethod.Get, Read(address)), headers, seconds);

    public static WebCall Post(string address, string body, IReadOnlyDictionary<string, string>? headers = null, float seconds = 30) =>
        new(new(HttpMethod.Post, Read(address)) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) }, headers, seconds);

    // Without an address nothing is sent, and that is the answer.
    static Uri? Read(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri : null;
}

/// <summary>A request under way.</summary>
public sealed class WebCall : IWait
{
    const float LongestWait = 86_400;
    // Much more than the game asks for. All of it lies in memory.
    const long LargestAnswer = 256 << 20;

    readonly CancellationTokenSource stop = new();

    internal WebCall(HttpRequestMessage request, IReadOnlyDictionary<string, string>? headers, float seconds)
    {
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content?.Headers.TryAddWithoutValidation(name, value);
        if (seconds > 0) stop.CancelAfter(TimeSpan.FromSeconds(MathF.Min(seconds, LongestWait)));
        var client = World.Current.Client;
        Answer = Promise.Of(Task.Run(() => Send(client, request)));
    }

    /// <summary>Never fails: a failure is an answer too.</summary>
    public Promise<WebAnswer> Answer { get; }

    /// <summary>Bytes that have arrived, and how many there will be if the other side said so.</summary>
    public long Received { get; private set; }
    public long? Length { get; private set; }

    public bool IsOver => Answer.IsSettled;

    public void Cancel() => stop.Cancel();

    async Task<WebAnswer> Send(HttpClient client, HttpRequestMessage request)
    {
        try
        {
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop.Token);
            Length = response.Content.Headers.ContentLength;
            return new((int)response.StatusCode, await Receive(await response.Content.ReadAsStreamAsync(stop.Token)));
        }
        catch (OperationCanceledException) { return new(0, [], "the request took too long or was cancelled"); }
        catch (Exception e) when (e is HttpRequestException or IOException or InvalidOperationException or NotSupportedException) { return new(0, [], e.Message); }
    }

    async Task<byte[]> Receive(Stream from)
    {
        var all = new MemoryStream();
        var part = new byte[64 * 1024];
        long largest = Math.Min(Length ?? LargestAnswer, LargestAnswer);
        for (int read; (read = await from.ReadAsync(part, stop.Token)) > 0; Received += read)
        {
            if (Received + read > largest) throw new IOException($"more than {largest} bytes came");
            all.Write(part, 0, read);
        }
        return all.ToArray();
    }
}
