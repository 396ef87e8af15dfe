using Lunvik.Economy;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class QuestTests : IDisposable
{
    const int Goal = 12;

    readonly Player player = new(("bundles/quests-bundle/bundle.json", "{}"), ("bundles/quests-bundle/QuestCampaignEntries.json", $$"""
        { "$type": "QuestCampaignEntriesConfig", "campaigns": [{ "$type": "InspirationChestCampaignConfig", "name": "chest", "quests": [
            { "questId": "stars", "amount": {{Goal}}, "rewards": [{ "$type": "CreditReward", "credit": "HC", "amount": 7 }] } ] }] }
        """));

    public void Dispose() => player.Dispose();

    IQuest Start()
    {
        player.Start();
        GameServices.RegisterService<IMatch3System>(new Match3System(null));
        var quests = new QuestManager(player.Events);
        GameServices.RegisterService<IQuestManager>(quests);
        quests.Init();
        return quests.GetCampaigns()[0].Quests[0];
    }

    void Collect(params int[] stars)
    {
        foreach (int amount in stars) player.Events.DispatchEvent(new QuestActionEvent { Amount = amount });
    }

    void Forget(double progress)
    {
        var row = player.Database.GetQuestDao("stars")!;
        row.Progress = progress;
        player.Database.InsertData(row);
    }

    [Theory]
    [InlineData(new[] { 3, 2 }, 5, 0)]
    [InlineData(new[] { 3, 2, 3, 1, 3 }, 12, 1)]
    [InlineData(new[] { 10, 7, 1 }, 12, 2)]
    [InlineData(new[] { 3, -1 }, 2, 0)]
    public void Stars_fill_a_quest(int[] stars, int sum, int completions)
    {
        var quest = Start();
        int completed = 0;
        quest.OnComplete += () => completed++;
        Collect(stars);
        player.Events.DispatchEvent(new QuestActionEvent { Act = QuestActType.DESTROY, Amount = 3 });
        Assert.Equal((sum, completions, completions > 0), (Math.Round(quest.Progress * Goal, 4), completed, quest.Progress == 1));
        Assert.Equal(quest.Progress, Start().Progress);
    }

    // The purse and the quests lie in two files, of which only one may have been written.
    [Theory]
    [InlineData(true, 0, 57)]
    [InlineData(false, 1, 50)]
    public void A_full_quest_pays_once_however_the_game_ends(bool claims, double left, int gems)
    {
        var quest = Start();
        Collect(Goal);
        if (claims) quest.OnClaim!(quest.Rewards);
        Forget(claims ? 1 : 0);
        Assert.Equal((left, gems), (Start().Progress, player[ZKCreditType.HC]));
    }

    [Fact]
    public void Stars_of_a_level_that_was_won_as_the_game_ended_count_at_the_next_start()
    {
        Start();
        player.Database.InsertData(new Match3DAO { StagePosition = 4, LevelScoreTier = 3 });
        LevelStars.Owe(4);
        Assert.Equal(3, Math.Round(Start().Progress * Goal, 4));
        Assert.Equal(3, Math.Round(Start().Progress * Goal, 4));
    }

    [Fact]
    public void A_timed_campaign_runs_for_its_hours()
    {
        var campaign = new MagazineResearchCampaign("magazine");
        Assert.False(campaign.IsCampaignActive());
        campaign.EnableCampaign(new MagazineResearchCampaignConfig { DurationInHours = 2 });
        campaign.StartTime = campaign.StartTime.AddSeconds(-1);
        campaign.RegisterCampaign();
        Assert.Equal((true, TimeSpan.FromSeconds(7201)), (player.Database.GetMagazineResearchDao().IsActive, campaign.EndTime - campaign.StartTime));
    }
}
