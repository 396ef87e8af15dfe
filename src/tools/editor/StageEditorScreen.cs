namespace Tools.Editor;

/// <summary>What the editor is opened with. Its levels are played by the rules of this context.</summary>
public sealed class StageEditorParams : ZKMachinaLoadSceneParams
{
    public StageEditorParams() => SceneName = "StageEditorScene";

    public Match3Context? Context { get; init; }

    /// <summary>The stage that was played, or comes next, when the editor was opened.</summary>
    public IStageConfig? Stage { get; init; }
}

/// <summary>The workshop in which levels are painted.</summary>
public sealed class StageEditorScreen : ZKMachinaLoadScene
{
    [Template("Screens/StageEditor")]
    static SceneObject Build() => new SceneObject("StageEditor") { Rect.Filling() }.With(_ => new StageEditorScreen { UsesDefaultModal = false });
}
