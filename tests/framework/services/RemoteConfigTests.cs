using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class RemoteConfigTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => OutsideServices.RemoteValues = null;

    [Theory]
    [InlineData("""{"a":1,"b":{"c":2}}""", """{"b":{"c":9,"d":4},"e":5}""", """{"a":1,"b":{"c":2,"d":4},"e":5}""")]
    [InlineData("[1,2]", "[1,2,3]", "[1,2]")]
    [InlineData("""{"a":[1]}""", """{"a":{"b":2}}""", """{"a":{"b":2}}""")]
    [InlineData("plain", """{"a":1}""", """{"a":1}""")]
    [InlineData("plain", "\"other\"", "plain")]
    [InlineData("", """{"a":1}""", "")]
    [InlineData("{broken", """{"a":1}""", """{"a":1}""")]
    [InlineData("{broken", "[broken", null)]
    [InlineData("""{"a":1,"a":2}""", """{"a":3}""", """{"a":3}""")]
    [InlineData("{}", "[broken", "{}")]
    [InlineData("""{"a":null,"b":[null,{"c":null}]}""", """{"a":1}""", """{"b":[{}],"a":1}""")]
    public void ARemoteValueIsCompletedByTheBuiltIn(string remote, string builtIn, string? whole) =>
        Assert.Equal(whole, RemoteConfigFallbackStrategy.Complement(remote, builtIn));

    sealed class Source : IRemoteValues
    {
        public TaskCompletionSource Answer { get; } = new();
        public Dictionary<string, string> Fetched { get; } = [];
        public bool Active { get; private set; }
        public void SetDefaults(IReadOnlyDictionary<string, string> values) { }
        public Task Fetch() => Answer.Task;
        public FetchStatus LastFetch => FetchStatus.Success;
        public string FailureReason => "";
        public void Activate() => Active = true;
        public string? Read(string key) => Active ? Fetched.GetValueOrDefault(key) : null;
        public bool DeveloperMode { set { } }
    }

    [Theory]
    [InlineData("answers")]
    [InlineData("fails")]
    [InlineData("late")]
    public void TheStartWaitsForAnAnswerButNeverLongerThanTenSeconds(string how)
    {
        var source = new Source { Fetched = { ["experiment_1"] = "red" } };
        OutsideServices.RemoteValues = source;
        var config = new ZKRemoteConfig();
        config.Initialize();
        world.Frame(.1f);
        Assert.False(config.Initialized());
        if (how == "answers") source.Answer.SetResult();
        if (how == "fails") source.Answer.SetException(new IOException("no way"));
        if (how == "late")
        {
            for (int i = 0; i < 19; i++) world.Frame(.5f);
            Assert.False(config.Initialized());
            for (int i = 0; i < 3; i++) world.Frame(.5f);
        }
        else world.Until(config.Initialized, frame: 0);
        Assert.True(config.Initialized());
        Assert.Equal(how == "answers" ? "red" : "\"empty\"", config.GetValue("experiment_1"));
    }

    [Fact]
    public void AValueThatCannotBeReadLeavesTheBuiltIn()
    {
        var source = new Source { Fetched = { ["Economy"] = """{ "LifeRefillPrice": "dear" }""" } };
        source.Activate();
        OutsideServices.RemoteValues = source;
        var config = new ZKRemoteConfig();
        config.Initialize();
        Assert.Equal(-1, config.GetValue<Dictionary<string, int>>("Economy")!["LifeRefillPrice"]);
    }
}
