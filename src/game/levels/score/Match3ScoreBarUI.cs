/*
 * Shows the level's score as a bar with a number and stars, which trail the real score on purpose.
 * The controller made in OnStarted counts the points and reports them through OnUpdate and the
 * tier event, and both Note overloads only store what they are told. When a special piece has
 * visibly gone off, Fly sends a light from its place to the bar. Once that lands, CatchUp brings
 * bar, number and stars up to the stored values.
 */
using Match3Base;
using Match3Base.Events;

namespace Lunvik.Levels;

/// <summary>The score of the level and its stars. They catch up when the light of what went off has flown there.</summary>
public sealed class Match3ScoreBarUI : Component
{
    const float FillSeconds = .5f, StarSeconds = .3f;

    static readonly Template spark = Template.At("Effects/RainbowBolt")!;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly PieceToHUDAnimationConfig flight = new() { MinTime = .55f, ScaleUp = 1.6f, ScaleDown = .6f };
    Match3ScoreBarController controller = null!;
    /// <summary>
    /// The fraction can pass 1 once the score exceeds the last trigger. shownScore is the number
    /// now on the screen, so a gap to accumulatedScore means there is something left to show.
    /// </summary>
    float fillingPercentage, accumulatedScore, shownScore;
    int tier, litStars;

    public required ProgressBar Bar { get; init; }
    public required Text Score { get; init; }
    public required List<SceneObject> Stars { get; init; }
    public required IMatch3System Levels { get; init; }

    protected override void OnStarted()
    {
        controller = new(Levels);
        controller.OnUpdate += Note;
        eventManager.AddEventListener<Match3ScoreTierChangeEvent>(Note);
        eventManager.AddEventListener<OnSpecialPiecesVisualDestroyFinishedEvent>(Fly);
    }

    protected override void OnDestroyed()
    {
        // The controller is still null if the component goes before OnStarted has run.
        controller?.Dispose();
        eventManager.RemoveEventListener<Match3ScoreTierChangeEvent>(Note);
        eventManager.RemoveEventListener<OnSpecialPiecesVisualDestroyFinishedEvent>(Fly);
    }

    void Note(float normalizedScore, float score) => (fillingPercentage, accumulatedScore) = (normalizedScore, score);
    void Note(Match3ScoreTierChangeEvent? change) => tier = change?.CurrentTier ?? tier;

    void Fly(OnSpecialPiecesVisualDestroyFinishedEvent? gone)
    {
        // A special piece that goes off alone earns nothing.
        if (gone is null || accumulatedScore <= shownScore || Scenes.Find<Match3BoardView>() is not { } board) return;
        var light = Flights.Of(board).Launch(spark, new(gone.PieceX, gone.PieceY, 0));
        flight.CreateAnimationSequence(light, Bar.Object.Position).OnComplete(() =>
        {
            ZKApp.InstanceManager.Destroy(light);
            // The bar may have been destroyed during the flight, while the light has to be removed
            // in either case.
            if (this.Exists()) CatchUp();
        }).Play();
    }

    void CatchUp()
    {
        // A second light can land within the half second of the first. Its tweens replace the
        // running ones and start from the values reached so far, so two never write the same value
        // at once.
        Tween.KillOf(this);
        Tween.Value(Bar.Part, fillingPercentage, FillSeconds, v => Bar.Part = v).For(this).Play();
        Tween.Value(shownScore, accumulatedScore, FillSeconds, Show).For(this).Play();
        // One landing can light several stars: with litStars 0 and tier 2, Stars[0] and Stars[1]
        // light up. A lit star is never lit again, as litStars only grows.
        for (; litStars < tier; litStars++)
        {
            var star = Stars[litStars];
            star.Active = true;
            star.ScaleTo(1, StarSeconds).From(2).Ease(Ease.OutBack).Play();
            ZKApp.InstanceManager.Instantiate(Template.At("Match3/CounterRing")!, star);
        }
    }

    void Show(float score)
    {
        // Stored at each step of the tween, so that an interrupted count goes on from the number
        // on the screen.
        shownScore = score;
        Score.Value = score.ToString("N0", Localisation.Culture);
    }

    [Template("Match3/ScoreBar")]
    static SceneObject Build()
    {
        const float High = 38, Star = 72;
        var triggers = new Match3LevelScoreRemoteConfig().TierTriggers;
        var bar = Kit.Progress(342, High, 0);
        // The bar is as long as the panel wants it.
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (Anchor.LowerLeft, Anchor.LowerRight, Anchor.Bottom);
        (bar.Rect.AnchoredPosition, bar.Rect.SizeDelta) = (new(0, (Star - High) / 2), new(0, High));
        List<SceneObject> stars = [];
        foreach (int trigger in triggers)
        {
            var star = Kit.Picture("icons/star", Star).Named("Star").Hold(Anchor.Middle).Shown(false);
            var place = Kit.Picture("icons/star", Star).Asleep().With(star);
            // A star sits at its share of the last trigger: triggers of 100, 250 and 500 give .2,
            // .5 and 1. With no triggers the loop doesn't run, so the last one is never asked for.
            place.Rect.Anchor = place.Rect.Pivot = new((float)trigger / triggers[^1], .5f);
            place.Rect.AnchoredPosition = default;
            bar.Add(place);
            stars.Add(star);
        }
        var score = Kit.Number("0", 44).Named("Score").Hold(Anchor.Top);
        return Kit.Box("ScoreBar", 342, 130, bar, score).With(_ => new Match3ScoreBarUI
        {
            Bar = bar.Get<ProgressBar>()!, Score = score.Get<Text>()!, Stars = stars, Levels = GameServices.GetService<IMatch3System>()!,
        });
    }
}
