namespace Match3Base;

/// <summary>Shows the start banner and lets the player begin when it has gone.</summary>
public class Match3DefaultStart : IStartGame
{
    protected static IMatch3Screens? Screens => Match3Services.Instance.GetService<IMatch3Screens>();

    public virtual void RunBeforeMatch3Initialize(IStageConfig stage) { }

    public virtual void RunAfterMatch3Initialize(IStageConfig stage)
    {
        Screens?.WhenEntered("START_BANNER", () => Screens?.PlaySound("sfx_match3_stinger_match_start"));
        Screens?.Schedule("Match3StartGame", stage);
    }

    public void RunAfterStartGameBannerExit(Action callback)
    {
        if (Screens is { } screens) screens.WhenLeft("START_BANNER", callback);
        else callback();
    }
}
