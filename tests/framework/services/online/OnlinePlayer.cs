using System.Net;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

/// <summary>Somebody who plays with a connection: the real modules over a small world outside.</summary>
sealed class OnlinePlayer : HttpMessageHandler, IIdentities, ICloudFiles, IGameSaveManager
{
    /// <summary>One project's users. Who signs in waits while the door is closed.</summary>
    public sealed class Project : IIdentity
    {
        public TaskCompletionSource? Door { get; set; }
        public int Entered { get; private set; }
        public IdentityUser? User { get; set; }
        public bool GivesTokens { get; set; } = true;

        public async Task SignInAnonymously()
        {
            Entered++;
            if (Door is { } door) await door.Task;
            User ??= new("visitor", true);
        }

        public Task SignIn(string token)
        {
            if (token == "") return Task.FromException(new ArgumentException("no token"));
            User = new("owner of " + token, false);
            return Task.CompletedTask;
        }

        public Task<string> GetToken() => GivesTokens ? Task.FromResult("secret of " + User!.Id) : Task.FromException<string>(new IOException("no tokens today"));
        public void SignOut() => User = null;
    }

    /// <summary>Whoever sets a time limit finds it over.</summary>
    public sealed class Impatience : TimeProvider
    {
        public override System.Threading.ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            base.CreateTimer(callback, state, TimeSpan.Zero, period);
    }

    readonly ContentFolders folder = new(("content/resources/BuildConfig/Test.json", """{ "$type": "BuildConfig" }"""), ("data/mine", ""));

    public OnlinePlayer()
    {
        World = new() { Content = new(folder.Path("content")), Data = folder.Path("data"), Network = this };
        Settings.Set("BackEnd", "http://maker");
        Settings.Set("BackEndDevelopment", "http://maker");
        (OutsideServices.Identities, OutsideServices.CloudFiles) = (this, this);
        ZKApp.Auth = Auth = new();
        Auth.Initialize();
        var versions = new Game();
        Archive = ZKSaveArchiveFactory.Create(this, versions, [LibraryDatabase.FilePath]);
        ZKApp.CloudSave = Saves = CloudSaveFactory.Create(this, CloudStorageFactory.Create(Auth), Archive, new SaveFileEncoder());
        var reports = new SocialAnalytics(ZKAnalytics.Instance);
        ZKApp.Social = Friends = new(reports);
        ZKApp.Login = Login = new(Auth, Friends, Saves, reports);
        Login.Initialize();
    }

    public World World { get; }
    public Listener Log { get; } = new();
    public Project Player { get; } = new();
    public Project Person { get; } = new();
    public ZKAuth Auth { get; }
    public ZKLogin Login { get; }
    public ZKSocial Friends { get; }
    public ZKSaveArchive Archive { get; }
    public ICloudSaveServices Saves { get; }

    IIdentity IIdentities.Game => Player;
    IIdentity IIdentities.Open(string project, string applicationId, string key) => Person;

    public string Path(string path) => folder.Path(path);
    public void Write(string path, string text) => folder.Write(path, text);

    /// <summary>What the back end answers. Without an answer it can't be reached.</summary>
    public Func<HttpRequestMessage, HttpContent?> Answer { get; set; } = _ => null;
    public List<string> Asked { get; } = [];

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        string body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(stop);
        lock (Asked) Asked.Add($"{request.RequestUri!.PathAndQuery} {body}".Trim());
        return Answer(request) is { } content ? new(HttpStatusCode.OK) { Content = content } : new(HttpStatusCode.ServiceUnavailable);
    }

    public Dictionary<string, byte[]> Cloud { get; } = [];
    /// <summary>Comes once, in place of what the cloud holds.</summary>
    public Task<byte[]>? NextFile { get; set; }

    /// <summary>What is uploaded arrives, but nobody hears it.</summary>
    public bool LosesAnswers { get; set; }

    public Task<ZKCloudStorageMetadata> Put(string path, byte[] content, ZKCloudStorageMetadataChange? change)
    {
        Cloud[path] = content;
        return LosesAnswers ? Task.FromException<ZKCloudStorageMetadata>(new IOException("no answer")) : Task.FromResult(new ZKCloudStorageMetadata(path, "", null, content.Length, change?.CustomMetadata));
    }

    public Task<string> GetAddress(string path) => Task.FromResult(path);

    public Task<byte[]> Get(string path, long largestSize)
    {
        var next = NextFile;
        NextFile = null;
        return next ?? (Cloud.TryGetValue(path, out var file) ? Task.FromResult(file) : throw new CloudFilesException(CloudFilesException.NotFound, "there is no save"));
    }

    /// <summary>Which save the player wants when there are two.</summary>
    public CloudSaveConflictSolution Choice { get; set; }
    public string GetGameInformation() => "";
    public ICollection<string> GetFilesPathsToSave() => [Path("data/mine")];
    public Promise<CloudSaveConflictResult> ResolveSaveConflict(ISaveFileHeader local, ISaveFileHeader remote) => Promise<CloudSaveConflictResult>.Resolved(new(Choice, true));

    public void Until(Func<bool> done, float frame = .01f) => World.Until(done, frame);

    /// <summary>What became of it: a text, or why there is none.</summary>
    public string ResultOf<T>(Promise<T> promise, Func<T, string> tell)
    {
        string? result = null;
        promise.Then(value => { result = tell(value); }, error => result = error.Message);
        Until(() => result is not null);
        return result!;
    }

    public string ResultOf(Promise promise) => ResultOf(promise.Then(() => Promise<string>.Resolved("went well")), text => text);

    protected override void Dispose(bool disposing)
    {
        Log.Dispose();
        World.Quit();
        (OutsideServices.Identities, OutsideServices.CloudFiles, OutsideServices.Social, OutsideServices.Notifications) = (null, null, null, null);
        LibraryDatabase.Instance.Dispose();
        folder.Dispose();
    }
}
