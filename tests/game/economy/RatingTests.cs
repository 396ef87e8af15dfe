using Lunvik.Economy;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.Economy;

public sealed class RatingTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Who_has_answered_is_asked_again_only_about_a_new_version()
    {
        var status = new PlayerSystem();
        ZKApp.Rating = new ZKQuorl.Reviews.Rating("https://store.example", new AppAnalytics(player.Reports));
        var rating = new RatingController(status, ZKMachina.Instance);
        (bool Asks, bool IsFirstTime) Ask() => (rating.ShowRatingPopup(ZKMachinaStates.HOME), status.IsFirstTimeRating());

        Assert.Equal((true, true), Ask());
        Assert.Equal(["zk_rating rating=later"], player.Reports.Of(rating.DismissRating));
        Assert.Equal((true, false), Ask());
        rating.NeverRate();
        rating.GoToRating();
        Assert.Equal("https://store.example", ((NoPlatform)World.Current.Platform).Opened);
        Assert.False(Ask().Asks);
        status.SetRatedVersion("an older one");
        Assert.Equal((true, true), Ask());
        ZKApp.Rating = new ZKQuorl.Reviews.Rating("", new AppAnalytics(player.Reports));
        Assert.False(Ask().Asks);
    }
}
