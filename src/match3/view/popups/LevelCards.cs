using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The popups before and after a level. Both look the same but for a few words.</summary>
static class LevelCards
{
    static readonly StageBoosterType[] seeds = [StageBoosterType.START_WITH_DOUBLE_LINE_PIECES, StageBoosterType.START_WITH_DOUBLE_AREA_PIECES, StageBoosterType.START_WITH_SIMILAR_AREA_PIECES];

    static PreGameBehavior? Behavior => Resources.Load<PreGameBehavior>("Match3/Configs/General/PreGameBehavior");

    [Template("Screens/PreGame")]
    static SceneObject PreGame()
    {
        var card = Card("level_play", out var parts);
        if (Template.At("Levels/Wins")?.Copy() is { } wins) card.Add(wins.Named("Wins"));
        return card.With(_ => new PreGamePopup
        {
            LevelStage = LevelRibbon.On(card, "level_title", "level_title_hard"), behavior = Behavior,
            CloseButton = parts.Close, GoalsHolder = parts.Goals, BoosterButtons = parts.Seeds, playButton = parts.Play, Reward = parts.Reward,
        });
    }

    [Template("Screens/Retry")]
    static SceneObject Retry()
    {
        var card = Card("level_retry", out var parts);
        return card.With(_ => new RetryPopup
        {
            LevelStage = LevelRibbon.On(card, "level_title_lost", "level_title_lost"), behavior = Behavior,
            CloseButton = parts.Close, GoalsHolder = parts.Goals, BoosterButtons = parts.Seeds, playButton = parts.Play, Reward = parts.Reward,
        });
    }

    readonly record struct Parts(ZKMachinaTriggerButton Close, StageGoalHolderUI Goals, List<BoosterButton> Seeds, Button Play, Text Reward);

    static SceneObject Card(string go, out Parts parts)
    {
        var goals = Kit.Tray(412, 272).Named("Goals").At(60, 156)
            .With(_ => new GoalGrid { Places = new(new(184, 122), new(196, 0), 1, 1.12f, 1.7f) })
            .With(_ => new StageGoalHolderUI { StageGoalUIPrefab = Template.At("Match3/PopupGoal")! });
        var popup = Kit.Popup("level_title", 1240, 800, goals,
            Kit.Prize("icons/coin", "+0").Named("Reward").At(140, 458),
            Kit.Button(go, width: go == "level_retry" ? 540 : 440, height: 164, letters: 92).Named("Play").Hold(Anchor.Bottom, 0, 60)).WithStars().WithCross();
        List<BoosterButton> buttons = [];
        for (int i = 0; i < seeds.Length; i++)
        {
            var packet = BoosterCards.Seeds(Match3BoosterData.GetBooster(seeds[i])).At(510 + i * 230, 160);
            popup.Below("Panel").Add(packet);
            buttons.Add(packet.Get<BoosterButton>()!);
        }
        if (Template.At("Levels/Quests")?.Copy() is { } quests) popup.Below("Panel").Add(quests.At(510, 454));
        var close = new ZKMachinaTriggerButton();
        popup.Below("Close").Add(close);
        popup.Add(new TweenPopupBase());
        parts = new(close, goals.Get<StageGoalHolderUI>()!, buttons, popup.Button("Play"), popup.Text("Reward"));
        return popup;
    }
}
