using Lunvik.Persistence;
using Lunvik.QA;

namespace Tools.Tests.QA;

public sealed class SaveToolTests : IDisposable
{
    readonly TestedGame game = new();

    public void Dispose() => game.Dispose();

    static IMatch3System Levels => GameStatus.Instance.ProgressionSystem.match3System;

    [Fact]
    public void A_save_brings_back_money_and_level_of_its_moment_through_a_restart()
    {
        Levels.SetMatch3Level(7);
        game.Press(game.OpenTools("Money").Below("Coins").Below("+"));
        int coins = TestedGame.Coins;
        var saves = game.OpenTools("Saves");
        saves.GetInChildren<TextField>()!.Value = "Seventh";
        game.Press(saves.Below("Save"));
        game.Press(game.OpenTools("Money").Below("Coins").Below("+"));
        Levels.SetMatch3Level(20);

        game.Press(game.OpenTools("Saves").Below("Load"));
        game.Rest();
        Assert.Equal((coins, 7), (TestedGame.Coins, Levels.GetMatch3Level()));

        // The next start of the tools lists it.
        var listed = game.OpenTools("Saves").GetInChildren<QASavedState>()!;
        Assert.Equal("Seventh", listed.SavedGameName.Value);
        game.Press(listed.DeleteButton.Object);
        Assert.Equal("[]", File.ReadAllText(QASaveTool.SaveFileManifestPath));
        game.Press(game.OpenTools("House").Below("Erase"));
        game.Rest();
        Assert.Equal((300, 0), (TestedGame.Coins, Levels.GetMatch3Level()));
    }

    /// <summary>What the pictures of all screens give and open isn't the tester's to keep.</summary>
    [Fact]
    public void Closing_the_game_in_the_middle_of_pictures_leaves_the_player_as_he_was()
    {
        Levels.SetMatch3Level(7);
        game.Press(game.OpenTools("Screens").Below("Take all pictures"));
        Levels.SetMatch3Level(20);
        game.Restart();
        Assert.Equal(7, Levels.GetMatch3Level());
    }

    [Fact]
    public void A_save_that_is_missing_or_lies_elsewhere_costs_the_player_nothing()
    {
        Directory.CreateDirectory(Path.Combine(game.Content, "Elsewhere"));
        Levels.SetMatch3Level(7);
        foreach (string name in new[] { "Gone", "../Elsewhere", "..", "" })
        {
            QASaveTool.LoadGame(name);
            QASaveTool.SaveGame(name);
            QASaveTool.DeleteSave(name);
        }
        game.Rest();
        Assert.Equal(7, Levels.GetMatch3Level());
        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(game.Content, "Elsewhere")));
    }
}
