namespace Lunvik.Economy;

/// <summary>For the prize wheel: where its ad is shown and its prize drawn.</summary>
public sealed class GachaScreenParams : Asset
{
    public required RewardedVideoMatch3LoseController RewardedVideoMatch3LoseController { get; init; }
}
