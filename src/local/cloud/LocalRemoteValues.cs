using System.Text.Json;
using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>Remote values from "remote.json" beside the player's files. The setting "remote" makes the answer fail or come late, and one with the name of a value takes its place.</summary>
public sealed class LocalRemoteValues(string folder) : IRemoteValues
{
    IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    Dictionary<string, string> fetched = [], active = [];

    public FetchStatus LastFetch { get; private set; } = FetchStatus.Pending;
    public string FailureReason { get; private set; } = "";
    public bool DeveloperMode { get; set; }

    public void SetDefaults(IReadOnlyDictionary<string, string> values) => defaults = values;
    public void Activate() => active = fetched;
    public string? Read(string key) => Settings.Get(key) is not "" and var set ? set : active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key);

    public async Task Fetch()
    {
        string way = Settings.Get("remote");
        // Otherwise it answers at once: a game that is driven faster than real time would give up while another thread still reads.
        if (way == "late") await Task.Delay(15_000).ConfigureAwait(false);
        if (way == "fail") throw new IOException("the remote values can't be reached");
        string file = Path.Combine(folder, "remote.json");
        try
        {
            using var json = JsonDocument.Parse(File.Exists(file) ? File.ReadAllText(file) : "{}");
            fetched = json.RootElement.EnumerateObject().ToDictionary(m => m.Name, m => m.Value.ValueKind == JsonValueKind.String ? m.Value.GetString()! : m.Value.GetRawText());
            LastFetch = FetchStatus.Success;
        }
        catch (JsonException e)
        {
            LastFetch = FetchStatus.Failure;
            FailureReason = e.Message;
        }
    }
}
