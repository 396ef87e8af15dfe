namespace Match3Base;

/// <summary>The music of a level, and the stings of its end.</summary>
public sealed class Match3AudioController : Component, IMatch3AudioController
{
    public ZKAudioHandle? BgmLoopHandle { get; private set; }

    public void Init()
    {
        PlayLoop("mus_match3_layer_base_loop");
        if (Match3Services.Instance.GetService<IEventManager>() is not { } events)
        {
            Log.Error("Match3AudioController: EventManager is null");
            return;
        }
        events.AddEventListener<BonusEvent>(HandleBonusEvent);
        events.AddEventListener<OnWinningGameEvent>(static _ => ZKApp.Audio.PlaySound("sfx_match3_stinger_match_win"));
        events.AddEventListener<OnLosingGameEvent>(static _ => ZKApp.Audio.PlaySound("sfx_match3_stinger_match_no_more_moves"));
    }

    public void HandleBonusEvent(BonusEvent e) => PlayLoop(e.Type == BonusEventType.BEGIN_BONUS ? "mus_match3_bonus_loop" : "mus_match3_result_loop");

    void PlayLoop(string name)
    {
        Stop();
        BgmLoopHandle = ZKApp.Audio.PlaySound(name);
        if (World.Current.IsAway) SetBGMLoop(false);
        ZKApp.Audio.TransitionToSnapshot("Default", 0);
    }

    public void SetBGMLoop(bool setValue)
    {
        if (BgmLoopHandle?.IsStopped() != false) return;
        if (setValue) BgmLoopHandle.Resume();
        else BgmLoopHandle.Pause();
    }

    void Stop()
    {
        if (BgmLoopHandle?.IsStopped() == false) BgmLoopHandle.Stop();
    }

    protected override void OnAppFocused(bool focused) => SetBGMLoop(!World.Current.IsAway);
    protected override void OnAppPaused(bool paused) => SetBGMLoop(!World.Current.IsAway);
    protected override void OnDisabled() => Stop();
}
