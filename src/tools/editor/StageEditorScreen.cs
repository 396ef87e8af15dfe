namespace Tools.Editor;

/// <summary>With what the editor is opened: its levels are played by the same rules.</summary>
public sealed class StageEditorParams : ZKMachinaLoadSceneParams
{
    public StageEditorParams() => SceneName = "StageEditorScene";

    public Match3Context? Context { get; init; }

    /// <summary>The stage that was open then.</summary>
    public IStageConfig? Stage { get; init; }
}

/// <summary>The workshop in which levels are painted.</summary>
public sealed class StageEditorScreen : ZKMachinaLoadScene
{
    [Template("Screens/StageEditor")]
    static SceneObject Build() => new SceneObject("StageEditor") { Rect.Filling() }.With(_ => new StageEditorScreen { UsesDefaultModal = false });
}
