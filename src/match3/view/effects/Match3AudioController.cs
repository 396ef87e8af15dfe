namespace Match3Base;

/// <summary>The music of a level, and the stings of its end.</summary>
public sealed class Match3AudioController : Component, IMatch3AudioController
{
    public ZKAudioHandle? BgmLoopHandle { get; private set; }

    static IAudioManager? Audio => GameServices.GetService<IAudioManager>();

    public void Init()
    {
        if (Audio is null) return;
        PlayLoop("mus_match3_layer_base_loop");
        if (Match3Services.Instance.GetService<IEventManager>() is not { } events)
        {
            Log.Error("Match3AudioController: EventManager is null");
            return;
        }
        events.AddEventListener<BonusEvent>(HandleBonusEvent);
        events.AddEventListener<OnWinningGameEvent>(static _ => Surroundings.PlaySound("sfx_match3_stinger_match_win"));
        events.AddEventListener<OnLosingGameEvent>(static _ => Surroundings.PlaySound("sfx_match3_stinger_match_no_more_moves"));
    }

    public void HandleBonusEvent(BonusEvent e)
    {
        if (BgmLoopHandle is null || Audio is not { } audio) return;
        audio.StopSound(BgmLoopHandle);
        PlayLoop(e.Type == BonusEventType.BEGIN_BONUS ? "mus_match3_bonus_loop" : "mus_match3_result_loop");
    }

    void PlayLoop(string name)
    {
        BgmLoopHandle = Audio!.PlaySound(name);
        Audio.TransitionToSnapshot("Default", 0);
    }

    public void SetBGMLoop(bool setValue)
    {
        if (BgmLoopHandle is not { } loop) return;
        if (setValue) Audio?.ResumeSound(loop);
        else Audio?.PauseSound(loop);
    }

    protected override void OnAppFocused(bool focused) => SetBGMLoop(focused);
    protected override void OnAppPaused(bool paused) => SetBGMLoop(!paused);

    protected override void OnDisabled()
    {
        // After a shutdown it has fallen silent by itself.
        if (BgmLoopHandle?.IsStopped() == false) Audio?.StopSound(BgmLoopHandle);
    }
}
