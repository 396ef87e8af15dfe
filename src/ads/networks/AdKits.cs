namespace ZKQuorl.Ads.Networks;

/// <summary>The networks' own programs on this device. Whoever starts the game fills them in; a network without its kit has no ads.</summary>
public static class AdKits
{
    internal static IEnumerable<INetworkInitializer> Initializers() => [];
}
