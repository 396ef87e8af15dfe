using System.Collections;
using System.Numerics;

namespace Match3Base;

/// <summary>A bubble has got away: it sways up before everybody's eyes, and pops. Snails crawl off to the side.</summary>
public sealed class BubbleGameOverBanner : TweenPopupBase
{
    const float ClimbSeconds = 2, GrowSeconds = .2f, PopSeconds = .16f, Aside = .3f, UnitsInCell = 106;

    public required SceneObject bubble { get; init; }
    public required LocalisedText reason { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The strip opens first.
        bubble.LocalScale = default;
        if (Scenes.Find<Match3GoalsController>()?.FindGoalOutOfReach() is not { } missed) return;
        var kind = PieceConfig.Match3Pieces.knownPieces[missed.ID];
        reason.Term = "banner_too_many_away";
        reason["0"] = Localisation.Text(ZKLocalizationUtils.GetLocaleKey(kind.Name, missed.Goal));
        if (kind.Matchable || kind.Id == (int)PiecesConfigEnum.GENERAL_RISING_GOAL) return;
        bubble.Image("Inside").Sprite = kind.GetGoalIcon();
        bubble.Below("Suds").Active = false;
        (bubble.Parent!.LocalAngles, bubble.LocalAngles) = (new(0, 0, -90), new(0, 0, 90));
    }

    protected override IEnumerator? ShowAnimation()
    {
        yield return base.ShowAnimation();
        bubble.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack).Unscaled().Play();
        var way = Climb(bubble.LocalPosition / UnitsInCell);
        if (way.Count > 0) yield return bubble.LocalMoveAlong([.. way.Select(static p => p * UnitsInCell)], ClimbSeconds).Unscaled().Play();
        ZKApp.Audio.PlaySound("sfx_ingame_goal_rising_remove");
        yield return Sequence.Together(bubble.ScaleTo(1.5f, PopSeconds).Ease(Ease.OutQuad), bubble.Get<CanvasGroup>()!.FadeTo(0, PopSeconds)).Unscaled().Play();
    }

    /// <summary>To height 0 in four rises, swaying to the side and back. Whatever is there already has no way to go.</summary>
    public static List<Vector3> Climb(Vector3 from)
    {
        List<Vector3> way = [];
        if (from.Y >= 0) return way;
        for (int i = 0; i <= 4; i++) way.Add(new(from.X + (i % 2 == 0 ? Aside : 0), from.Y * (1 - i / 4f), 0));
        return way;
    }
}
