namespace ZKQuorl.Services;

/// <summary>Lets the player say which of two saves counts. Each question is answered once.</summary>
public sealed class CloudSaveConflictManualSolver : Component
{
    Promise<CloudSaveConflictResult>? pending;

    public event Action<ISaveFileHeader, ISaveFileHeader>? ShowSaveInformationRequested;
    public event Action? ShowPopupRequested;

    public Promise<CloudSaveConflictResult> RequestSolution(ISaveFileHeader local, ISaveFileHeader remote)
    {
        this.Log("Requesting Solution");
        if (pending is { IsSettled: false })
            pending.Reject(new InvalidOperationException("Requested another solution. Previous promise is being rejected."));
        pending = new();
        ShowSaveInformationRequested?.Invoke(local, remote);
        ShowPopupRequested?.Invoke();
        return pending;
    }

    public void SelectLocal() => Answer(CloudSaveConflictSolution.Local);
    public void SelectRemote() => Answer(CloudSaveConflictSolution.Remote);
    public void Cancel() => Answer(CloudSaveConflictSolution.Cancel);

    void Answer(CloudSaveConflictSolution solution)
    {
        if (pending is null) this.LogError("Promise was not set. Call the 'RequestSolution' method before any action.");
        else if (pending.IsSettled) this.LogError("Cannot resolve the conflict twice.");
        else pending.Resolve(new(solution, true));
    }
}
