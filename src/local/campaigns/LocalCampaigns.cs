/*
 * Reads a book of player resources and messages in Start, then shows a message when SendEvent
 * brings the event it waits for. Used messages leave the book, which lives in memory only, so the
 * next run has them again.
 */
using System.Text.Json;
using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>
/// Campaigns from "campaigns.json" beside the player's files, or from the file that the setting "campaigns" names:
/// what the player's resources say, and messages with the event for which each waits. One comes once in a run.
/// </summary>
public sealed class LocalCampaigns(string folder) : ICampaigns
{
    sealed record Message(string Event, string Title, string Text) : ICampaign
    {
        /// <summary>
        /// The names must be equal, including upper and lower case.
        /// </summary>
        public bool CanTrigger(string eventName) => eventName == Event;
    }

    sealed record Book(Dictionary<string, Dictionary<string, string>> Resources, List<Message> Campaigns);

    static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    /// <summary>
    /// Empty until Start has read a file, so the other methods work before that and find nothing.
    /// </summary>
    Book book = new([], []);

    public bool IsInitialized { get; private set; }
    public IReadOnlyList<ICampaign> Campaigns => book.Campaigns;

    public event Action? Dismissed;

    public void Start(int appId, string appKey)
    {
        string file = Settings.Get("campaigns") is not "" and var named ? named : Path.Combine(folder, "campaigns.json");
        // Without a file IsInitialized stays false.
        if (!File.Exists(file)) return;
        try
        {
            // If the file lacks one of the two parts, the former book stays, and it still counts
            // as initialised.
            book = JsonSerializer.Deserialize<Book>(File.ReadAllText(file), options) is { Resources: not null, Campaigns: not null } read ? read : book;
            IsInitialized = true;
        }
        catch (JsonException e) { Log.Error($"{file} can't be read", this, e); }
    }

    public void GetUserResources(Action<IReadOnlyDictionary<string, Dictionary<string, string>>> done, Action<Exception> failed) => done(book.Resources);

    public void SendEvent(string eventName)
    {
        // Takes the first match in the order of the file. With two messages for one event, the
        // first sending shows one and the second the other.
        if (book.Campaigns.Find(c => c.CanTrigger(eventName)) is not { } message) return;
        book.Campaigns.Remove(message);
        var popup = Kit.Popup(message.Title, Kit.Row(Kit.Hero("sorrel", "sorrel-happy"), Kit.Sentence(message.Text, 46, 336).Aligned(Anchor.Left)), Kit.Button("ok", height: 138).Named("OK")).Named("Campaign message");
        // The game has its own behind it.
        popup.Image("Dark").Colour = default;
        var screen = new SceneObject("Message") { new Canvas { Order = 901 }, popup }.Live();
        // The back key does the same as a click on OK, so both ways run the one handler below,
        // which also takes the key's action away again.
        var key = new ZKBackKeyAction(popup.Button("OK").Click);
        ZKBackKeyManager.Instance.PushAction(key);
        popup.Button("OK").Clicked += () =>
        {
            ZKBackKeyManager.Instance.RemoveAction(key);
            // The screen is destroyed only when the closing motion completes; Dismissed doesn't
            // wait for that.
            popup.Get<PopupMotion>()!.Close().OnComplete(screen.Destroy).Play();
            Dismissed?.Invoke();
        };
        popup.Get<PopupMotion>()!.Open().Play();
    }
}
