using ZKQuorl.Flow;

namespace ZKQuorl;

/// <summary>Closes the screen on its object by itself. Nothing can be touched while it shows.</summary>
public class BannerBase : Component
{
    ZKMachinaScreenBase? screen;

    public float OnScreenTimeInSeconds { get; set; } = 1;
    public bool AutoDismiss { get; set; } = true;

    protected override void OnCreated()
    {
        screen = Get<ZKMachinaScreenBase>();
        if (screen is null) this.LogError("Assertion Failed!");
    }

    protected override void OnStarted()
    {
        if (screen is not null) screen.OnShow += OnShown;
    }

    void OnShown()
    {
        ZKTouchLocker.LockScreen();
        if (AutoDismiss) ZKTimer.RunWithDelay(OnScreenTimeInSeconds, () => ZKTimer.RunWhenCondition(IsFrontOrGone, Dismiss));
    }

    /// <summary>A banner that another screen covers waits. One that was closed meanwhile must not close what came after it.</summary>
    bool IsFrontOrGone() => !this.Exists() || ZKMachina.Instance.IsInFront(screen!);

    void Dismiss()
    {
        if (!this.Exists()) return;
        ZKTouchLocker.UnlockScreen();
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }
}
