using System.Collections;
using System.Runtime.ExceptionServices;

namespace ZKQuorl;

/// <summary>Leads the modules through the life of the application, and hosts the routines that belong to no scene.</summary>
public sealed class ZKAppLifecycleManager : Component, IQuorlEventProxy
{
    readonly List<IZKAppComponent> modules = [];

    public event Action<bool>? PauseEvent;
    public event Action? ShutdownEvent;
    public event Action? UpdateEvent;
    /// <summary>From 0 to 1 while the modules start.</summary>
    public event Action<float>? ModuleProgressEvent;

    public void RegisterModule(IZKAppComponent module)
    {
        ArgumentNullException.ThrowIfNull(module);
        modules.Add(module);
    }

    /// <summary>One after the other: each may rely on those before it.</summary>
    public IEnumerator InitializeModules()
    {
        ModuleProgressEvent?.Invoke(0);
        float all = modules.Count, done = 0;
        foreach (var module in modules)
        {
            module.Initialize();
            yield return Wait.Until(module.Initialized);
            ModuleProgressEvent?.Invoke(++done / all);
        }
    }

    public void ShutdownModules()
    {
        TellNewestFirst(static m => m.Shutdown());
        ZKDebug.Log("ZK library components have been shutdown");
    }

    public void ForcePersist() => Tell(modules, static m => m.ForcePersist());

    protected override void OnAppPaused(bool paused)
    {
        if (paused) TellNewestFirst(static m => m.NotifyAppPause());
        else Tell(modules, static m => m.NotifyAppResume());
        PauseEvent?.Invoke(paused);
    }

    protected override void OnAppFocused(bool focused)
    {
        if (focused) Tell(modules, static m => m.NotifyGotFocus());
        else TellNewestFirst(static m => m.NotifyLostFocus());
    }

    protected override void OnAppQuitting()
    {
        try { ShutdownEvent?.Invoke(); }
        finally { ShutdownModules(); }
    }

    protected override void OnUpdate() => UpdateEvent?.Invoke();

    void TellNewestFirst(Action<IZKAppComponent> what) => Tell(Enumerable.Reverse(modules), what);

    /// <summary>Visits all, so that a failing module doesn't cost the others their data, and then raises the first error.</summary>
    static void Tell(IEnumerable<IZKAppComponent> modules, Action<IZKAppComponent> what)
    {
        ExceptionDispatchInfo? first = null;
        foreach (var module in modules)
            try { what(module); }
            catch (Exception e)
            {
                if (first is null) first = ExceptionDispatchInfo.Capture(e);
                else module.LogError(e.ToString());
            }
        first?.Throw();
    }
}
