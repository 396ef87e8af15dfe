using System.Collections;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Loads the scene of a level, sets the match up behind the loading animation and starts it.</summary>
public sealed class Match3LoadScreen : ZKMachinaLoadScene
{
    Match3Initializer? match3Initializer;

    protected override IEnumerator OnLoadScene()
    {
        yield return base.OnLoadScene();
        var root = Scenes.Find<MVCRoot>() ?? throw new InvalidOperationException($"{loadSceneParams.SceneName} has no {nameof(MVCRoot)}");
        root.MVCInit();
        OfferServices();
        match3Initializer = root.GetController<Match3Initializer>()!;
        var match = loadSceneParams as Match3SceneParams ?? throw new InvalidOperationException("a level needs to know its stage");
        yield return match3Initializer.Init(match, Scenes.Find<IBoardAnimations>() ?? (IMatch3FlowController)new Mock.ByPassFlowController());
    }

    /// <summary>From here on the match, and the popups before it, have screens, credits and reports.</summary>
    public static void OfferServices()
    {
        Match3Services.Instance.RegisterService<IZKMachina>(Flow);
        if (!ZKApp.IsInitialized) return;
        if (!GameServices.HasService<ICredits>()) GameServices.RegisterService(ZKApp.Credits);
        if (!GameServices.HasService<IAnalytics>()) GameServices.RegisterService<IAnalytics>(ZKAnalytics.Instance);
    }

    protected override IEnumerator OnCompleteTransition()
    {
        yield return base.OnCompleteTransition();
        match3Initializer?.StartGame();
    }
}
