/*
 * Answers the game's web requests from a listener on this machine. Listen takes the calls and
 * hands each to Serve, which waits as the setting "server" says, gets status and body from Answer
 * and sends them. Bundles skip that wait and go out through Delivery, which has a setting of its
 * own. Disposing closes the listener, and that ends the loop.
 */
using System.Net;
using System.Text;
using System.Text.Json;

namespace Local;

/// <summary>The maker's back end on this machine, for when there is a setting "server". A file such as "backend/ads-config/v1/configs.json" beside the player's files is an answer, too.</summary>
public sealed class LocalBackEnd : IDisposable
{
    readonly HttpListener listener;
    readonly string answers, bundles;

    public LocalBackEnd(string folder, string bundles)
    {
        answers = Path.Combine(folder, "backend");
        this.bundles = bundles;
        listener = OwnListener.Start(out string address);
        Address = address;
        // Started last, because answering needs both folders and the address.
        _ = Task.Run(Listen);
    }

    public string Address { get; }

    async Task Listen()
    {
        while (listener.IsListening)
        {
            HttpListenerContext call;
            // Closing the listener makes the pending wait throw, which is the normal way out.
            try { call = await listener.GetContextAsync().ConfigureAwait(false); }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { return; }
            // Not awaited, so a slow or stalled answer doesn't hold up the next call.
            _ = Serve(call);
        }
    }

    async Task Serve(HttpListenerContext call)
    {
        bool isBundle = call.Request.Url!.AbsolutePath.StartsWith("/bundles/");
        try
        {
            // What it says when it fails before there is an answer.
            call.Response.StatusCode = 503;
            if (!isBundle) await Mood.Answer("server").ConfigureAwait(false);
            var (status, body) = Answer(call.Request);
            call.Response.StatusCode = status;
            // Has to be set before the first byte of the body goes out.
            call.Response.ContentLength64 = body.Length;
            if (isBundle) await Delivery.Send(body, call.Response.OutputStream).ConfigureAwait(false);
            else await call.Response.OutputStream.WriteAsync(body).ConfigureAwait(false);
            call.Response.Close();
        }
        // Who hung up doesn't want the rest.
        catch (Exception e) when (e is IOException or HttpListenerException) { call.Response.Abort(); }
    }

    (int Status, byte[] Body) Answer(HttpListenerRequest request)
    {
        var path = request.Url!.AbsolutePath.Trim('/');
        // A file comes before the built-in answers and can replace them: "/ads-config/v1/configs"
        // looks for "ads-config/v1/configs.json" in the folder.
        if (Inside(answers, path + ".json") is { } file) return (200, File.ReadAllBytes(file));
        // A pattern fits only a path with exactly its number of segments. A bundle that can't be
        // found fails its condition and falls through to 404.
        return path.Split('/') switch
        {
            ["auth", "v3", "users"] when request.QueryString["fb_ids"] is { } id => Json(new Dictionary<string, object> { [id] = new { gameId = "player-" + id } }),
            ["auth", "v3", "users", "actions", "facebook", "login"] => Json(new { token = "identity" }),
            ["auth", "v3", "users", var user, "actions", "game-login"] => Json(new { save = "", token = "game", game_user_id = "player-" + user }),
            ["push", "v2", "user", "me", "register-token"] => (200, []),
            ["dlc", "v1", "dlcs", var bundle, "download"] when Pack(bundle) is { } packed => Json(new
            {
                dlc_name = bundle, url = $"{Address}/bundles/{bundle}", content_type = "application/zip", content_id = BundleArchive.ContentId(packed),
                dlc_size = packed.Length, raw_size = packed.Length / 1000 + 1, integrity = BundleArchive.Checksum(packed).ToString(), integrity_algorithm = "sha256-32",
            }),
            ["bundles", var bundle] when Pack(bundle) is { } packed => (200, packed),
            _ => (404, Encoding.UTF8.GetBytes("""{ "title": "Not found" }""")),
        };
    }

    static (int, byte[]) Json(object answer) => (200, JsonSerializer.SerializeToUtf8Bytes(answer));

    /// <summary>
    /// Packs on each call, once for the description and again for the download. The size and
    /// checksum told in the first hold for the second only if both packings give the same bytes.
    /// </summary>
    byte[]? Pack(string bundle) => Inside(bundles, Path.Combine(bundle, "bundle.json")) is { } index ? BundleArchive.Pack(Path.GetDirectoryName(index)!) : null;

    static string? Inside(string folder, string path) => new ContentFolder(folder).File("", path);

    public void Dispose() => listener.Close();
}
