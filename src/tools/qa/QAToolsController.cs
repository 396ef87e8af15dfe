namespace Lunvik.QA;

/// <summary>Brings the testers' tools into a scene. Only test builds have them.</summary>
public sealed class QAToolsController : Component
{
    public required IReadOnlyList<Template> QAToolsPefabs { get; init; }

    /// <summary>From now on each scene gets the tools that bear its name.</summary>
    public static void Begin() => Scenes.Loaded += static scene =>
    {
        if (Template.At("QATools/" + scene.Name) is { } tools) new SceneObject("QATools") { new QAToolsController { QAToolsPefabs = [tools] } }.Live();
    };

    protected override void OnStarted()
    {
        if (!BuildConfig.Get().DebugTools) return;
        foreach (var tool in QAToolsPefabs) ZKApp.InstanceManager.Instantiate(tool);
    }
}

/// <summary>Stays only where a development build has its tools switched on.</summary>
public sealed class ShowOnDebugTools : Component
{
    protected override void OnStarted()
    {
        if (BuildConfig.Get() is not { DebugBuild: true, DebugTools: true }) Object.DestroyNow();
    }
}
