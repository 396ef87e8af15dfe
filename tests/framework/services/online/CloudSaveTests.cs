using System.Text;
using System.Text.RegularExpressions;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class CloudSaveTests : IDisposable
{
    const string Object = "cloud-save-quorl/hazel";

    readonly OnlinePlayer player = new();

    public CloudSaveTests() => LogIn("hazel");

    public void Dispose() => player.Dispose();

    void LogIn(string user)
    {
        player.Player.User = new(user, true);
        player.Saves.SetUserId(user);
    }

    /// <summary>What the player owns after the choice, and what the cloud holds.</summary>
    string Sync() => player.ResultOf(player.Saves.Sync(), _ => "went well");

    string Mine
    {
        get => File.ReadAllText(player.Path("data/mine"));
        set => File.WriteAllText(player.Path("data/mine"), value);
    }

    string InCloud => Encoding.Latin1.GetString(player.Cloud[Object]);

    [Theory]
    [InlineData(CloudSaveConflictSolution.Remote, "went well", "a sofa", "a sofa")]
    [InlineData(CloudSaveConflictSolution.Local, "went well", "a lamp", "a lamp")]
    [InlineData(CloudSaveConflictSolution.Cancel, "User chose to cancel the conflict resolution", "a lamp", "a sofa")]
    public void Of_two_saves_the_player_keeps_one(CloudSaveConflictSolution choice, string result, string mine, string cloud)
    {
        player.Saves.EnableServices();
        Assert.Equal("went well", Sync());
        Assert.Empty(player.Cloud);
        Assert.False(CloudSaveServices.Knows(new SaveFileHeader()));
        Mine = "a sofa";
        Assert.Equal("went well", player.ResultOf(player.Saves.Upload()));
        var uploaded = new SaveFileEncoder().Decode(player.Cloud[Object]).Header;
        Assert.True(CloudSaveServices.Knows(uploaded));
        Mine = "a lamp";
        player.Choice = choice;
        Assert.Equal((result, mine), (Sync(), Mine));
        Assert.Contains(cloud, InCloud);
    }

    [Theory]
    [InlineData("nonsense", "Remote save was not in a valid format")]
    [InlineData("damaged", "ZKDatabase.db is damaged in this save.")]
    [InlineData("newer", "Remote save is not compatible with this version")]
    [InlineData("much newer", "Remote save is not compatible with this version")]
    [InlineData("foreign", "The save belongs to another player")]
    [InlineData("disabled", "The cloud save services are disabled.")]
    [InlineData("unknown", "Cannot download save files without setting user id. Call SetUserId with a valid user id.")]
    public void A_save_that_is_not_for_this_game_changes_nothing(string what, string why)
    {
        player.Saves.EnableServices();
        Mine = "a sofa";
        player.ResultOf(player.Saves.Upload());
        Mine = "a lamp";
        player.Choice = CloudSaveConflictSolution.Remote;
        if (what == "nonsense") player.Cloud[Object] = [1, 2, 3];
        if (what == "damaged") player.Cloud[Object] = Encoding.Latin1.GetBytes(InCloud.Replace("SQLite format 3", "SQLite format 9"));
        if (what == "much newer") player.Cloud[Object] = """{"metadataVersion":3,"order":{}}"""u8.ToArray();
        if (what == "newer") player.Cloud[Object] = Encoding.Latin1.GetBytes(InCloud.Replace("\"contentsVersion\":10", "\"contentsVersion\":11"));
        if (what == "disabled") player.Saves.DisableServices();
        if (what == "unknown") player.Saves.SetUserId("");
        var sync = player.Saves.Sync();
        if (what == "foreign") LogIn("basil");
        Assert.Equal((why, "a lamp"), (player.ResultOf(sync, _ => "went well"), Mine));
    }

    [Fact]
    public void A_download_that_was_cut_off_is_repeated_and_silence_ends()
    {
        player.Saves.EnableServices();
        Mine = "a sofa";
        player.ResultOf(player.Saves.Upload());
        Mine = "a lamp";
        player.Choice = CloudSaveConflictSolution.Remote;
        player.World.Calendar = new OnlinePlayer.Impatience();
        player.NextFile = new TaskCompletionSource<byte[]>().Task;
        Assert.Equal(("The operation has timed out.", "a lamp"), (Sync(), Mine));
        player.World.Calendar = TimeProvider.System;
        player.NextFile = Task.FromResult(player.Cloud[Object][..^1]);
        Assert.Equal(("went well", "a sofa"), (Sync(), Mine));
    }

    [Fact]
    public void A_save_that_cannot_be_made_is_tried_again()
    {
        player.Saves.EnableAutoSave(10);
        File.Delete(player.Path("data/mine"));
        Assert.StartsWith("Could not find file", Sync());
        for (float t = 0; t < 12; t++) player.World.Frame(1);
        Assert.Empty(player.Cloud);
        Mine = "a sofa";
        player.Until(() => player.Cloud.Count > 0, 1);
    }

    [Fact]
    public void A_save_that_arrived_unheard_is_still_known_when_the_next_one_does_not_arrive()
    {
        player.Saves.EnableServices();
        player.LosesAnswers = true;
        player.ResultOf(player.Saves.Upload());
        byte[] arrived = player.Cloud[Object];
        Assert.Equal("went well", player.ResultOf(player.Saves.DownloadFromFolder("cloud-save-quorl/"), _ => "went well"));
        player.ResultOf(player.Saves.Upload());
        Assert.True(CloudSaveServices.Knows(new SaveFileEncoder().Decode(arrived).Header));
    }

    [Theory]
    [InlineData("\"timestamp\":\"[^\"]*\"", "\"timestamp\":\"2031-01-01T00:00:00Z\"")]
    [InlineData("SQLite format 3", "SQLite format 9")]
    [InlineData("\"metadataVersion\":[0-9]*", "\"metadataVersion\":99")]
    public void What_another_machine_has_sent_meanwhile_stays(string mine, string other)
    {
        player.Saves.EnableAutoSave(10);
        player.Until(() => player.Cloud.Count > 0, 1);
        string theirs = Regex.Replace(InCloud, mine, other);
        player.Cloud[Object] = Encoding.Latin1.GetBytes(theirs);
        player.Until(() => !player.Saves.IsAutoSaveEnabled, 1);
        Assert.Equal(theirs, InCloud);
    }

    [Fact]
    public void Saves_go_up_by_themselves_after_each_pause()
    {
        player.Saves.EnableAutoSave(10);
        for (int i = 0; i < 2; i++)
        {
            player.Cloud.Clear();
            for (float t = 0; t < 9; t++) player.World.Frame(1);
            Assert.Empty(player.Cloud);
            player.Until(() => player.Cloud.Count > 0, 1);
            player.World.Frame(0);
        }
        player.Saves.SetUserId("");
        player.Cloud.Clear();
        for (float t = 0; t < 20; t++) player.World.Frame(1);
        Assert.Empty(player.Cloud);
    }
}
