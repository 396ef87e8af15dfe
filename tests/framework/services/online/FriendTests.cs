using ZKQuorl;
using ZKQuorl.Services;
using static ZKQuorl.Services.ZKSocialRequest;

namespace Framework.Tests.Services;

public sealed class FriendTests : IDisposable, ISocialClient, ISocialAnalytics
{
    readonly OnlinePlayer player = new();
    readonly ZKSocial friends;
    readonly List<string> asked = [], reports = [];
    string answer = "{}";
    bool? done;

    public FriendTests()
    {
        OutsideServices.Social = this;
        friends = new(this);
        player.Answer = _ => new StringContent("");
    }

    public void Dispose() => player.Dispose();

    public bool IsInitialized { get; set; } = true;
    public bool IsLoggedIn { get; private set; } = true;
    public SocialToken? Token => IsLoggedIn ? new("face", "1") : null;
    void ISocialClient.LogIn(IReadOnlyList<string> permissions, Action<SocialAnswer> done) { IsLoggedIn = true; done(new()); }
    void ISocialClient.LogOut() => IsLoggedIn = false;

    void ISocialClient.Ask(string path, SocialMethod method, Action<SocialAnswer> done)
    {
        if (answer == "") throw new NotSupportedException("there is no such network here");
        asked.Add($"{method} {path}");
        done(new(Text: answer));
    }

    void ISocialClient.Send(SocialMessage message, Action<SocialAnswer> done) => done(new(Recipients: message.To ?? ["2", "3"]));
    void ISocialAnalytics.LogFacebookLogin(FacebookLoginAction facebookAction, ZKLoginUser? loggedUser, IReadOnlyCollection<ZKSocialUser>? userFriends) =>
        reports.Add($"{facebookAction} {loggedUser?.Name} {userFriends?.Count}");
    void ISocialAnalytics.LogFacebookTransaction(FacebookTransaction transactionType, string? fbFromID, string? fbToID, string? productName) =>
        reports.Add($"{transactionType} {fbFromID} {fbToID} {productName}");

    static ZKSocialRequest Request(RequestType type, string id) => new("rose", "", "", "", id, new("2", "", "Basil"), new("1", "", "Hazel"), type, "2026-05-04T10:00:00+0000");

    [Fact]
    public void Requests_are_sorted_and_what_nobody_sent_is_thrown_away()
    {
        answer = """
            { "apprequests": { "data": [
              { "id": "7_1", "action_type": "send", "object": { "id": "rose", "title": "A rose" }, "from": { "id": "2", "name": "Basil" }, "created_time": "2026-05-04T10:00:00+0000" },
              { "id": "8_1", "action_type": "invite", "from": { "id": "3" }, "created_time": "once upon a time" },
              { "id": "9_1", "action_type": "send" }, { "id": "10/1", "action_type": "dance", "from": { "id": "2" } } ] } }
            """;
        friends.FetchSocialRequests();
        var all = friends.CachedRequests!;
        Assert.Equal(("rose", "Basil", 2026), (all[RequestType.SEND].Single().objectId, all[RequestType.SEND].Single().from.Name, all[RequestType.SEND].Single().createdTime.Year));
        Assert.Equal((1, 0), (all[RequestType.INVITE].Count, all[RequestType.ASKFOR].Count));
        // An identifier that would lead elsewhere is never sent.
        Assert.Equal(["Delete 9_1"], asked.Skip(1));
    }

    [Theory]
    [InlineData("")]
    [InlineData("nonsense")]
    [InlineData("""{ "friends": { "data": [ { "id": "2", "id": "3" } ] } }""")]
    public void Whatever_the_network_does_it_is_an_answer(string what)
    {
        answer = what;
        int answers = 0;
        friends.FetchFriends(all => answers += all is null ? 1 : 100);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Gifts_are_claimed_and_given_together_or_not_at_all()
    {
        ZKSocialRequest gift = Request(RequestType.SEND, "7_1"), wish = Request(RequestType.ASKFOR, "8_1");
        friends.ClaimGift([gift, wish], d => done = d);
        Assert.Equal((false, 0), (done, asked.Count));
        Assert.True(player.Log.Heard("Not all requests are gifts"));
        friends.ClaimGift([gift, Request(RequestType.SEND, "9_1")], d => done = d);
        Assert.Equal((true, "Delete ?ids=[ \"7_1\", \"9_1\" ]"), (done, asked.Single()));
        friends.AcceptSolicitation(wish, "for you", "rose", "", "", d => done = d);
        Assert.Equal(["Claim rose 2 1", "Claim rose 2 1", "Send rose 1 2", "Accept rose 2 1"], reports);
        IsLoggedIn = false;
        friends.SendGift("for you", "rose", "", "", d => done = d);
        Assert.False(done);
    }

    [Fact]
    public void Who_leaves_the_network_goes_on_as_somebody_new()
    {
        answer = """{ "id": "1", "name": "Hazel", "friends": { "data": [ { "id": "2" } ] } }""";
        player.Answer = _ => new StringContent("""{ "token": "custom" }""");
        var login = new ZKLogin(player.Auth, friends, player.Saves, this);
        string? result = null;
        login.Login((success, message, _) => result = $"{success} {message}");
        player.Until(() => result is not null);
        Assert.Equal(("True Login finished successfully. Provider: Facebook", "owner of custom", "1"), (result, player.Auth.GetGameUserId(), login.LoggedUser!.UserId));
        (result, ZKApp.Login) = (null, login);
        login.Logout((success, message, _) => result = $"{success} {message}");
        player.Until(() => result is not null && player.Auth.GetGameUserId() == "visitor");
        Assert.Equal(("True Logged out successfully", null), (result, login.LoggedUser));
        Assert.Equal(["LogIn Hazel 1", "LogOut Hazel 1"], reports);
        login.Logout((_, message, _) => result = message);
        Assert.Equal("Cannot logout from Facebook because it is not logged in", result);
    }
}
