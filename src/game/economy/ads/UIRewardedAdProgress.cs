using System.Numerics;

namespace Lunvik.Economy;

/// <summary>A gift, and a bar with a part for each win that it takes. All of it is one button.</summary>
public sealed class UIRewardedAdProgress : Component
{
    const string REWARDED_AD_MATCH3_WIN_PROGRESS = "REWARDED_AD_MATCH3_WIN_PROGRESS";
    const float SlideTweenDuration = .5f, ProgressBarTweenDuration = 1, Width = 346, BarWidth = 220, Hidden = Width + 20, Shown = 30, Air = 10, Smallest = .34f, Smaller = .75f;

    readonly List<SceneObject> ticks = [];
    RewardedVideoMatch3WinController rewardAdController = null!;
    bool isShown;
    Vector2 lastWindow;

    public required ProgressBar ProgressBar { get; init; }
    public required SceneObject BracketParent { get; init; }
    public required SceneObject Gift { get; init; }
    public required SceneObject Shine { get; init; }
    public required SceneObject OpenAdIcon { get; init; }
    public required SceneObject OpenAdInactiveIcon { get; init; }

    public event Action? AdButtonClickedHandler;

    /// <summary>What was last seen: a new win fills the bar from there.</summary>
    static float lastProgress
    {
        get => ZKPlayerPrefs.Get(REWARDED_AD_MATCH3_WIN_PROGRESS, 0f);
        set => ZKPlayerPrefs.Set(REWARDED_AD_MATCH3_WIN_PROGRESS, value);
    }

    float Progress => Math.Clamp(rewardAdController.GetProgressionForNextReward(), 0, 1);
    bool IsFull => rewardAdController.RemainingVictories == 0;

    protected override void OnCreated()
    {
        foreach (var button in Object.AllInChildren<Button>(inactive: true)) button.Clicked += () => AdButtonClickedHandler?.Invoke();
    }

    public void Init(RewardedVideoMatch3WinController controller)
    {
        rewardAdController = controller;
        controller.OnAdRequestValid += UpdateAdIcon;
        controller.OnRewardedVideoFinished += UpdateAdIcon;
        controller.OnRewardedVideoWatchedSuccessfully += Empty;
        Divide(controller.GetNumberOfWinsToClaimReward());
        Fill(lastProgress);
        Object.Hold(Anchor.Right, Hidden, -160);
    }

    void Divide(int wins)
    {
        float part = BarWidth / wins;
        for (int i = 1; i < wins; i++)
            BracketParent.Add(new SceneObject("Bracket") { new Rect { Size = new(6, 46) }, new Image { Colour = Paint.Violet, TakesTouches = false } }.Hold(Anchor.Left, i * part - 3));
        for (int i = 0; i < wins; i++) ticks.Add(Kit.Picture("icons/tick", 36).Named("Tick").Hold(Anchor.Left, (i + .5f) * part - 18));
        BracketParent.With([.. ticks]);
    }

    /// <summary>The bar slides in again when the popup beside it comes back.</summary>
    protected override void OnEnabled()
    {
        if (!isShown) return;
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { X = Hidden };
        SlideIn().Unscaled().Play();
    }

    /// <summary>It is as large as the popup leaves room beside it. In an upright window there is more below.</summary>
    protected override void OnLateUpdate()
    {
        var window = Object.Parent!.Rect.Size;
        if (window == lastWindow) return;
        lastWindow = window;
        float x = Object.Rect.AnchoredPosition.X, room = (window.X - Object.Parent.Parent!.Below("Panel").Rect.Width) / 2 - Air + Shown;
        if (window.Y > window.X) Object.Hold(Anchor.LowerRight, x, 6).LocalScale = new(Smaller);
        else Object.Hold(Anchor.Right, x, -160).LocalScale = new(Math.Clamp(room / Width, Smallest, 1));
    }

    Tween<float> SlideIn() => Object.Rect.SlideXTo(Shown, SlideTweenDuration).Ease(Ease.OutBack);

    protected override void OnDestroyed()
    {
        rewardAdController.OnAdRequestValid -= UpdateAdIcon;
        rewardAdController.OnRewardedVideoFinished -= UpdateAdIcon;
        rewardAdController.OnRewardedVideoWatchedSuccessfully -= Empty;
    }

    /// <param name="later">When the popup beside it has come.</param>
    public void Show(float later = 0)
    {
        if (isShown) return;
        isShown = true;
        float from = lastProgress;
        lastProgress = Progress;
        var coming = Sequence.Of().Append(later).Append(SlideIn());
        if (Progress > from)
            coming.Append(Tween.Value(from, Progress, ProgressBarTweenDuration, Fill).Ease(Ease.InOutQuad)).Append(() => Gift.PunchScale(new(.2f), .4f).Unscaled().Play());
        else Fill(Progress);
        coming.Append(UpdateUI).For(Object).Unscaled().Play();
    }

    void Fill(float part)
    {
        ProgressBar.Part = part;
        int won = (int)(part * ticks.Count + .01f);
        foreach (var (i, tick) in ticks.Index()) tick.Active = i < won;
    }

    void UpdateUI()
    {
        Shine.Active = IsFull;
        Gift.LocalAngles = new(0, 0, IsFull ? 5 : 0);
        Gift.LocalScale = new(IsFull ? 1.12f : 1);
        UpdateAdIcon();
    }

    void UpdateAdIcon()
    {
        OpenAdIcon.Active = IsFull && rewardAdController.CanShowAd;
        OpenAdInactiveIcon.Active = IsFull && !rewardAdController.CanShowAd;
    }

    /// <summary>The gift is taken, and the row begins anew.</summary>
    void Empty(List<RewardBase> given)
    {
        lastProgress = Progress;
        Fill(Progress);
        UpdateUI();
    }

    [Template("Levels/WinsInARow")]
    static SceneObject Build()
    {
        var gift = Kit.Gift("red", 147).Round(134, 108);
        var shine = Kit.Box("Shine", 10, 10, Kit.Glow("#ffe27a", 260).Hold(Anchor.Middle), Kit.Rays("#ffc22ecc", 240).Hold(Anchor.Middle)).Round(134, 112).Shown(false);
        SceneObject progress = Kit.Progress(BarWidth, 50, 0).At(23, 208), marks = Kit.Box("Marks", BarWidth, 50).Hold(Anchor.Middle);
        SceneObject Film() => Kit.IconButton("icons/film", part: .66f).At(-12, 170).Shown(false);
        var (film, asleep) = (Film().Named("Film"), Film().Asleep().Named("NoFilm"));
        SceneObject Paper(string drawing, float width, float height, float edges) => new("Paper") { new Rect { Size = new(width, height) }, new Image(drawing) { Edges = edges, TakesTouches = false } };
        // The paper is drawn for the left edge of the screen.
        var side = Paper("ui/side", Width, 360, 1).At(0, 0).Mirrored();
        return new SceneObject("WinsInARow") { new Rect { Size = new(Width, 360) }, new Image { Colour = default } }
            .With(side, Paper("ui/panel", 266, 296, .62f).With(shine, gift, progress.With(marks)).At(30, 32), film, asleep)
            .With(_ => new Button()).With(_ => new DefaultSFXButton())
            .With(_ => new UIRewardedAdProgress
            {
                ProgressBar = progress.Get<ProgressBar>()!, BracketParent = marks, Gift = gift, Shine = shine, OpenAdIcon = film, OpenAdInactiveIcon = asleep,
            });
    }
}
