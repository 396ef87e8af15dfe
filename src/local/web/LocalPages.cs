using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>The player's own browser, which tells only of the maker's pages where it goes. With the setting "landing" nothing opens, and the player comes to that page after a moment.</summary>
public sealed class LocalPages : IWebPages
{
    const float Moment = 1;

    MakersSite? site;

    public void Open(string url, Action<string> started)
    {
        if (Settings.Get("landing") is not "" and var landing) Mood.After(Moment, () => started(landing));
        else if (new Uri(url) is { Host: MakersSite.Host } page) (site ??= new()).Open(page, started);
        else World.Current.Platform.Open(url);
    }
}
