using Lunvik.Economy;

namespace Lunvik.Levels;

/// <summary>How many lives there are, when the next one comes, and all of them at once for gems.</summary>
public sealed class GetMoreLivesView : TweenPopupBase, IDisposable
{
    const float FilmX = -242, BesideFilmX = 172;

    GetMoreLivesController? controller;
    RewardedVideoLivesController? films;
    ZKAudioHandle? bgmHandle;

    public required LocalisedText title { get; init; }
    public required Hearts hearts { get; init; }
    public required Button okButton { get; init; }
    public required Button refillButton { get; init; }
    public required UIRewardedAdLivesButton RewardedAdLivesButton { get; init; }
    public required Text timerTxt { get; init; }
    public required LocalisedText timerLocalize { get; init; }
    public required Text costText { get; init; }
    public string purchaseSuccessSFX { get; init; } = "sfx_interface_purchase_success";
    public string purchaseFailedSFX { get; init; } = "sfx_interface_purchase_failure";

    public event Action? OnRefill;

    protected override void OnStarted()
    {
        var lives = GameStatus.Instance.LivesSystem;
        controller = new(this, lives, purchaseSuccessSFX, purchaseFailedSFX);
        films = new();
        RewardedAdLivesButton.Init(films);
        RewardedAdLivesButton.OnRewardWin += controller.InitializePopup;
        LetOnlyOneBeTaken(films);
        costText.Value = lives.GetRefillPrice().ToString();
        controller.InitializePopup();
        refillButton.Clicked += () => OnRefill?.Invoke();
        bgmHandle = ZKApp.Audio.PlaySound("sfx_interface_lives_loop");
    }

    /// <summary>The tune waits like the music while the player is elsewhere.</summary>
    protected override void OnAppFocused(bool focused)
    {
        if (bgmHandle?.IsStopped() != false) return;
        if (focused) bgmHandle.Resume();
        else bgmHandle.Pause();
    }

    /// <summary>Either the film or the refill can be chosen: after a refill the film would be watched for nothing.</summary>
    void LetOnlyOneBeTaken(RewardedVideoLivesController films)
    {
        var choices = Object.Add(new MutexButtonController());
        refillButton.Object.Add(new MutexButton { Controller = choices });
        RewardedAdLivesButton.Object.Add(new MutexButton { Controller = choices });
        films.OnRewardedVideoWatchedFailed += Unlock;
        RewardedAdLivesButton.OnRewardWin += Unlock;
        OnBeginFocus += Unlock;

        void Unlock()
        {
            choices.UnlockAll();
            RewardedAdLivesButton.UpdateUI();
        }
    }

    protected override void OnDestroyed()
    {
        Dispose();
        base.OnDestroyed();
    }

    public void Dispose()
    {
        controller?.Dispose();
        films?.Dispose();
        bgmHandle?.Stop();
    }

    public void ShowFullLivesState() => Show("lives_full_title", canRefill: false, time: "");
    public void ShowEndlessLivesState() => Show("lives_endless_title", canRefill: false, time: "");
    public void ShowTimerState(string time) => Show("lives_title", canRefill: false, time);
    public void ShowRefillState(string time) => Show("lives_none_title", canRefill: true, time);

    void Show(string term, bool canRefill, string time)
    {
        title.Term = term;
        bool canWatch = canRefill && films?.IsAvailable() == true;
        (okButton.Object.Active, refillButton.Object.Active, RewardedAdLivesButton.Object.Active) = (!canRefill, canRefill, canWatch);
        refillButton.Object.Rect.AnchoredPosition = refillButton.Object.Rect.AnchoredPosition with { X = canWatch ? BesideFilmX : 0 };
        UpdateTime(time);
    }

    /// <summary>An empty text hides the clock: there is nothing to wait for.</summary>
    public void UpdateTime(string time)
    {
        timerLocalize.Term = time == "" ? "lives_status_full_description" : "lives_status_description";
        timerTxt.Object.Active = time != "";
        timerTxt.Value = time;
    }

    public void PlayButtonSFX(string name) => ZKApp.Audio.PlaySound(name);

    [Template("Screens/GetMoreLives")]
    static SceneObject Build()
    {
        var hearts = Hearts.Row(5, 138, 150);
        return Kit.Popup("lives_title", 920, 724,
                Kit.Tray(795, 160, hearts.Hold(Anchor.Middle)).Hold(Anchor.Top, 0, -157),
                Kit.Row(54, Kit.Label("lives_status_description", 56).Named("Status"), Kit.Label("", 104, Paint.Ink).Named("Time")).Hold(Anchor.Top, 0, -345),
                Kit.Button("ok", height: 142).Named("OK").Hold(Anchor.Bottom, 0, 64),
                Kit.Price("lives_refill", "0", width: 452, height: 156).Named("Refill").Hold(Anchor.Bottom, 0, 58),
                Film().Hold(Anchor.Bottom, FilmX, 58))
            .WithCross()
            .With(p => new GetMoreLivesView
            {
                title = p.LocalisedText("Title"), hearts = hearts.Get<Hearts>()!, okButton = p.Button("OK"), refillButton = p.Button("Refill"),
                RewardedAdLivesButton = p.Below("Film").Get<UIRewardedAdLivesButton>()!,
                timerTxt = p.Text("Time"), timerLocalize = p.LocalisedText("Status"), costText = p.Text("Price"),
            })
            .Leading("OK", ZKMachinaTriggers.BackKey)
            .Leading("Close", ZKMachinaTriggers.BackKey);
    }

    /// <summary>One life for a short film.</summary>
    static SceneObject Film() => Kit.Button("", Look.Blue, 314, 156).Named("Film")
        .With(Kit.Row(22,
            Kit.Picture("icons/film", 86),
            Kit.Row(4, Kit.Number("+1", 62, Paint.Navy), Kit.Picture("icons/heart", 66))).Hold(Anchor.Middle, 0, 6))
        .With(_ => new UIRewardedAdLivesButton());
}
