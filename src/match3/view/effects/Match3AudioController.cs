namespace Match3Base;

/// <summary>The music of a level, and the stings of its end.</summary>
public sealed class Match3AudioController : Component, IMatch3AudioController
{
    public ZKAudioHandle? BgmLoopHandle { get; private set; }

    public void Init()
    {
        if (Surroundings.Audio is null) return;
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
        if (BgmLoopHandle is null || Surroundings.Audio is not { } audio) return;
        audio.StopSound(BgmLoopHandle);
        PlayLoop(e.Type == BonusEventType.BEGIN_BONUS ? "mus_match3_bonus_loop" : "mus_match3_result_loop");
    }

    void PlayLoop(string name)
    {
        BgmLoopHandle = Surroundings.Audio!.PlaySound(name);
        Surroundings.Audio.TransitionToSnapshot("Default", 0);
    }

    public void SetBGMLoop(bool setValue)
    {
        if (BgmLoopHandle is not { } loop) return;
        if (setValue) Surroundings.Audio?.ResumeSound(loop);
        else Surroundings.Audio?.PauseSound(loop);
    }

    protected override void OnAppFocused(bool focused) => SetBGMLoop(focused);
    protected override void OnAppPaused(bool paused) => SetBGMLoop(!paused);

    protected override void OnDisabled()
    {
        // After a shutdown it has fallen silent by itself.
        if (BgmLoopHandle?.IsStopped() == false) Surroundings.Audio?.StopSound(BgmLoopHandle);
    }
}
