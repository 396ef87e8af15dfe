namespace Lunvik.Economy;

/// <summary>How the question is put.</summary>
public sealed class RatingParams : Asset
{
    /// <summary>The first question can't be forbidden for ever.</summary>
    public bool IsFirstTime { get; init; }
}

/// <summary>Asks the player to tell others about the game. The back key says later.</summary>
public sealed class RatingPopup : TweenPopupBase
{
    readonly IRatingController ratingController = GameServices.GetService<IRatingController>()!;
    ZKBackKeyAction later = null!;

    public required Button RateBt { get; init; }
    public required Button LaterBt { get; init; }
    public required Button NeverBt { get; init; }

    protected override void OnStarted()
    {
        if (ScreenParams is not RatingParams { IsFirstTime: var isFirstTime }) ZKDebug.LogWarning("RatingParams is null.");
        else if (isFirstTime) HideNever();
        RateBt.Clicked += ratingController.GoToRating;
        LaterBt.Clicked += ratingController.DismissRating;
        NeverBt.Clicked += ratingController.NeverRate;
        ZKBackKeyManager.Instance.PushAction(later = new(ratingController.DismissRating));
    }

    protected override void OnDestroyed()
    {
        ZKBackKeyManager.Instance.RemoveAction(later);
        base.OnDestroyed();
    }

    /// <summary>Takes "never" away, and gives its room to the other answers.</summary>
    void HideNever()
    {
        NeverBt.Object.Active = false;
        LaterBt.Object.Sized(272, 112);
        RateBt.Object.Sized(336, 138);
    }

    [Template("Screens/Rating")]
    static SceneObject Build() => Kit.Question("rating_title", "rating_question", Kit.Hero("hazel", "proud"),
            Kit.Button("rating_never", Look.Red, 168, 108).Named("Never"),
            Kit.Button("rating_later", Look.Blue, 168, 108).Named("Later"),
            Kit.Button("rating_rate", Look.Green, 250, 132).Named("Rate"))
        .With(p => new RatingPopup { NeverBt = p.Button("Never"), LaterBt = p.Button("Later"), RateBt = p.Button("Rate") });
}
