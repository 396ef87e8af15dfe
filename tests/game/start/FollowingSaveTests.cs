using System.Text;
using System.Text.RegularExpressions;
using Framework.Tests;
using Framework.Tests.Services;
using Local;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Start;

/// <summary>A game whose save is to follow its player.</summary>
public sealed class FollowingSaveTests : IDisposable, IIdentities
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly OnlinePlayer.Project player = new() { Door = new() };
    readonly World world;

    public FollowingSaveTests()
    {
        world = new() { Data = data.FullName, WaitsForLoads = true };
        Settings.Set("saves", "1");
        (OutsideServices.Identities, OutsideServices.CloudFiles) = (this, new LocalCloudFiles(data.FullName));
    }

    IIdentity IIdentities.Game => player;
    IIdentity IIdentities.Open(string project, string applicationId, string key) => new OnlinePlayer.Project();

    public void Dispose()
    {
        (OutsideServices.Identities, OutsideServices.CloudFiles) = (null, null);
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }

    [Fact]
    public void Who_signs_in_late_still_finds_his_save_and_is_asked_before_one_that_nobody_can_read_is_replaced()
    {
        var cloud = Path.Combine(data.CreateSubdirectory("cloud-save-quorl").FullName, "visitor");
        File.WriteAllText(cloud, "nonsense");
        Scenes.Load("Start");
        world.Until(static () => ZKApp.IsInitialized && ZKMachina.Instance is { IsIdle: true } flow && flow.GetCurrentState() == ZKMachinaStates.HOME, 1 / 30f);
        player.Door!.SetResult();
        Button? Replace() => Scenes.All<Button>().FirstOrDefault(b => b.Object.Name == "Replace");
        world.Until(() => Replace() is not null, 1 / 30f);
        for (int i = 0; i < 60; i++) world.Frame(1 / 30f);
        Assert.Equal("nonsense", File.ReadAllText(cloud));
        Replace()!.Click();
        world.Until(() => new FileInfo(cloud).Length > 1000, 1 / 30f);
    }

    [Fact]
    public void Of_two_saves_the_one_here_shows_when_somebody_last_played_here()
    {
        var cloud = Path.Combine(data.FullName, "cloud-save-quorl", "visitor");
        player.Door!.SetResult();
        Scenes.Load("Start");
        world.Until(() => File.Exists(cloud), 1 / 30f);
        File.SetLastWriteTimeUtc(GameDatabase.FilePath, new(2021, 5, 4, 0, 0, 0, DateTimeKind.Utc));
        File.WriteAllText(cloud, Regex.Replace(File.ReadAllText(cloud, Encoding.Latin1), "(\"timestamp\":\")[0-9]*", "${1}2031"), Encoding.Latin1);
        ZKApp.Reset();
        DefaultCloudSaveResolveConflictPopup? question = null;
        world.Until(() => (question = Scenes.Find<DefaultCloudSaveResolveConflictPopup>()) is not null, 1 / 30f);
        Assert.Contains("2021", question!.LocalInformation.Value);
        Assert.Contains("2031", question.RemoteInformation.Value);
    }
}
