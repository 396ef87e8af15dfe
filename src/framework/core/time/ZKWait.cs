using System.Collections;

namespace ZKQuorl;

/// <summary>Something that runs an action later, looked at once a frame. It can be paused, stopped and started again.</summary>
public abstract class ZKWait(Component host)
{
    Routine? current;

    public bool Paused { get; set; }

    /// <summary>True from its start until it stops or is over, also while it is paused.</summary>
    public bool IsActive => current is { IsRunning: true };

    protected abstract IEnumerator WaitAndDo();
    protected abstract void Complain(string mistake);

    public virtual void Start()
    {
        if (IsActive) Complain("Cant start an already running condition watcher...");
        else current = host.Run(WaitAndDo());
    }

    public virtual void Pause()
    {
        if (IsActive) Paused = true;
        else Complain("Cant pause a null coroutine!");
    }

    public virtual void Resume()
    {
        if (IsActive) Paused = false;
        else Complain("Cant resume a null coroutine!");
    }

    public virtual void Stop()
    {
        if (IsActive) current!.Stop();
        else Complain("Cant stop a null coroutine!");
    }

    public virtual void Kill() => Stop();
}
