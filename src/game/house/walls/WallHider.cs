namespace Lunvik.House;

/// <summary>Lowers a wall that would hide a room, with all that hangs on it.</summary>
public sealed class WallHider : Component
{
    const float Seconds = .5f, Opening = 1;

    float originalYPosition, height;
    double came;
    Tween? tween;

    /// <summary>Says when the wall is in the way.</summary>
    public required CastShadow castShadow { get; init; }

    /// <summary>How much of its height goes into the ground.</summary>
    public float amountToHide { get; init; } = .95f;

    /// <summary>The part that can't be seen when it's down: it needn't be drawn.</summary>
    public SceneObject? Buried { get; init; }

    /// <summary>The places on this wall.</summary>
    public List<SlotHider> slotsInWall { get; init; } = [];

    protected override void OnCreated()
    {
        // Its meshes are still being built: its volume is as high.
        height = Object.GetInChildren<BoxCollider>()!.Bounds.With(default).Size.Y;
        (originalYPosition, came) = (Object.Position.Y, Time.Total);
        castShadow.OnChangeState += HandleOnWallChangeStage;
    }

    public void HandleOnWallChangeStage(bool shouldHide)
    {
        tween?.Kill();
        // While the house opens walls find their places in silence.
        if (ZKApp.IsInitialized && Time.Total - came > Opening) ZKApp.Audio.PlaySound(shouldHide ? "sfx_customization_wall_down" : "sfx_customization_wall_up");
        tween = Object.MoveYTo(shouldHide ? originalYPosition - amountToHide * height : originalYPosition, Seconds);
        if (shouldHide) tween.OnStart(() => UpdateWallSlotsVisibility(false)).OnComplete(() => Buried?.Active = false);
        else tween.OnStart(() => Buried?.Active = true).OnComplete(() => UpdateWallSlotsVisibility(true));
        tween.Play();
    }

    /// <summary>It is where it was going.</summary>
    public void Settle() => tween?.Kill(complete: true);

    public void ForceWallShow() => HandleOnWallChangeStage(false);
    public void RestoreLastWallState() => HandleOnWallChangeStage(castShadow.IsInTheWay);
    public void SetCastShadowActive(bool status) => castShadow.IsEnabled = status;
    public void ResetCastState() => castShadow.ResetPreviousState();

    public void UpdateWallSlotsVisibility(bool isVisible) => slotsInWall.ForEach(s => s.UpdateVisibility(isVisible));

    protected override void OnDestroyed() => castShadow.OnChangeState -= HandleOnWallChangeStage;
}
