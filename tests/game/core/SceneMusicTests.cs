using Lunvik.Core;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Core;

/// <summary>What is heard from one scene to the next.</summary>
public sealed class SceneMusicTests : IBGMManager
{
    readonly World world = new();
    readonly HashSet<string> playing = [], paused = [];
    readonly List<string> told = [];

    void IBGMManager.AddBGMHandle(string key, ZKAudioHandle handle) => Tell("begins", key, playing.Add(key));
    void IBGMManager.StopBGM(string key) => Tell("ends", key, playing.Remove(key));
    void IBGMManager.ResumeBGM(string key) { if (paused.Remove(key)) told.Add($"{key} resumes"); }
    void IBGMManager.PauseBGM(string key) { if (paused.Add(key)) told.Add($"{key} pauses"); }
    bool IBGMManager.HasBGM(string key) => playing.Contains(key);

    void Tell(string what, string key, bool isNew) => told.Add(isNew ? $"{key} {what}" : $"{key} {what} twice");

    [Fact]
    public void Under_a_film_the_house_is_silent_and_after_it_only_while_the_player_is_away()
    {
        ZKApp.Audio = new ZKAudio();
        GameServices.RegisterService<IBGMManager>(this);
        Scenes.Add("House", static () => [new("House") { new SceneMusic { Key = "garden" } }]);
        Scenes.Add("Film", static () => [new("Film") { new SceneMusic { Key = "film" } }]);
        After(() => Scenes.Load("House"));
        After(() => Scenes.LoadAdditive("Film"));
        world.Focus(false);
        world.Focus(true);
        Assert.Equal(["garden begins", "garden pauses", "film begins", "film pauses", "film resumes"], told);
        told.Clear();
        After(() => Scenes.Unload("Film"));
        After(() => Scenes.LoadAdditive("Film"));
        world.Focus(false);
        After(() => Scenes.Unload("Film"));
        Assert.Equal(["film ends", "garden resumes", "garden pauses", "film begins", "film pauses", "film ends"], told);
        world.Focus(true);
        Assert.Equal("garden resumes", told[^1]);
    }

    void After(Action step)
    {
        step();
        for (int i = 0; i < 3; i++) world.Frame(.02f);
    }

    [Fact]
    public void A_tune_goes_on_in_the_next_scene_if_that_has_the_same()
    {
        ZKApp.Audio = new ZKAudio();
        GameServices.RegisterService<IBGMManager>(this);
        foreach (var (scene, tune) in new[] { ("Home", "garden"), ("House", "garden"), ("Level", "match"), ("House", "garden") })
        {
            Scenes.Add(scene, () => [new(scene) { new SceneMusic { Key = tune } }]);
            After(() => Scenes.Load(scene));
        }
        Assert.Equal(["garden begins", "match begins", "garden ends", "garden begins", "match ends"], told);
    }
}
