using ZKQuorl;

namespace Lunvik.House;

/// <summary>Lowers a wall that would hide a room, with all that hangs on it.</summary>
public sealed class WallHider : Component
{
    const float Seconds = .5f;

    float originalYPosition, height;
    CastShadow castShadow = null!;
    Tween? tween;

    /// <summary>How much of its height goes into the ground.</summary>
    public float amountToHide { get; init; } = .95f;

    protected override void OnCreated()
    {
        // Its meshes are still being built: its volume is as high.
        height = Object.GetInChildren<BoxCollider>()!.Bounds.With(default).Size.Y;
        originalYPosition = Object.Position.Y;
        castShadow = Get<CastShadow>()!;
        castShadow.OnChangeState += HandleOnWallChangeStage;
    }

    public void HandleOnWallChangeStage(bool shouldHide)
    {
        tween?.Kill();
        if (ZKApp.IsInitialized) ZKApp.Audio.PlaySound(shouldHide ? "sfx_customization_wall_down" : "sfx_customization_wall_up");
        tween = Object.MoveYTo(shouldHide ? originalYPosition - amountToHide * height : originalYPosition, Seconds);
        tween.Play();
    }

    public void ForceWallShow() => HandleOnWallChangeStage(false);
    public void RestoreLastWallState() => HandleOnWallChangeStage(castShadow.IsInTheWay);
    public void SetCastShadowActive(bool status) => castShadow.IsEnabled = status;
    public void ResetCastState() => castShadow.ResetPreviousState();

    protected override void OnDestroyed() => castShadow.OnChangeState -= HandleOnWallChangeStage;
}
