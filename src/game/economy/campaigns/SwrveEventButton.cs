using System.Collections;
using System.Globalization;

namespace Lunvik.Swrve;

/// <summary>Leads from the home screen to a campaign, while there is one.</summary>
public sealed class SwrveEventButton : Component
{
    const string ResourceTitle = "swrveConfig", enabledKey = "homeButtonEnabled", eventNameKey = "homeButtonEventName",
        firstShowKey = "homeButtonFirstShowDelayMS", reshowKey = "homeButtonReshowDelayMS";
    const int SoonestAgain = 1000;

    string eventName = "";
    int reshowDelay;
    ISwrveClient? swrveClient;

    public required SceneObject panelObject { get; init; }

    protected override void OnStarted()
    {
        panelObject.Active = false;
        swrveClient = GameServices.HasService<ISwrveClient>() ? GameServices.GetService<ISwrveClient>() : null;
        if (swrveClient is null)
        {
            this.LogError("[SwrveEventButton] ISwrveClient not registered.");
            return;
        }
        if (swrveClient.IsInitialized() && GetStringResource(enabledKey) == "true" && GetStringResource(eventNameKey) is not "" and var name)
        {
            (eventName, reshowDelay) = (name, Math.Max(SoonestAgain, GetIntResource(reshowKey, SoonestAgain)));
            panelObject.GetInChildren<Button>(inactive: true)!.Clicked += InvokeSwrveEvent;
            Run(CheckSwrveAvailable(Math.Max(0, GetIntResource(firstShowKey, 0))));
        }
        else Object.Active = false;
    }

    string GetStringResource(string key) => swrveClient!.GetResource(ResourceTitle, key);
    int GetIntResource(string key, int fallback) => int.TryParse(GetStringResource(key), CultureInfo.InvariantCulture, out int number) ? number : fallback;

    IEnumerator CheckSwrveAvailable(int delay)
    {
        yield return Wait.RealSeconds(delay / 1000f);
        while (!swrveClient!.CheckCampaignAvailable(eventName)) yield return Wait.RealSeconds(reshowDelay / 1000f);
        panelObject.Active = true;
    }

    void InvokeSwrveEvent()
    {
        swrveClient!.InvokeEvent(eventName);
        panelObject.Active = false;
        Run(CheckSwrveAvailable(reshowDelay));
    }

    public static SceneObject Build()
    {
        var panel = Kit.IconButton("icons/bell", size: 116, part: .72f).Named("News");
        return Kit.Box("Campaign", 116, 122, panel).With(_ => new SwrveEventButton { panelObject = panel });
    }
}
