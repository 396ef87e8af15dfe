namespace Match3Base;

public enum Match3CharacterMoodAnimationTypes { OutOfMoves, GameOver, GoalsCompleted, PostBonus, SuggestionBooster }

/// <summary>Hazel looks on, and her face says how it goes.</summary>
public sealed class Match3CharacterMoodController : Component
{
    IEventManager? events;

    public required Figure Hazel { get; init; }

    public void SetSkeletonAnimation(Match3CharacterMoodAnimationTypes mood)
    {
        switch (mood)
        {
            case Match3CharacterMoodAnimationTypes.OutOfMoves: SetSkeletonGraphicAnimation("oops"); break;
            case Match3CharacterMoodAnimationTypes.GameOver: SetSkeletonGraphicAnimation("brave"); break;
            case Match3CharacterMoodAnimationTypes.GoalsCompleted or Match3CharacterMoodAnimationTypes.PostBonus: SetSkeletonGraphicAnimation("proud"); break;
            case Match3CharacterMoodAnimationTypes.SuggestionBooster: SetSkeletonGraphicAnimation("thinking"); break;
        }
    }

    public void SetSkeletonGraphicAnimation(string face) => Hazel.Show(face);

    /// <summary>Answers what happens in this match.</summary>
    public void Follow(IEventManager events)
    {
        this.events = events;
        events.AddEventListener<OnLosingGameEvent>(Lose);
        events.AddEventListener<OnWinningGameEvent>(Win);
        events.AddEventListener<OnShuffleEvent>(Wonder);
        events.AddEventListener<ActivateEndGameBoosterEvent>(GoOn);
        events.AddEventListener<Match3StabilizeEvent>(Rest);
    }

    void Lose(OnLosingGameEvent? signal) => SetSkeletonAnimation(Match3CharacterMoodAnimationTypes.OutOfMoves);
    void Win(OnWinningGameEvent? signal) => SetSkeletonAnimation(Match3CharacterMoodAnimationTypes.GoalsCompleted);
    void Wonder(OnShuffleEvent? signal) => SetSkeletonAnimation(Match3CharacterMoodAnimationTypes.SuggestionBooster);
    void GoOn(ActivateEndGameBoosterEvent offer) => SetSkeletonGraphicAnimation("happy");
    void Rest(Match3StabilizeEvent? signal) => SetSkeletonGraphicAnimation("happy");

    protected override void OnDestroyed()
    {
        events?.RemoveEventListener<OnLosingGameEvent>(Lose);
        events?.RemoveEventListener<OnWinningGameEvent>(Win);
        events?.RemoveEventListener<OnShuffleEvent>(Wonder);
        events?.RemoveEventListener<ActivateEndGameBoosterEvent>(GoOn);
        events?.RemoveEventListener<Match3StabilizeEvent>(Rest);
    }
}
