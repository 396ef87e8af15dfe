/*
 * Tests playing, limiting, pausing and stopping sounds through ZKAudio, with time advanced by
 * hand. PlaySound answers with a handle in every case, and one that could not start reports that
 * it is not playing instead of throwing. Cues come from the built-in set, from configurations
 * added by a test, or from an AudioLoader in a scene. The constructor must initialize the audio
 * before any test plays a sound.
 */
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public class AudioTests
{
    readonly World world = new();
    readonly ZKAudio audio = new();

    readonly ZKAudioConfigEntry ping = new()
    {
        soundName = "ping", isLoop = false, cooldown = 500, simultaneous = 5,
        audioClips = [AudioClip.At("sfx_interface_generic_button")!], audioGroup = new(),
    };

    public AudioTests()
    {
        audio.Initialize();
        // The scene test gives its AudioLoader no audio object, yet expects the loaded sounds in
        // this one.
        ZKApp.Audio = audio;
    }

    void Pass(float seconds)
    {
        // Steps of a tenth of a second, so Pass(5) runs 50 frames.
        for (int i = 0; i < seconds * 10; i++) world.Frame(.1f);
    }

    [Fact]
    public void ACueSoundsAsOftenAsItMayAndItsPlayersComeBack()
    {
        const string button = "sfx_interface_generic_button";
        var first = audio.PlaySound(button);
        Assert.True(audio.PlaySound(button).IsPlaying());
        // Two of this cue may sound together; a third try gets an invalid handle, whether additive
        // or not.
        Assert.Equal("Invalid handle", audio.PlaySound(button).Name);
        Assert.Equal("Invalid handle", audio.PlaySound(button, additively: false).Name);
        Pass(5);
        Assert.True(first.IsStopped());
        Assert.False(audio.IsSoundPlaying(button));
        // Inactive players are counted too. An equal count after the next sound proves that a
        // finished player was used again.
        int players = Scenes.All<AudioSource>(inactive: true).Count;
        Assert.True(audio.PlaySound(button, additively: false).IsPlaying());
        Assert.Equal(players, Scenes.All<AudioSource>(inactive: true).Count);
    }

    [Fact]
    public void ACooldownRunsOnGameTime()
    {
        Assert.True(audio.PlaySound(ping).IsPlaying());
        // Two seconds pass in frames but none in game time, so the cooldown has not moved. After
        // .7 seconds at normal speed it is over.
        Time.Scale = 0;
        Pass(2);
        Assert.False(audio.PlaySound(ping).IsPlaying());
        Time.Scale = 1;
        Pass(.7f);
        Assert.True(audio.PlaySound(ping).IsPlaying());
    }

    [Fact]
    public void APausedLoopWaitsUntilItIsStopped()
    {
        const string music = "mus_house_layer_base_loop";
        var handle = audio.PlaySound(music);
        handle.Pause();
        // A paused loop must not be taken for a finished one and cleared away, however long it
        // waits.
        Pass(200);
        Assert.True(audio.IsSoundPlaying(music) && handle.IsPaused());
        handle.Resume();
        Assert.True(handle.IsPlaying());
        audio.StopAllSounds(music);
        Assert.False(audio.IsSoundPlaying(music));
        using var log = new Listener();
        // The handle outlives its sound, so stopping it again is answered with a log line, not an
        // exception.
        handle.Stop();
        Assert.True(log.Heard("[ZKAudio]: Invalid handle!"));
    }

    [Fact]
    public void RemovingASetOfSoundsLeavesThoseThatWereThereBefore()
    {
        const string button = "sfx_interface_generic_button";
        // One entry reuses the name of a built-in cue and the other is new. Removing the set takes
        // "mine" away but must leave the built-in cue playable.
        var more = new ZKAudioConfig { audioEntries = [ping with { soundName = button }, ping with { soundName = "mine" }] };
        audio.AddCustomConfig(more);
        Assert.True(audio.PlaySound("mine").IsPlaying());
        audio.RemoveCustomConfig(more);
        Assert.False(audio.PlaySound("mine").IsPlaying());
        Assert.True(audio.PlaySound(button).IsPlaying());
    }

    [Fact]
    public void ASceneBringsItsOwnSoundsAndOneOfItsTunes()
    {
        string[] tunes = ["mus_house_layer_base_loop", "mus_cinematic_loop"];
        using var log = new Listener();
        audio.AddCustomConfig(new() { audioEntries = [ping] });
        var scene = new SceneObject("scene")
        {
            new AudioLoader { AudioConfigs = [Resources.Load<ZKAudioConfig>("ZKAudio/Cues/Interface")!], WeakRefAudioConfigs = ["nowhere", "ZKAudio/Cues/Music"], BGMTriggers = tunes },
        }.Live();
        // A path that leads nowhere is logged, and the remaining configurations are still loaded.
        Assert.True(log.Heard("AudioLoader: invalid config path:nowhere"));
        // The set with "ping" was added before the scene and can no longer be played once the
        // loader has brought its own.
        Assert.False(audio.PlaySound("ping").IsPlaying());
        Assert.True(audio.PlaySound("sfx_interface_generic_button").IsPlaying());
        // Which tune was picked is not known beforehand, so it is looked up; the one not picked
        // cannot be played at all.
        var playing = Assert.Single(tunes, audio.IsSoundPlaying);
        Assert.All(tunes.Except([playing]), t => Assert.False(audio.PlaySound(t).IsPlaying()));
        scene.DestroyNow();
        Assert.DoesNotContain(tunes, audio.IsSoundPlaying);
    }
}
