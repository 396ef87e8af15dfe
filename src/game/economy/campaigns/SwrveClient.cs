using System.Globalization;

namespace Lunvik.Swrve;

/// <summary>Tells the campaigns' service what happens, and lets their messages come softly.</summary>
public interface ISwrveClient
{
    bool CheckCampaignAvailable(string eventName);
    void InvokeEvent(string eventName);
    IReadOnlyList<ICampaign> GetAvailableCampaign();
    void UpdateUserResources();
    string GetResource(string resourceTitle, string resourceKey);
    bool IsInitialized();
}

public sealed class SwrveClient : Component, ISwrveClient
{
    const float FadeSeconds = .3f;

    /// <summary>While a message comes, the back key opens nothing behind it.</summary>
    readonly ZKBackKeyAction nothing = ZKBackKeyAction.Nothing();

    IReadOnlyDictionary<string, Dictionary<string, string>> userResources = new Dictionary<string, Dictionary<string, string>>();

    public required CanvasGroup Dark { get; init; }

    static ICampaigns? Service => OutsideServices.Campaigns;

    protected override void OnCreated()
    {
        // The application may start again in this process.
        if (GameServices.HasService<ISwrveClient>())
        {
            // A message that was open has gone with its scene.
            (GameServices.GetService<ISwrveClient>() as SwrveClient)?.OnDismiss();
            Object.Destroy();
            return;
        }
        GameServices.RegisterService<ISwrveClient>(this);
        Object.KeepAcrossLoads();
        if (Service is null) return;
        Service.Dismissed += OnDismiss;
        var build = BuildConfig.Get();
        Service.Start(int.TryParse(build.SwrveAppId, CultureInfo.InvariantCulture, out int id) ? id : 0, build.SwrveAppKey);
        UpdateUserResources();
    }

    protected override void OnDestroyed()
    {
        if (Service is not null) Service.Dismissed -= OnDismiss;
    }

    public void UpdateUserResources() => Service?.GetUserResources(found => userResources = found, e => Log.Error("The campaigns' resources can't be read", this, e));

    public bool IsInitialized() => Service is { IsInitialized: true };
    public IReadOnlyList<ICampaign> GetAvailableCampaign() => Service?.Campaigns ?? [];
    public bool CheckCampaignAvailable(string eventName) => GetAvailableCampaign().Any(c => c.CanTrigger(eventName));

    /// <summary>The message comes when it's dark.</summary>
    public void InvokeEvent(string eventName)
    {
        ZKBackKeyManager.Instance.PushAction(nothing);
        Dark.Object.Active = true;
        Dark.FadeTo(1, FadeSeconds).Unscaled().OnComplete(() => FadeInFinished(eventName)).Play();
    }

    void FadeInFinished(string eventName)
    {
        if (CheckCampaignAvailable(eventName)) Service!.SendEvent(eventName);
        // The campaign has ended since it was offered.
        else OnDismiss();
    }

    void OnDismiss()
    {
        ZKBackKeyManager.Instance.RemoveAction(nothing);
        Dark.FadeTo(0, FadeSeconds).Unscaled().OnComplete(() => Dark.Object.Active = false).Play();
    }

    public string GetResource(string resourceTitle, string resourceKey)
    {
        if (!userResources.TryGetValue(resourceTitle, out var resource)) this.LogError("Swrve resource not found.");
        else if (!resource.TryGetValue(resourceKey, out string? value)) this.LogError("Swrve resource key not found.");
        else return value;
        return "";
    }

    public static SceneObject Build()
    {
        var dark = new SceneObject("Dark") { Rect.Filling(-2), new CanvasGroup { Alpha = 0 }, new Image { Colour = Paint.Dark } }.Shown(false);
        return new("Campaigns") { new Canvas { Order = 900 }, dark, new SwrveClient { Dark = dark.Get<CanvasGroup>()! } };
    }
}
