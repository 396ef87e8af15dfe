namespace ZKQuorl;

/// <summary>A module of the framework. It lives as long as the program, and starts again after a restart within it.</summary>
public interface IZKAppComponent
{
    /// <summary>May go on after the call, until <see cref="Initialized"/> says yes.</summary>
    void Initialize() { }
    void Shutdown() { }
    void NotifyAppPause() { }
    void NotifyAppResume() { }
    void NotifyGotFocus() { }
    void NotifyLostFocus() { }
    /// <summary>Writes at once what must not be lost.</summary>
    void ForcePersist() { }
    bool Initialized() => true;
}

/// <summary>What the application goes through, for those who are no modules.</summary>
public interface IQuorlEventProxy
{
    event Action<bool>? PauseEvent;
    event Action? ShutdownEvent;
    event Action? UpdateEvent;
}
