using Lunvik.Economy;
using Lunvik.HUD;
using Match3Base;

namespace Lunvik.Levels;

/// <summary>After a won level: its stars land, its coins are counted and fly to the others.</summary>
public sealed class PostBonusPopup : TweenPopupBase
{
    const float Later = .45f, AfterStars = .2f;
    const string Tag = nameof(PostBonusPopup);

    Sequence? celebration;
    int stars;

    public required LevelRibbon Ribbon { get; init; }
    public required LocalisedText Level { get; init; }
    public required LevelEarnings Earnings { get; init; }
    public required StarFall Stars { get; init; }
    public required Figure Hazel { get; init; }
    public required UIRewardedAdController Wins { get; init; }
    public required Button Next { get; init; }
    public required IMatch3System Levels { get; init; }

    protected override void OnStarted()
    {
        if (ScreenParams is not PostBonusParams won) return;
        Flow.AddStateListener(ZKMachinaStates.POST_BONUS, StateCallback.OnExit, Leave, Tag);
        stars = won.LevelScore;
        Ribbon.Show(won.Match3Level + 1, won.HardReward > 0);
        Level["0"] = won.Match3Level + 1;
        Next.Interactable = false;
        Earnings.Show(won);
        celebration = Sequence.Of().Append(Later)
            .Append(Stars.Bring(stars, Land)).Append(AfterStars)
            .Append(TellOfStars)
            .Append(Earnings.Count()).Append(Rejoice)
            .Append(Earnings.Carry())
            .Append(Wins.Come)
            .For(Object).Unscaled().Play();
    }

    void Land(SceneObject star)
    {
        ZKApp.InstanceManager.Instantiate(Template.At("Match3/CounterRing")!, star);
        ZKApp.Audio.PlaySound("sfx_ingame_objective_completed");
        Hazel.Hop();
    }

    void TellOfStars() => GameServices.GetService<IEventManager>()!.DispatchEvent(new OnStarsAnimationFinishedEvent
    {
        starsPositions = [.. Stars.Stars.Take(Math.Max(0, stars)).Select(static s => s.Position)],
    });

    void Rejoice()
    {
        Hazel.Show("proud");
        Next.Interactable = true;
    }

    /// <summary>A player who opened the star chest during the count comes back to its end.</summary>
    protected override void OnEnabled()
    {
        if (celebration is not null) Wins.Come();
    }

    protected override void OnDisabled()
    {
        if (celebration is not { IsOver: false }) return;
        celebration.Kill();
        Stars.Show(stars);
        Earnings.Settle();
        Rejoice();
    }

    protected override void OnDestroyed()
    {
        Flow.RemoveAllListeners(ZKMachinaStates.POST_BONUS, Tag);
        base.OnDestroyed();
    }

    void Leave(ZKMachinaScreenBase? results)
    {
        if (!Levels.IsCurrentMatch3LevelAvailable())
            Flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.ContentOver, new ContentOverParams { isMatch3 = true });
    }

    [Template("Screens/PostBonus")]
    static SceneObject Build()
    {
        var popup = Kit.Popup("won_title", 1080, 794,
            Kit.Hero("hazel", "happy", 280).At(62, 168),
            Kit.Label("level_title", 44).Named("Level").Hold(Anchor.Top, 160, -160),
            LevelEarnings.Build().Hold(Anchor.Top, 160, -222),
            UIQuestCampaignHolder.Build(956, Match3GameInfoEntryPoint.PostBonus).At(62, 470),
            Kit.Button("won_next", height: 150).Named("Next").Hold(Anchor.Bottom, 0, 60)).WithStars().WithCross();
        var ribbon = LevelRibbon.On(popup, "won_title", "won_title");
        // In the level itself nothing is counted but its goals.
        popup.Add(GameHUD.Of("Results", ZKMachinaStates.POST_BONUS));
        var wins = UIRewardedAdController.Build(Match3GameInfoEntryPoint.PostBonus);
        popup.Add(wins);
        return popup.Feasting()
            .With(p => new PostBonusPopup
            {
                Ribbon = ribbon, Stars = popup.Get<StarFall>()!, Level = p.LocalisedText("Level"),
                Earnings = p.GetInChildren<LevelEarnings>(inactive: true)!, Hazel = p.GetInChildren<Figure>(inactive: true)!, Next = p.Button("Next"),
                Wins = wins.Get<UIRewardedAdController>()!, Levels = GameServices.GetService<IMatch3System>()!,
            })
            .Leading("Next", ZKMachinaTriggers.Match3ReturnFromMatch3)
            .Leading("Close", ZKMachinaTriggers.Match3ReturnFromMatch3);
    }
}
