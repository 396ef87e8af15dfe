namespace Lunvik.Economy;

/// <summary>How many wins are missing, and where its button leads.</summary>
public sealed class RewardedAdNotReadyScreenParams : Asset
{
    public int RemainingVictories { get; init; }
    public ZKMachinaTriggers CustomTriggerToDispatch { get; init; } = ZKMachinaTriggers.BackKey;
}

/// <summary>Says how many wins a gift still takes.</summary>
public sealed class UIRewardedAdNotReadyPopUp : Component
{
    const string REMAINING_VICTORIES_LOCALIZATION_PARAM = "value";

    public required LocalisedText Title { get; init; }
    public required LocalisedText Message { get; init; }
    public required ZKMachinaTriggerButton WayOn { get; init; }

    protected override void OnStarted()
    {
        if (Get<ZKMachinaScreenBase>()!.ScreenParams is not RewardedAdNotReadyScreenParams missing) return;
        if (missing.RemainingVictories != 1) (Title.Term, Message.Term) = ("wins_row_title", "wins_left");
        Message[REMAINING_VICTORIES_LOCALIZATION_PARAM] = missing.RemainingVictories;
        WayOn.SetTrigger(missing.CustomTriggerToDispatch);
    }

    [Template("Screens/WinStreak")]
    static SceneObject Wins() => AdPopups.Build("wins_title", "wins_left_one", "happy")
        .With(p => new UIRewardedAdNotReadyPopUp { Title = p.LocalisedText("Title"), Message = p.LocalisedText("Message"), WayOn = p.Below("OK").Get<ZKMachinaTriggerButton>()! });
}

/// <summary>What is said when Sorrel has brought no film, or too little of one was seen.</summary>
static class AdPopups
{
    [Template("Screens/AdNotReady")]
    static SceneObject NotReady() => Build("ad_not_ready_title", "ad_not_ready_text", "sorrel-breathless", "sorrel");

    [Template("Screens/AdFailed")]
    static SceneObject Failed() => Build("ad_failed_title", "ad_failed_text", "brave");

    public static SceneObject Build(string title, string message, string face, string who = "hazel") => Kit.Popup(title, 840, 690,
            Kit.Hero(who, face).At(66, 160),
            Kit.Sentence(message, 52, 394).Named("Message").Aligned(Anchor.Left).Sized(394, 280).At(386, 160),
            Kit.Button("ok", height: 152).Named("OK").Hold(Anchor.Bottom, 0, 36))
        .With(_ => new TweenPopupBase())
        .Leading("OK", ZKMachinaTriggers.BackKey);
}
