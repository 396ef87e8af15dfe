using System.Collections;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Loads the scene of a level, sets the match up behind the loading animation and starts it.</summary>
public sealed class Match3LoadScreen : ZKMachinaLoadScene
{
    /// <summary>None as long as the match isn't complete.</summary>
    Match3Initializer? match3Initializer;

    protected override IEnumerator OnLoadScene()
    {
        yield return base.OnLoadScene();
        // A routine of its own: an error is logged and ends that one, and the way back stays open.
        yield return Run(BuildMatch());
    }

    IEnumerator BuildMatch()
    {
        match3Initializer = null;
        var root = Scenes.Find<MVCRoot>() ?? throw new InvalidOperationException($"{loadSceneParams.SceneName} has no {nameof(MVCRoot)}");
        root.MVCInit();
        OfferServices();
        var initializer = root.GetController<Match3Initializer>()!;
        var match = loadSceneParams as Match3SceneParams ?? throw new InvalidOperationException("a level needs to know its stage");
        yield return initializer.Init(match, Scenes.Find<IBoardAnimations>() ?? (IMatch3FlowController)new Mock.ByPassFlowController());
        match3Initializer = initializer;
    }

    /// <summary>From here on the match, and the popups before it, have screens, credits and reports.</summary>
    public static void OfferServices()
    {
        Match3Services.Instance.RegisterService<IZKMachina>(Flow);
        if (!ZKApp.IsInitialized) return;
        if (!GameServices.HasService<ICredits>()) GameServices.RegisterService(ZKApp.Credits);
        if (!GameServices.HasService<IAnalytics>()) GameServices.RegisterService<IAnalytics>(ZKAnalytics.Instance);
    }

    /// <summary>Nobody sees half a match.</summary>
    protected override IEnumerator HideLoadingAnimation()
    {
        if (match3Initializer is not null) yield return base.HideLoadingAnimation();
    }

    protected override IEnumerator OnCompleteTransition()
    {
        yield return base.OnCompleteTransition();
        if (match3Initializer is not null) match3Initializer.StartGame();
        else if (loadSceneParams is Match3SceneParams match)
        {
            match.GoBack();
            // What the game held back for the level, such as a life, is free again.
            match.Context.EndGameStrategy.RunAfterMatch3EndGame(match.Context, new Match3Statistics(match.Stage, match.StageIndex));
        }
    }
}
