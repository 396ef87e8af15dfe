/*
 * Plays one long sequence: the gift opens, a card for each reward jumps into a row, the gift
 * leaves, and the collect button appears. OnStarted reads RewardScreenParams and builds all of it
 * at once, with Jump making each card's part. Nothing is added to the player's credits here. The
 * sequence is kept in a field so that OnDestroyed can stop it when the screen goes early.
 */
namespace Lunvik.Economy;

/// <summary>A gift opens, and what the player has been given jumps out of it, card by card.</summary>
public sealed class RewardScreen : TweenPopupBase
{
    const float ShowInterval = .5f, JumpHeight = 190, JumpSeconds = 1, GrowSeconds = .4f, MixSeconds = 1;
    const float Room = 1576, Step = 376, Mouth = -330;

    Sequence? show;

    public required SceneObject Heading { get; init; }
    public required GiftBox Gift { get; init; }
    public required SceneObject RewardsHolder { get; init; }
    public required ZKMachinaTriggerButton CollectButton { get; init; }

    protected override void OnStarted()
    {
        // A missing bundle fails this pattern too. The screen then asks to be closed, and "show"
        // stays null.
        if (ScreenParams is not RewardScreenParams { RewardsBundle.Rewards: var rewards } screen)
        {
            ZKDebug.LogError("Assertion Failed!");
            Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            return;
        }
        // Collecting dispatches whatever trigger the params name, BackKey unless they say
        // otherwise.
        CollectButton.SetTrigger(screen.CustomTriggerToDispatch);
        Gift.SetGiftType(screen.GiftType);
        Heading.Active = screen.Heading != "";
        Heading.LocalisedText("Title").Term = screen.Heading;
        ZKApp.Audio.PlaySound("sfx_customization_stinger_level_up");
        ZKApp.Audio.TransitionToSnapshot("On_Popup_Shown", MixSeconds);
        show = Gift.Open();
        // One row of them, whatever the window.
        float at = show.Duration, size = MathF.Min(1, MathF.Min(Room, Object.Rect.Width) / (rewards.Count * Step));
        // Cards start half a second apart but take a second each, so two are in the air at a time.
        // For four cards the places are -1.5, -.5, .5 and 1.5.
        for (int i = 0; i < rewards.Count; i++, at += ShowInterval) show.Insert(at, Jump(rewards[i], i - (rewards.Count - 1) / 2f, size));
        show.Append(Gift.Leave()).Append(ShowCollect).For(Object).Unscaled().Play();
    }

    /// <param name="place">Counted from the middle of the row.</param>
    Sequence Jump(RewardBase reward, float place, float size)
    {
        var card = RewardCellView.Card(reward);
        RewardsHolder.Add(card.Hold(Anchor.Middle, 0, Mouth));
        // All cards are made before the show begins, so each waits at scale zero in the gift's
        // mouth; otherwise they would be seen before their turn.
        card.LocalScale = default;
        // Up and down take half the time each while the sideways slide takes all of it, which
        // makes the path an arc.
        return Sequence.Together(
            card.ScaleTo(size, GrowSeconds).OnStart(static () => ZKApp.Audio.PlaySound("sfx_interface_levelup_cards")),
            Sequence.Of(card.Rect.SlideYTo(JumpHeight, JumpSeconds / 2).Ease(Ease.OutQuad), card.Rect.SlideYTo(0, JumpSeconds / 2).Ease(Ease.OutBounce)),
            card.Rect.SlideXTo(place * Step * size, JumpSeconds).Ease(Ease.OutQuad));
    }

    void ShowCollect()
    {
        // Build leaves the button hidden, so the player can't collect by it before the cards have
        // landed.
        CollectButton.Object.Active = true;
        CollectButton.Object.ScaleTo(1, .3f).From(0).Ease(Ease.OutBack).Unscaled().Play();
    }

    protected override void OnDestroyed()
    {
        show?.Kill();
        ZKApp.Audio.TransitionToSnapshot("Map_Edit_Mode", MixSeconds);
        base.OnDestroyed();
    }

    [Template("Screens/Reward")]
    static SceneObject Build()
    {
        var heading = Kit.Ribbon("", 1000, 156).Hold(Anchor.Middle, 0, 450);
        var holder = Kit.Box("Rewards", Room, 448).Hold(Anchor.Middle, 0, 110);
        var collect = Kit.Button("catalogue_collect", height: 164).Named("Collect").Hold(Anchor.Middle, 0, -342).Shown(false).With(_ => new ZKMachinaTriggerButton());
        return Kit.Feast(heading, GiftBox.Build(), holder, collect).Roomy(width: 1100)
            .With(s => new RewardScreen { Heading = heading, Gift = s.GetInChildren<GiftBox>(inactive: true)!, RewardsHolder = holder, CollectButton = collect.Get<ZKMachinaTriggerButton>()! });
    }
}
