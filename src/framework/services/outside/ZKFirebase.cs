namespace ZKQuorl.Services;

/// <summary>Makes sure that the cloud's client can run before anything is built on it.</summary>
public static class ZKFirebase
{
    static readonly TimeSpan longestCheck = TimeSpan.FromSeconds(10);

    static volatile bool resolved;

    public static bool FirebaseDependenciesResolved => resolved;

    /// <summary>The last check failed, and why: the player should hear of it and be able to check again.</summary>
    public static event Action<string>? CheckFailed;

    public static void CheckFirebaseDependencies()
    {
        if (resolved)
        {
            ZKDebug.Log("[ZKFirebase] Dependencies already resolved");
            return;
        }
        ZKDebug.Log("[ZKFirebase] Checking and Fixing dependecies ...");
        // Without a cloud there is nothing that could be missing.
        if (OutsideServices.CloudCheck is not { } cloud) Finish(DependencyStatus.Available);
        else Ask(cloud).WaitAsync(longestCheck).ContinueWith(
            task => Finish(task.IsCompletedSuccessfully ? task.Result : DependencyStatus.UnavailableOther), TaskScheduler.Default);
    }

    /// <summary>What fails at once fails as what fails later.</summary>
    static async Task<DependencyStatus> Ask(ICloudCheck cloud) => await cloud.CheckAndFix();

    static void Finish(DependencyStatus status)
    {
        if (status == DependencyStatus.Available)
        {
            ZKDebug.Log("[ZKFirebase] All Firebase dependencies resolved.");
            resolved = true;
            return;
        }
        string problem = "Could not resolve all Firebase dependencies. Dependency Status: " + status;
        ZKDebug.LogError(problem);
        MainThread.Run(() => CheckFailed?.Invoke(problem));
    }
}
