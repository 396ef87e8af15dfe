namespace ZKQuorl.Services;

/// <summary>Knows people again. Each project has its own, and remembers on this machine who is signed in.</summary>
public interface IIdentities
{
    /// <summary>The players of this game.</summary>
    IIdentity Game { get; }
    IIdentity Open(string project, string applicationId, string key);
}

public sealed record IdentityUser(string Id, bool IsAnonymous);

/// <summary>Who is signed in to one project. Tasks may end on any thread.</summary>
public interface IIdentity
{
    IdentityUser? User { get; }
    Task SignInAnonymously();
    /// <param name="token">From whoever may say who somebody is.</param>
    Task SignIn(string token);
    /// <summary>Proves to the maker's servers who the user is. One that is still good is given again.</summary>
    Task<string> GetToken();
    void SignOut();
}
