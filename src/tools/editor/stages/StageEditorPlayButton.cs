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
        var screen = Scenes.Find<StageEditorScreen>();
        var opened = screen?.ScreenParams as StageEditorParams;
        if (screen is not null && opened is null) Log.Error("Assertion Failed!");
        stageSerializerManager.LeaveSafely(() => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3PlayFromEditor, new Match3SceneParams
        {
            Stage = stage, Context = opened?.Context ?? new Match3ContextBuilder().Build(),
            GoBack = () => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3StageEditor, opened),
        }));
    }
}
