namespace ZKQuorl;

/// <summary>Keeps all touches from what lies behind. Locks aren't counted: one unlock ends them all.</summary>
public static class ZKTouchLocker
{
    const string lockScreenPrefabName = "defaultLockScreen";

    static readonly PerWorld<LockScreen> screen = new(static () => new(lockScreenPrefabName, Make));

    public static bool isLocked => screen.Value.IsLocked;

    /// <summary>With a template the lock gets a new object, otherwise the last one serves again.</summary>
    public static void LockScreen(Template? lockScreenObject = null) => screen.Value.Lock(lockScreenObject);
    public static void UnlockScreen() => screen.Value.Unlock();

    static SceneObject Make(Template template) => template.Copy();
}

/// <summary>Keeps all touches away until everybody who asked for it has let go.</summary>
public sealed class TouchLocker : ZKSingleton<TouchLocker>
{
    const string lockScreenPrefabName = "ScreenLock";

    readonly HashSet<string> lockTags = [];
    readonly LockScreen screen = new(lockScreenPrefabName, static t => ZKApp.InstanceManager.Instantiate(t));

    public bool isLocked => screen.IsLocked;

    public void LockScreen(string lockTag, Template? lockScreenObject = null)
    {
        lockTags.Add(lockTag);
        screen.Lock(lockScreenObject);
    }

    public void UnlockScreen(string lockTag)
    {
        lockTags.Remove(lockTag);
        if (lockTags.Count == 0) screen.Unlock();
    }

    // After a restart nobody knows the tags any more.
    protected override void OnDestroyed()
    {
        if (isLocked) screen.Unlock();
    }
}

/// <summary>The object in front of everything, and the gestures that rest meanwhile.</summary>
sealed class LockScreen(string path, Func<Template, SceneObject> make)
{
    SceneObject? cachedLockScreenObject;

    public bool IsLocked { get; private set; }

    public void Lock(Template? template)
    {
        if (template is not null && cachedLockScreenObject.Exists()) cachedLockScreenObject.Destroy();
        if (template is not null || !cachedLockScreenObject.Exists())
        {
            cachedLockScreenObject = (template ?? Resources.Load<Template>(path)) is { } found ? make(found) : null;
            // The lock must outlast the old scene, or the new one could be touched before it is ready.
            cachedLockScreenObject?.KeepAcrossLoads();
        }
        IsLocked = true;
        Touches.Enabled = false;
        Show(true);
    }

    public void Unlock()
    {
        Show(false);
        Touches.Enabled = true;
        IsLocked = false;
    }

    void Show(bool on)
    {
        if (cachedLockScreenObject.Exists()) cachedLockScreenObject.Active = on;
    }
}
