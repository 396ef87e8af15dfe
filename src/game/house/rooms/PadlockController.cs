using ZKQuorl;

namespace Lunvik.House;

/// <summary>The padlock in the middle of a room. Asked why, it says so.</summary>
public sealed class PadlockController : Component
{
    const float Seconds = .7f;

    public required StretchText stretchMessage { get; init; }
    public required Image Picture { get; init; }

    /// <summary>So high above the floor it hangs.</summary>
    public float padlockOffset { get; init; }

    public event Action? OnTapPadlock;

    protected override void OnStarted()
    {
        Object.LocalPosition += Object.Up * padlockOffset;
        Get<TapGesture>()!.Tapped += _ => OnTapPadlock?.Invoke();
    }

    public void ShowLockMessage(bool isContentAvailable)
    {
        ZKApp.Audio.PlaySound("sfx_interface_generic_locked");
        stretchMessage.ShowMessage(isContentAvailable ? "cutomization_locked_room_tooltip" : "coming_soon_tooltip");
    }

    /// <summary>It rattles, springs open and is gone.</summary>
    public Tween CreatePadlockTween() => Sequence.Together(
        Object.ScaleTo(0, Seconds).Ease(Ease.InBack),
        Picture.Object.PunchTurn(new(0, 0, 16), Seconds * .6f, swings: 6).OnStart(() => Picture.Sprite = Sprite.At("icons/open-lock")))
        .OnComplete(() => ZKApp.InstanceManager.Destroy(Object));
}
