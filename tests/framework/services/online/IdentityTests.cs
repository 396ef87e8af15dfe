using System.Text.Json;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class IdentityTests : IDisposable
{
    readonly OnlinePlayer player = new();
    readonly List<string> heard = [];

    public IdentityTests() => player.Auth.LoggedIntoGameAuth += (_, _) => heard.Add("event");

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_installation_is_known_again_at_the_second_start()
    {
        player.Login.Login((success, _, _) => heard.Add(success ? "in" : "failed"), Providers.Firebase);
        player.Until(() => heard.Count == 2);
        Assert.Equal(["in", "event"], heard);
        Assert.True(player.Auth.IsAnonymous());

        string? why = null;
        player.Login.Login((_, message, _) => why = message, Providers.Firebase);
        Assert.Equal("Anonymous sign in ecountered an error.\nUser is Already logged in.", why);
        Assert.Equal(("visitor", 1), (player.Auth.GetGameUserId(), player.Player.Entered));
    }

    [Fact]
    public void Logs_never_hold_a_token()
    {
        ZKAuthResult? result = null;
        player.Auth.GetGameIdToken(r => result = r, Providers.Firebase);
        Assert.Equal((false, "There is no user logged here."), (result!.Success, result.Message));
        player.Player.User = new("hazel", true);
        player.Auth.GetGameIdToken(r => result = r, Providers.Firebase);
        player.Until(() => result.Success);
        Assert.Equal(("secret of hazel", false), (result.Token, result.ToString().Contains("secret")));
        player.Player.GivesTokens = false;
        player.Auth.GetGameIdToken(r => result = r, Providers.Firebase);
        player.Until(() => result.Message.Contains("no tokens today"));
    }

    /// <summary>The back end knows who belongs to the person, and gives them back.</summary>
    [Theory]
    [InlineData(null, "visitor", "cross")]
    [InlineData("visitor", "visitor", "cross game")]
    [InlineData("somebody else", "visitor", "cross")]
    [InlineData("somebody else", null, "cross")]
    public void A_person_gets_the_player_that_belongs_to_them(string? known, string? signedIn, string tokens)
    {
        string sent = "";
        int lookedUp = 0;
        player.Answer = request =>
        {
            string path = request.RequestUri!.AbsolutePath;
            if (path == "/auth/v3/users")
            {
                Interlocked.Increment(ref lookedUp);
                return known is null ? null : new StringContent(JsonSerializer.Serialize(new Dictionary<string, object> { ["1 & 2"] = new { gameId = known } }));
            }
            if (path.EndsWith("/game-login"))
                sent = string.Join(' ', request.Headers.Select(h => h.Key).Order().Where(k => k.EndsWith("Token")).Select(k => k.Contains("Cross") ? "cross" : "game"));
            return new StringContent("""{ "token": "a/b" }""");
        };
        // No login waits until it's known whose player that is, but the next one knows.
        for (int logins = 0; logins < 2 || sent != tokens && logins < 100; logins++)
        {
            player.Player.User = signedIn is null ? null : new(signedIn, true);
            Assert.Equal("went well", player.ResultOf(player.Auth.LoginWithFacebook("face", "1 & 2")));
            player.Until(() => lookedUp > logins);
        }
        Assert.Equal((tokens, "owner of a/b"), (sent, player.Auth.GetGameUserId()));
        Assert.Equal(["/auth/v3/users/actions/facebook/login {\"token\":\"face\"}", "/auth/v3/users/owner%20of%20a%2Fb/actions/game-login {}", "/auth/v3/users?fb_ids=1%20%26%202"],
            player.Asked.Distinct().Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("", "Login with Facebook on ZK Server failure. The response body is empty.")]
    [InlineData("{}", "Login with server custom token on (ZK-Server ou ZK-Server-Firebase-Project) failed.")]
    [InlineData(null, "Login with Facebook on ZK Server failure. Error: 503")]
    public void A_failed_login_says_where_it_failed(string? answer, string message)
    {
        player.Answer = _ => answer is null ? null : new StringContent(answer);
        Assert.StartsWith(message, player.ResultOf(player.Auth.LoginWithFacebook("face", "1")));
        Assert.True(player.Log.Heard(message));
    }
}
