using Local;

namespace Game.Tests.Start;

public sealed class StandInTests
{
    [Theory]
    [InlineData("")]
    [InlineData("""{ "Id": "ha""")]
    public async Task Who_was_only_half_written_down_starts_as_somebody_new(string left)
    {
        var folder = Directory.CreateTempSubdirectory();
        _ = new World { Data = folder.FullName };
        File.WriteAllText(Path.Combine(folder.FullName, "identity.json"), left);
        var player = new LocalIdentities(folder.FullName).Game;
        Assert.Null(player.User);
        await player.SignInAnonymously();
        Assert.Equal(player.User, new LocalIdentities(folder.FullName).Game.User);
        folder.Delete(true);
    }
}
