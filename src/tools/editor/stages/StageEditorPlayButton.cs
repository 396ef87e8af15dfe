namespace Tools.Editor;

/// <summary>Plays the open stage as it was loaded or saved last.</summary>
public sealed class StageEditorPlayButton : Component
{
    StageSerializerManager? stageSerializerManager;

    Button button => field ??= Object.Get<Button>()!;

    protected override void OnCreated() => button.Clicked += HandleClick;
    protected override void OnDestroyed() => button.RemoveListeners();

    public void SetStageSerializerManager(StageSerializerManager stageSerializerManager) => this.stageSerializerManager = stageSerializerManager;

    public void HandleClick()
    {
        if (stageSerializerManager?.FindPlayable() is not { } stage) return;
        stageSerializerManager.LeaveSafely(() => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3PlayFromEditor, new Match3SceneParams { Stage = stage, Context = FindContext() }));
    }

    /// <summary>That with which the editor was opened.</summary>
    static Match3Context FindContext()
    {
        if (Scenes.Find<StageEditorScreen>() is { } screen)
        {
            if (screen.ScreenParams is StageEditorParams { Context: { } context }) return context;
            Log.Error("Assertion Failed!");
        }
        return new Match3ContextBuilder().Build();
    }
}
