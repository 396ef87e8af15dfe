namespace ZKQuorl.Services;

/// <summary>Makes sure that the cloud's client can run before anything is built on it.</summary>
public static class ZKFirebase
{
    static readonly TimeSpan longestCheck = TimeSpan.FromSeconds(10);

    public static bool FirebaseDependenciesResolved { get; private set; }

    /// <summary>The last check failed, and why: the player should hear of it and be able to check again.</summary>
    public static event Action<string>? CheckFailed;

    public static void CheckFirebaseDependencies()
    {
        if (FirebaseDependenciesResolved)
        {
            ZKDebug.Log("[ZKFirebase] Dependencies already resolved");
            return;
        }
        ZKDebug.Log("[ZKFirebase] Checking and Fixing dependecies ...");
        // Without a cloud there is nothing that could be missing.
        if (OutsideServices.CloudCheck is not { } cloud) Finish(DependencyStatus.Available);
        else Asking.Await(cloud.CheckAndFix, longestCheck).Then(Finish, static _ => Finish(DependencyStatus.UnavailableOther));
    }

    static void Finish(DependencyStatus status)
    {
        if (status == DependencyStatus.Available)
        {
            ZKDebug.Log("[ZKFirebase] All Firebase dependencies resolved.");
            FirebaseDependenciesResolved = true;
            return;
        }
        string problem = "Could not resolve all Firebase dependencies. Dependency Status: " + status;
        ZKDebug.LogError(problem);
        CheckFailed?.Invoke(problem);
    }
}
