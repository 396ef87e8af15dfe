using System.Text.Json.Nodes;
using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>A player with two friends, for when the setting "friends" is "on", and the ways in which such a network can answer.</summary>
public sealed class LocalFriends(string folder) : ISocialClient
{
    readonly string file = Path.Combine(folder, "friends.json");
    readonly JsonObject me = Person("1001", "Hazel");
    readonly JsonArray friends = [Person("1002", "Basil"), Person("1003", "Sorrel")], requests = [];
    int lastRequest;

    public bool IsInitialized => Settings.Get("friends") != "";
    public bool IsLoggedIn => IsInitialized && File.Exists(file);
    public SocialToken? Token => IsLoggedIn ? new(File.ReadAllText(file), "1001") : null;

    static JsonObject Person(string id, string name) => new()
    {
        ["id"] = id, ["name"] = name, ["picture"] = new JsonObject { ["data"] = new JsonObject { ["url"] = "" } },
    };

    public void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer> done) => Answer(done, () =>
    {
        File.WriteAllText(file, "token-of-hazel");
        return new(Text: "{}");
    });

    public void LogOut() => File.Delete(file);

    public void Ask(string path, SocialMethod method, Action<SocialAnswer> done) => Answer(done, () => new(Text: method switch
    {
        SocialMethod.Delete => Remove(path),
        _ when path.Contains("friends") => new JsonObject { ["friends"] = new JsonObject { ["data"] = friends.DeepClone() } }.ToJsonString(),
        _ when path.Contains("apprequests") => new JsonObject { ["apprequests"] = new JsonObject { ["data"] = requests.DeepClone() } }.ToJsonString(),
        _ => me.ToJsonString(),
    }));

    string Remove(string path)
    {
        foreach (var request in requests.Where(r => path.Contains(r!["id"]!.ToString())).ToArray()) requests.Remove(request);
        return "{}";
    }

    /// <summary>Friends answer at once: with a gift, or with the wish for one.</summary>
    public void Send(SocialMessage message, Action<SocialAnswer> done) => Answer(done, () =>
    {
        var to = message.To ?? [.. friends.Select(f => f!["id"]!.ToString())];
        foreach (var friend in friends.Where(f => to.Contains(f!["id"]!.ToString())))
            requests.Add(new JsonObject
            {
                ["id"] = $"{++lastRequest}_1001", ["action_type"] = message.AsksForIt ? "send" : "askfor", ["message"] = message.Text, ["data"] = message.Data,
                ["object"] = new JsonObject { ["id"] = message.ObjectId, ["title"] = message.Title },
                ["from"] = friend!.DeepClone(), ["to"] = me.DeepClone(), ["created_time"] = Time.UtcNow.ToString("o"),
            });
        return new(Text: "{}", Recipients: to);
    });

    static void Answer(Action<SocialAnswer> done, Func<SocialAnswer> answer) =>
        Mood.Answer("friends").ToPromise().Then(() => done(answer()), error => done(new(error.Message)));
}
