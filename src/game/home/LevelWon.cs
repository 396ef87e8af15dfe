using Lunvik.HUD;
using Lunvik.Levels;
using Lunvik.Persistence;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Lunvik.Home;

/// <summary>After a won level: what it has brought, and the next one.</summary>
sealed class LevelWon : TweenPopupBase
{
    const float CountSeconds = .9f, Later = .45f, CoinsApart = .07f, FlightSeconds = .5f;
    const string Tag = "next level";
    const int Coins = 6;

    OneShotSound? counting;
    CurrencyDisplay? purse;
    int balance;

    public required LevelRibbon Ribbon { get; init; }
    public required LocalisedText Level { get; init; }
    public required Text Earnings { get; init; }
    public required SceneObject Coin { get; init; }
    public required Text StageReward { get; init; }
    public required Text Bonus { get; init; }
    public required StarFall Stars { get; init; }
    public required Button Next { get; init; }

    protected override void OnStarted()
    {
        Next.Clicked += GoOn;
        if (ScreenParams is not PostBonusParams won) return;
        Ribbon.Show(won.Match3Level + 1, won.HardReward > 0);
        Level["0"] = won.Match3Level + 1;
        StageReward.Value = Numbers(won.StageReward + won.HardReward);
        Bonus.Value = Numbers(won.totalEarnings - won.StageReward - won.HardReward);
        Next.Interactable = false;
        balance = GameStatus.Instance.CreditsSystem.GetCreditAmount(ZKCreditType.SC);
        purse = HUDController.Instance.GetHUDElementById<CurrencyDisplay>(HUDConstants.SC_HUD_ELEMENT_ID);
        purse?.SetValue(balance - won.totalEarnings);
        Sequence.Of()
            .Insert(Later, Stars.Bring(won.LevelScore, Land))
            .Insert(Later, Tween.Value(0f, won.totalEarnings, CountSeconds, v => Earnings.Value = Numbers(v)).OnStart(BeginCount).OnComplete(() => EndCount(won.totalEarnings)))
            .For(Object).Unscaled().Play();
    }

    void BeginCount() => counting = Object.Add(new OneShotSound { AudioKey = "sfx_results_partial_count_loop" });

    void EndCount(int earnings)
    {
        Next.Interactable = true;
        counting?.Destroy();
        if (HUDController.Instance.GetHUDElementById<HUDElementAnimation>(HUDConstants.SC_HUD_ELEMENT_ID) is not { } holder) return;
        var flights = Sequence.Of().For(this).Unscaled();
        for (int i = 1; i <= Coins; i++)
        {
            int still = earnings - earnings * i / Coins;
            flights.Insert(i * CoinsApart, () => holder.GetAnimationToHolder(Coin.Position, FlightSeconds).Completed += () => Arrive(still));
        }
        flights.Insert(FlightSeconds, static () => ZKApp.Audio.PlaySound("sfx_results_get_sc_hud")).Play();
    }

    void Arrive(int still)
    {
        if (this.Exists()) purse?.SetValue(balance - still);
    }

    /// <summary>Whoever goes on at once has everything all the same.</summary>
    protected override void OnDestroyed()
    {
        purse?.SetValue(balance);
        if (purse.Exists() && purse.Object.GetInParents<HUDElementAnimation>() is { } holder)
        {
            holder.KillTweens();
            holder.ResetScale();
        }
        base.OnDestroyed();
    }

    static void Land(SceneObject star)
    {
        ZKApp.InstanceManager.Instantiate(Template.At("Match3/CounterRing")!, star);
        ZKApp.Audio.PlaySound("sfx_ingame_objective_completed", additively: true);
    }

    static string Numbers(float amount) => "{0:0}".FormatInvariant(amount);

    /// <summary>The way to the next level begins in the house.</summary>
    static void GoOn()
    {
        ZKMachina.Instance.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnEnter, OpenNext, Tag);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
    }

    static void OpenNext(ZKMachinaScreenBase? house)
    {
        ZKMachina.Instance.RemoveAllListeners(ZKMachinaStates.HOUSE, Tag);
        NextLevel.Open();
    }

    [Template("Screens/PostBonus")]
    static SceneObject Build()
    {
        var popup = Kit.Popup("won_title", 1080, 694,
            Kit.Hero("hazel", "proud", 280).At(62, 168),
            Kit.Label("level_title", 44).Named("Level").Hold(Anchor.Top, 160, -160),
            Kit.Row(20, Kit.Picture("icons/coin", 136).Named("Coin"), Kit.Number("0", 124, edgeWidth: .13f).Named("Earnings")).Hold(Anchor.Top, 160, -222),
            Kit.Sum("won_level").Named("Stage").At(386, 374),
            Kit.Sum("won_bonus").Named("Bonus").At(708, 374),
            Kit.Button("won_next", height: 150).Named("Next").Hold(Anchor.Bottom, 0, 60)).WithStars().WithCross();
        var ribbon = LevelRibbon.On(popup, "won_title", "won_title");
        // In the level itself nothing is counted but its goals.
        popup.Add(GameHUD.Of("Results", ZKMachinaStates.POST_BONUS));
        return popup.Feasting()
            .With(p => new LevelWon
            {
                Ribbon = ribbon, Stars = popup.Get<StarFall>()!, Level = p.Below("Level").Get<LocalisedText>()!, Earnings = p.Text("Earnings"), Coin = p.Below("Coin"),
                StageReward = p.Below("Stage").Text("Amount"), Bonus = p.Below("Bonus").Text("Amount"), Next = p.Button("Next"),
            })
            .Leading("Close", ZKMachinaTriggers.Match3ReturnFromMatch3);
    }
}
