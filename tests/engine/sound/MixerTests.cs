namespace Engine.Tests;

public class MixerTests
{
    sealed class Speaker : ISoundOut
    {
        Action<Span<float>> fill = null!;

        public bool Start(Action<Span<float>> fill)
        {
            this.fill = fill;
            return true;
        }

        public float[] Hear(double seconds)
        {
            var samples = new float[(int)(seconds * 48000) * 2];
            fill(samples);
            return samples;
        }
    }

    readonly Speaker speaker = new();

    static AudioSource Source(string clip, bool loop = false, MixerGroup? group = null)
    {
        var source = new AudioSource { Clip = AudioClip.At(clip), Loop = loop, Group = group };
        new SceneObject("sound") { source }.Live();
        return source;
    }

    static void Await(string clip)
    {
        // What is played drives others out; what is only prepared doesn't.
        var source = Source(clip);
        source.Play();
        source.Stop();
        Assert.True(SpinWait.SpinUntil(() => AudioClip.At(clip)!.IsReady, 120_000));
    }

    static float Peak(float[] samples) => samples.Max(Math.Abs);

    [Fact]
    public void WithoutASpeakerSoundsEndOnTimeAndLoopsDoNot()
    {
        var world = new World();
        var (once, loop, paused) = (Source("sfx_ingame_shuffle"), Source("sfx_interface_lives_loop", loop: true), Source("sfx_ingame_shuffle"));
        foreach (var source in (AudioSource[])[once, loop, paused]) source.Play();
        paused.Pause();
        Time.Scale = 0;
        float length = once.Clip!.Seconds;
        Assert.InRange(length, .2f, 4);
        world.Frame(length - .01f);
        Assert.True(once.IsPlaying);
        world.Frame(.02f);
        Assert.Equal((false, true, false), (once.IsPlaying, loop.IsPlaying, paused.IsPlaying));
        paused.Resume();
        world.Frame(.01f);
        Assert.True(paused.IsPlaying);
        loop.Object.Active = false;
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void GroupsMoodsAndTheVolumeOverAllMultiply()
    {
        var world = new World();
        var all = new MixerGroup { Name = "All" };
        var music = new MixerGroup { Name = "Music", Parent = all };
        var quiet = new MixerSnapshot { Name = "Quiet", Volumes = new Dictionary<MixerGroup, float> { [music] = .5f } };
        var mixer = new Mixer { Groups = [all, music], Snapshots = [quiet], Exposed = new Dictionary<string, MixerGroup> { ["MusicVolume"] = music } };

        Time.Scale = 0;
        mixer.MoveTo(quiet, 2);
        world.Frame(1);
        Assert.Equal(.75f, music.Level);
        world.Frame(1);
        all.Volume = .5f;
        Assert.True(mixer.Set("MusicVolume", .4f));
        Assert.False(mixer.Set("Echo", 1));
        Assert.Equal(.5f * .4f * .5f, music.Level, 5);
    }

    [Fact]
    public void MusicGivesWayToASting()
    {
        var world = new World();
        MixerGroup music = new(), stings = new() { Hushes = music };
        var sting = Source("sfx_match3_stinger_match_win", group: stings);
        world.Frame(1);
        sting.Play();
        Assert.Equal(1, music.Level);
        world.Frame(.5f);
        Assert.Equal((.5f, 1), (music.Level, stings.Level));
        world.Frame(sting.Clip!.Seconds);
        Assert.Equal(1, music.Level);
    }

    [Fact]
    public void MusicLeavesSlowlyAndATapIsHeardWhileATuneIsStillComputed()
    {
        var world = new World(speaker: speaker);
        var music = Source("mus_match3_layer_base_loop", loop: true, group: new() { Leaves = 1 });
        music.Play();
        Await("sfx_interface_generic_close_button");
        Assert.False(music.Clip!.IsReady);
        Await("mus_match3_layer_base_loop");
        world.Frame(.02f);
        speaker.Hear(2);
        music.Stop();
        float[] early = speaker.Hear(.3), late = speaker.Hear(.8);
        Assert.InRange(Peak(late[^9600..]), 0, Peak(early) / 10);
        Assert.True(Peak(early) > .01f);
        Assert.Equal(0, Peak(speaker.Hear(.1)));
    }

    [Fact]
    public void ManyLoudSoundsAtOnceNeitherClipNorClick()
    {
        var world = new World(speaker: speaker);
        Await("sfx_ingame_destroy_bomb");
        Await("mus_match3_bonus_loop");
        var music = Source("mus_match3_bonus_loop", loop: true);
        music.Play();
        float alone = Peak(speaker.Hear(1));
        for (int i = 0; i < 29; i++) Source("sfx_ingame_destroy_bomb").Play();
        float together = Peak(speaker.Hear(1));
        Assert.InRange(together, alone, 1);

        speaker.Hear(5);
        music.Stop();
        var end = speaker.Hear(.1);
        Assert.NotEqual(0, Peak(end[..480]));
        Assert.Equal(0, Peak(end[^480..]));
        Assert.True(end.Zip(end.Skip(2), (a, b) => Math.Abs(b - a)).Max() < .05f, "a click");
    }

    [Fact]
    public void VolumePanAndPitchAreHeard()
    {
        var world = new World(speaker: speaker);
        Await("mus_house_layer_base_loop");
        var source = Source("mus_house_layer_base_loop", loop: true);
        source.Play();
        float[] full = speaker.Hear(4);
        (source.Volume, source.Pan) = (.25f, 1);
        world.Frame(.02f);
        speaker.Hear(.1);
        float[] right = speaker.Hear(4);
        Assert.Equal(0, right.Where((_, i) => i % 2 == 0).Max(Math.Abs));
        Assert.InRange(Peak(right) / Peak(full), .1f, .5f);
        new SceneObject("camera") { new Camera() }.Live();
        (source.Volume, source.Pan, source.Spatial, source.Object.Position) = (1, 0, 1, new(-12, 0, 0));
        world.Frame(.02f);
        speaker.Hear(.1);
        float[] left = speaker.Hear(4);
        Assert.Equal(0, left.Where((_, i) => i % 2 == 1).Max(Math.Abs));
        Assert.InRange(Peak(left), .01f, Peak(full));
        Sound.Volume = 0;
        world.Frame(.02f);
        speaker.Hear(.1);
        Assert.Equal(0, Peak(speaker.Hear(1)));
    }
}
