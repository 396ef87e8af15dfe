using System.Text.Json;

namespace ZKQuorl;

public enum AdsConfigOrigin { Remote, Local, Dummy }

public enum StoreName { Google, Apple, Amazon }

/// <summary>What distinguishes one build of the game from another. There is exactly one.</summary>
public sealed class BuildConfig : Asset
{
    public enum BuildType { Dev, Prod, Rc }

    static readonly JsonSerializerOptions readable = new() { WriteIndented = true };
    static readonly PerWorld<BuildConfig> found = new(Find);

    public bool IsRelease { get; init; }
    /// <summary>As the debug console shows it.</summary>
    public string BuildString { get; init; } = "";
    public string BuildVersion { get; init; } = "";
    public int VersionCode { get; init; }
    /// <summary>The debug console, the QA tools and jumps between screens.</summary>
    public bool DebugTools { get => field || Settings.Get("tools") == "on"; init; }
    public AdsConfigOrigin AdsConfigOrigin { get => Enum.TryParse(Settings.Get("ads"), ignoreCase: true, out AdsConfigOrigin origin) ? origin : field; init; }
    public bool Assertions { get; init; }
    public bool IsServerDevEnvironment { get; init; }
    public bool DebugLogs { get; init; }
    public StoreName Store { get; init; }

    // Where a build has no such page, nothing leads to it.
    public string TermsPage { get => Secret(field, nameof(TermsPage)); init; } = "";
    public string PrivacyPage { get => Secret(field, nameof(PrivacyPage)); init; } = "";
    /// <summary>Where players of this build can rate it.</summary>
    public string StorePage { get => Secret(field, nameof(StorePage)); init; } = "";

    // Keys are empty in the content. Whoever releases a build says them in its settings.
    public string GameBuildKey { get => Secret(field, nameof(GameBuildKey)); init; } = "";
    public string AppStoreId { get; init; } = "";
    public string FacebookAppid { get; init; } = "";
    public string AppsFlyerKey { get => Secret(field, nameof(AppsFlyerKey)); init; } = "";
    public string IosAppId { get; init; } = "";
    public string GcmNumber { get; init; } = "";
    public string SenderId { get; init; } = "";
    public string BundleId { get; init; } = "";
    public string GitCommit { get; init; } = "";
    public string SwrveAppKey { get => Secret(field, nameof(SwrveAppKey)); init; } = "";
    public string SwrveAppId { get; init; } = "";
    public string AdmobAppIdAndroid { get; init; } = "";
    public string AdmobAppIdIos { get; init; } = "";

    public bool DebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    /// <summary>The store's name as folders and requests use it.</summary>
    public string StoreString => Store.ToString().ToLowerInvariant();

    public static BuildConfig Get() => found.Value;

    static BuildConfig Find() => Resources.LoadAll<BuildConfig>("BuildConfig") switch
    {
        [var only] => only,
        [] => throw new InvalidOperationException("Could not find any BuildConfig. Create a config asset at the resources folder."),
        _ => throw new InvalidOperationException("Multiple BuildConfig files found. Please remove exceeding configs."),
    };

    static string Secret(string value, string name) => value != "" ? value : Settings.Get(name);

    /// <summary>All of it as JSON, for the debug console. Keys are only said to be there.</summary>
    public override string ToString() => Secrets.Hide(JsonSerializer.Serialize(
        GetType().GetProperties().Where(p => p.CanWrite && p.DeclaringType == GetType()).ToDictionary(
            p => char.ToLowerInvariant(p.Name[0]) + p.Name[1..],
            p => p.GetValue(this) is Enum value ? value.ToString() : p.GetValue(this)), readable));
}
