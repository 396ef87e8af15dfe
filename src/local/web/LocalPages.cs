using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>The player's own browser, which doesn't tell where it goes. With the setting "landing" nothing opens, and the player comes to that page after a moment.</summary>
public sealed class LocalPages : IWebPages
{
    const float Moment = 1;

    public void Open(string url, Action<string> started)
    {
        if (Settings.Get("landing") is not "" and var landing) World.Current.Run(Land(() => started(landing)));
        else World.Current.Platform.Open(url);
    }

    static IEnumerator<object?> Land(Action there)
    {
        yield return Wait.RealSeconds(Moment);
        there();
    }
}
