namespace ZKQuorl.Services;

/// <summary>Proves to the network who the player is there.</summary>
public sealed record SocialToken(string Text, string UserId);

/// <param name="Error">None when all went well, and when the player changed their mind.</param>
/// <param name="Text">The network's own words, as JSON.</param>
public sealed record SocialAnswer(string? Error = null, bool IsCancelled = false, string Text = "", IReadOnlyList<string>? Recipients = null);

public enum SocialMethod { Get, Delete }

/// <summary>A message with a thing in it, which the player confirms.</summary>
/// <param name="To">Without anybody, the player chooses among all friends who play.</param>
public sealed record SocialMessage(string Text, bool AsksForIt, string ObjectId, IReadOnlyList<string>? To, string Data, string Title);

/// <summary>The network where the player has friends. Every call is answered once, on the main thread.</summary>
public interface ISocialClient
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    SocialToken? Token { get; }
    void LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer> done);
    void LogOut();
    void Ask(string path, SocialMethod method, Action<SocialAnswer> done);
    void Send(SocialMessage message, Action<SocialAnswer> done);
}
