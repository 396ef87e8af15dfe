using Framework.Tests;
using Lunvik.House;
using Lunvik.Persistence;
using Lunvik.QA;

namespace Tools.Tests.QA;

public sealed class PictureTests : IDisposable
{
    readonly TestedGame game = new();

    public void Dispose() => game.Dispose();

    string[] Take(string tool, string language)
    {
        var panel = game.OpenTools(tool);
        game.Press(panel.Below("All languages"));
        game.Press(panel.Below(language));
        game.Press(panel.Below("Take all pictures"));
        Assert.False(Scenes.Find<QAPanelsTool>()!.Get<Canvas>()!.Enabled);
        for (int frames = 0; PictureRun.IsUnderWay; frames++)
        {
            Assert.True(frames < 20_000, "it never ends");
            game.World.Frame(1 / 30f);
        }
        Assert.Equal((1, "English"), (Time.Scale, Localisation.Language.Name));
        return [.. Directory.EnumerateFiles(game.World.Data, "*.png", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(game.World.Data, f).Replace('\\', '/')).Order(StringComparer.Ordinal)];
    }

    [Fact]
    public void Each_line_of_the_chosen_dialogues_has_its_picture()
    {
        game.OpenTools("Dialogues").GetInChildren<TextField>()!.Value = "firstsofa";
        const string Folder = "Narratives/Deutsch/1080x1920 (9:16) (Phone)/";
        Assert.Equal([Folder + "FirstSofa_l1_1080_X_1920.png", Folder + "FirstSofa_l2_1080_X_1920.png", Folder + "FirstSofa_l3_1080_X_1920.png"], Take("Dialogues", "Deutsch"));
    }

    [Fact]
    public void Escape_ends_the_pictures_and_leaves_no_dialogue_behind()
    {
        game.Press(game.OpenTools("Dialogues").Below("Take all pictures"));
        game.World.Until(static () => Scenes.Find<Talk>() is not null);
        game.World.Frame(1 / 30f, [new(InputKind.KeyDown, Key: Key.Escape)]);
        Assert.False(PictureRun.IsUnderWay);
        game.World.Until(static () => Scenes.Find<Talk>() is null);
    }

    [Fact]
    public void An_error_on_the_way_gives_the_tools_back()
    {
        game.OpenTools("Dialogues");
        PictureRun.Begin(Fail());
        Assert.False(PictureRun.IsUnderWay);
        Assert.True(Scenes.Find<QAPanelsTool>()!.Get<Canvas>()!.Enabled);

        static System.Collections.IEnumerator Fail()
        {
            Time.Scale = 100;
            if (Time.Scale > 0) throw new InvalidOperationException("no picture");
            yield break;
        }
    }

    [Fact]
    public void Every_screen_has_its_picture_and_the_player_is_where_he_was()
    {
        static OnboardingIntroSteps Step() => GameStatus.Instance.OnboardingSystem.GetCurrentIntroStep();
        var before = Step();
        var pictures = Take("Screens", "Deutsch");
        int listed = ZKQuorl.BundleResources.LoadAsset<ZKQuorl.Flow.ZKMachinaScreenshotConfig>("qa-tools-bundle", "ZKMachinaScreenshotConfig")!.Screenshots.Length;
        Assert.Equal(listed + 1, pictures.Length);
        Assert.Contains("Screenshots/Deutsch/PRE_GAME_Level0.png", pictures);
        game.Rest();
        Assert.Equal(before, Step());
    }
}
