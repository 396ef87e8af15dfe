namespace Lunvik.House;

/// <summary>The padlock in the middle of a room. Asked why, it says so.</summary>
public sealed class PadlockController : Component
{
    const float ShakeSeconds = .6f, HangSeconds = .6f, FlySeconds = .5f, Near = 2, High = 1100;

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

    /// <summary>It shakes three times, springs open and flies off.</summary>
    public Tween CreatePadlockTween(Action? opened = null)
    {
        var picture = Picture.Object;
        return Sequence.Together(picture.ScaleTo(Near, ShakeSeconds / 2).Ease(Ease.OutBack), picture.PunchTurn(new(0, 0, 14), ShakeSeconds, swings: 6))
            .Append(() => Picture.Sprite = Sprite.At("icons/open-lock")).Append(() => opened?.Invoke())
            .Append(picture.PunchScale(new(.5f, .5f, 0), HangSeconds, swings: 3))
            .Append(picture.Rect.SlideYTo(High, FlySeconds).Ease(Ease.InBack))
            .Join(picture.TurnTo(new(0, 0, -30), FlySeconds))
            .OnComplete(() => ZKApp.InstanceManager.Destroy(Object));
    }
}
