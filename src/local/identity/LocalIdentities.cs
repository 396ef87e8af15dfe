/*
 * Keeps the signed-in user in memory and in a JSON file, which is read when no user is in memory
 * yet. Game is one lasting identity, while each Open makes a new one: two for the same project
 * share the file, but neither lock nor remembered user.
 */
using System.Security.Cryptography;
using ZKQuorl.Services;

namespace Local;

/// <summary>Who is signed in, in a file for each project.</summary>
public sealed class LocalIdentities(string folder) : IIdentities
{
    public IIdentity Game { get; } = new LocalIdentity(Path.Combine(folder, "identity.json"));

    public IIdentity Open(string project, string applicationId, string key) => new LocalIdentity(Path.Combine(folder, $"identity-{project}.json"));
}

sealed class LocalIdentity(string file) : IIdentity
{
    /// <summary>
    /// The same thread may enter again, which SignInAnonymously needs: it holds the lock while it
    /// uses User, which takes it too.
    /// </summary>
    readonly Lock entry = new();
    /// <summary>
    /// Made anew for each instance, and the same whoever is signed in.
    /// </summary>
    readonly string token = RandomNumberGenerator.GetHexString(64, lowercase: true);

    public IdentityUser? User
    {
        get
        {
            lock (entry) return field ??= Notebook.Read<IdentityUser>(file);
        }
        private set
        {
            lock (entry) Notebook.Write(file, field = value);
        }
    }

    public async Task SignInAnonymously()
    {
        await Mood.Answer("identity").ConfigureAwait(false);
        // Two who ask at once get the same user.
        lock (entry) User ??= new(RandomNumberGenerator.GetHexString(28, lowercase: true), true);
    }

    /// <summary>The same token always means the same user.</summary>
    public async Task SignIn(string token)
    {
        await Mood.Answer("identity").ConfigureAwait(false);
        if (token == "") throw new ArgumentException("the token is empty");
        User = new("user-" + token, false);
    }

    public async Task<string> GetToken()
    {
        await Mood.Answer("identity").ConfigureAwait(false);
        return token;
    }

    public void SignOut() => User = null;
}
