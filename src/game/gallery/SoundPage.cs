/*
 * Builds a button for each cue file and each snapshot of the mixer, inside Services.Show because
 * they play through ZKApp.Audio. A cue's prefix decides the colour of its button and is cut from
 * the label.
 */
namespace Lunvik.Gallery;

/// <summary>Plays every cue on a tap, as often as its limits let it, and changes the mood of the mixer. A tap ends what loops.</summary>
static class SoundPage
{
    /// <summary>
    /// The order matters, since Cue takes the first match and "sfx_ingame_" also starts with
    /// "sfx_": "sfx_ingame_big_hit" becomes a green "big hit". A name with none of these prefixes
    /// makes First throw.
    /// </summary>
    static readonly (string Start, Look Look)[] kinds = [("mus_", Look.Red), ("sfx_ingame_", Look.Green), ("sfx_", Look.Blue)];

    public static SceneObject Build() => Services.Show(() =>
    {
        var cues = World.Current.Content.Files("sounds", "", ".txt").Select(Cue).ToArray();
        var moods = Resources.Load<Mixer>("ZKAudio/Mixer")!.Snapshots.Select(Mood).ToArray();
        return Kit.Panel(1720, 940,
            Kit.List(1640, 740, 0, Kit.Grid(3, new(532, 92), 10, cues)).At(40, 40),
            Kit.Strip(1640, 92, 12, moods).At(40, 806)).Hold(Anchor.Middle, 0, 20);
    });

    static SceneObject Cue(string name)
    {
        var (start, look) = kinds.First(k => name.StartsWith(k.Start));
        var button = Kit.Button(name[start.Length..].Replace('_', ' '), look, 532, 92, letters: 34);
        button.Get<Button>()!.Clicked += () => Play(name);
        return button;
    }

    static void Play(string name)
    {
        // Whether a cue loops is told by the end of its name.
        if (name.EndsWith("_loop") && ZKApp.Audio.IsSoundPlaying(name)) ZKApp.Audio.StopAllSounds(name);
        else ZKApp.Audio.PlaySound(name);
    }

    static SceneObject Mood(MixerSnapshot mood)
    {
        var button = Kit.Button(mood.Name.Replace('_', ' '), Look.Blue, 330, 84, letters: 32);
        button.Get<Button>()!.Clicked += () => ZKApp.Audio.TransitionToSnapshot(mood.Name, .5f);
        return button;
    }
}
