namespace ZKQuorl.Services;

/// <summary>What runs on other people's servers and devices. Whoever starts the program fills it in; what isn't there is null, and the game goes on without.</summary>
public static class OutsideServices
{
    public static ICloudCheck? CloudCheck { get; set; }
    public static IRemoteValues? RemoteValues { get; set; }
    public static IAppEvents? AppEvents { get; set; }
    public static IPlayerEvents? PlayerEvents { get; set; }
    public static IAttribution? Attribution { get; set; }
    public static IIdentities? Identities { get; set; }
    public static ICloudFiles? CloudFiles { get; set; }
    public static ISocialClient? Social { get; set; }
    public static IDeviceNotifications? Notifications { get; set; }
    public static IStore? Store { get; set; }
    public static IWebPages? Pages { get; set; }
    public static ICampaigns? Campaigns { get; set; }
    public static INativeAudio? DeviceAudio { get; set; }
}
