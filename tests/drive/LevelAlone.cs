using System.Collections;
using Match3Base;
using ZKQuorl;

namespace Drive;

/// <summary>Shows one level without the game round it: "set scene Level" with "set level 12", or the crowded board.</summary>
sealed class LevelAlone(int number, Func<StageConfig> stage) : Component
{
    protected override void OnStarted() => World.Current.Run(Begin());

    IEnumerator Begin()
    {
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Engine.Random.Seed(24);
        yield return Scenes.Load("Match3");
        var root = Scenes.Find<MVCRoot>()!;
        root.MVCInit();
        var initializer = root.GetController<Match3Initializer>()!;
        yield return initializer.Init(new() { Stage = stage(), StageIndex = number }, Scenes.Find<IBoardAnimations>() ?? (IMatch3FlowController)new Match3Base.Mock.ByPassFlowController());
        initializer.StartGame();
    }

    [Scene("Level")]
    static IEnumerable<SceneObject> Level()
    {
        int number = int.Parse(Settings.Get("level", "1"));
        return [new("Camera") { new Camera() }, new("Level") { new LevelAlone(number, () => Resources.Load<StageConfig>($"Match3/Configs/Stages/Stage{number}")!) }];
    }

    [Scene("BusyBoard")]
    static IEnumerable<SceneObject> Busy() => [new("Camera") { new Camera() }, new("Level") { new LevelAlone(24, BusyBoard.Draw) }];
}
