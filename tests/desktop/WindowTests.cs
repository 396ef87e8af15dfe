using SDL;

namespace Desktop.Tests;

public sealed class WindowTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData(700, 300, 1280, 720, 160, 180, 1280, 720)]
    [InlineData(-900, -50, 1280, 720, 0, 0, 1280, 720)]
    [InlineData(2000, 100, 1800, 1000, 0, 0, 1440, 900)]
    [InlineData(100, 50, 800, 600, 100, 50, 800, 600)]
    public void It_comes_back_with_all_of_it_on_the_screen(int x, int y, int width, int height, int left, int top, int wide, int high) =>
        Assert.Equal((left, top, wide, high), WindowPlace.Fit((x, y, width, height), (0, 0, 1440, 900)));

    [DrawnFact]
    public void It_is_never_made_larger_than_the_screen()
    {
        File.WriteAllText(Path.Combine(folder, "window.txt"), "0 0 60000 40000 0");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen");
        using var window = new Window("Test", folder);
        Assert.InRange(window.Width, 1, 10000);
    }

    [Fact]
    public async Task The_players_files_are_for_one_game_at_a_time_and_a_folder_that_takes_none_is_named()
    {
        _ = new World();
        var first = new PlayersFolder(folder);
        Assert.Contains("open already", Assert.Throws<NoStartException>(() => new PlayersFolder(folder, patience: 0)).Message);
        Thread? next = null;
        var second = Task.Run(() =>
        {
            next = Thread.CurrentThread;
            return new PlayersFolder(folder, patience: 60_000);
        });
        // It waits for the first to close.
        SpinWait.SpinUntil(() => second.IsCompleted || next?.ThreadState.HasFlag(ThreadState.WaitSleepJoin) is true);
        first.Dispose();
        (await second).Dispose();
        string taken = Path.Combine(folder, "in-use");
        Assert.Contains(taken, Assert.Throws<NoStartException>(() => new PlayersFolder(taken)).Message);
    }
}
