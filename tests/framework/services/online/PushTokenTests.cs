using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class PushTokenTests : IDisposable
{
    sealed class Provider : IPushNotificationsProvider
    {
        public event Action<string>? TokenReceived;
        public event Action<IReadOnlyDictionary<string, string>>? MessageReceived { add { } remove { } }
        public void Initialize() => Give("first");
        public void Give(string token) => TokenReceived?.Invoke(token);
    }

    readonly OnlinePlayer player = new();
    readonly Provider provider = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Each_player_is_registered_once_with_each_token()
    {
        player.Answer = _ =>
        {
            // It changes while the first is on its way.
            if (player.Asked.Count == 1) provider.Give("second");
            return new StringContent("");
        };
        // Whose token it is, nobody knows yet.
        new ZKPushNotifications(provider, player.Auth).Initialize();
        player.Auth.LoginWithInstallation();
        player.Until(() => player.Asked.Count == 2);
        Assert.Equal(["first", "second"], player.Asked.Select(a => a.Split('"')[3]));
        player.Until(() => Preferences.Get("ZKPushNotificationLastSentToken", "") == "second");
        Assert.False(player.Log.Heard("second"));
    }
}
