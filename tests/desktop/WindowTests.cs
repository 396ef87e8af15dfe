namespace Desktop.Tests;

public class WindowTests
{
    [Theory]
    [InlineData(700, 300, 1280, 720, 160, 180, 1280, 720)]
    [InlineData(-900, -50, 1280, 720, 0, 0, 1280, 720)]
    [InlineData(2000, 100, 1800, 1000, 0, 0, 1440, 900)]
    [InlineData(100, 50, 800, 600, 100, 50, 800, 600)]
    public void It_comes_back_with_all_of_it_on_the_screen(int x, int y, int width, int height, int left, int top, int wide, int high) =>
        Assert.Equal((left, top, wide, high), WindowPlace.Fit((x, y, width, height), (0, 0, 1440, 900)));

    [Fact]
    public void The_players_files_are_for_one_game_at_a_time_and_a_folder_that_takes_none_is_named()
    {
        var folder = Directory.CreateTempSubdirectory("player").FullName;
        using (var first = new PlayersFolder(folder))
            Assert.Contains("open already", Assert.Throws<NoStartException>(() => new PlayersFolder(folder)).Message);
        new PlayersFolder(folder).Dispose();
        string taken = Path.Combine(folder, "in-use");
        Assert.Contains(taken, Assert.Throws<NoStartException>(() => new PlayersFolder(taken)).Message);
        Directory.Delete(folder, true);
    }
}
