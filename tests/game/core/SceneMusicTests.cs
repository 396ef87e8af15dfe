using Lunvik.Core;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Core;

/// <summary>What is heard from one scene to the next.</summary>
public sealed class SceneMusicTests : IBGMManager
{
    readonly World world = new();
    readonly HashSet<string> playing = [];
    readonly List<string> told = [];

    void IBGMManager.AddBGMHandle(string key, ZKAudioHandle handle) => Tell("begins", key, playing.Add(key));
    void IBGMManager.StopBGM(string key) => Tell("ends", key, playing.Remove(key));
    void IBGMManager.ResumeBGM(string key) => told.Add($"{key} resumes");
    void IBGMManager.PauseBGM(string key) => told.Add($"{key} pauses");
    bool IBGMManager.HasBGM(string key) => playing.Contains(key);

    void Tell(string what, string key, bool isNew) => told.Add(isNew ? $"{key} {what}" : $"{key} {what} twice");

    [Fact]
    public void Under_a_film_the_house_is_silent_also_when_the_player_comes_back()
    {
        ZKApp.Audio = new ZKAudio();
        GameServices.RegisterService<IBGMManager>(this);
        Scenes.Add("House", static () => [new("House") { new SceneMusic { Key = "garden" } }]);
        Scenes.Add("Film", static () => [new("Film") { new SceneMusic { Key = "film" } }]);
        Scenes.Load("House");
        world.Frame(.02f);
        Scenes.LoadAdditive("Film");
        for (int i = 0; i < 3; i++) world.Frame(.02f);
        world.Focus(false);
        world.Focus(true);
        Assert.Equal(["garden begins", "garden pauses", "film begins", "garden pauses", "film pauses", "film resumes"], told);
    }

    [Fact]
    public void A_tune_goes_on_in_the_next_scene_if_that_has_the_same()
    {
        ZKApp.Audio = new ZKAudio();
        GameServices.RegisterService<IBGMManager>(this);
        foreach (var (scene, tune) in new[] { ("Home", "garden"), ("House", "garden"), ("Level", "match"), ("House", "garden") })
        {
            Scenes.Add(scene, () => [new(scene) { new SceneMusic { Key = tune } }]);
            Scenes.Load(scene);
            for (int i = 0; i < 3; i++) world.Frame(.02f);
        }
        Assert.Equal(["garden begins", "match begins", "garden ends", "garden begins", "match ends"], told);
    }
}
