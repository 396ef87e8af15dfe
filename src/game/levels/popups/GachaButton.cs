using Lunvik.Economy;

namespace Lunvik.Levels;

/// <summary>Beside the offer of more moves: a turn of the prize wheel for a short film. It is there while there is one to see.</summary>
public sealed class GachaButton : Component
{
    readonly RewardedVideoMatch3LoseController placement = new();

    protected override void OnCreated()
    {
        Get<ZKMachinaTriggerButton>()!.Parameters = new GachaScreenParams { RewardedVideoMatch3LoseController = placement };
        placement.OnAdRequestValid += Refresh;
        placement.OnAdRequestInValid += Refresh;
    }

    // Also when the player comes back from the wheel, which turns once.
    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed()
    {
        placement.OnAdRequestValid -= Refresh;
        placement.OnAdRequestInValid -= Refresh;
        placement.Dispose();
    }

    void Refresh() => Object.Active = placement.IsAvailable() && placement.CanShowAd;

    [Template("Levels/Surprise")]
    static SceneObject Build() => Kit.Button(Look.Blue, 210, 112, Kit.Picture("icons/film", 62), Kit.Gift("red", 76)).Named("Surprise")
        .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.RewardedGacha)).With(_ => new GachaButton());
}
