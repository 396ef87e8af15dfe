/*
 * Times the sound work of 30 looping voices, once all at pitch 1 and once at pitches from .8 to
 * 1.38. Speaker keeps the callback that the world gives its sound output, so the measured action
 * can ask for samples itself after each world frame.
 */
namespace Bench;

static class SoundBench
{
    sealed class Speaker : ISoundOut
    {
        /// <summary>
        /// Null until Start is called, which has to happen before the measured action first runs.
        /// </summary>
        public Action<Span<float>> Fill = null!;

        public bool Start(Action<Span<float>> fill)
        {
            Fill = fill;
            return true;
        }
    }

    public static IEnumerable<Work> All =>
    [
        new("30 voices", () => Voices(30)),
        new("30 voices, each at its own pitch", () => Voices(30, i => .8f + .02f * i)),
    ];

    static Action Voices(int count, Func<int, float>? pitch = null)
    {
        var speaker = new Speaker();
        var world = new World(speaker: speaker);
        var clip = AudioClip.At("mus_match3_bonus_loop")!;
        clip.Prepare();
        // Loading is waited for here, so that it doesn't fall into the measured frames.
        SpinWait.SpinUntil(() => clip.IsReady);
        for (int i = 0; i < count; i++)
        {
            var source = new AudioSource { Clip = clip, Loop = true, Pitch = pitch?.Invoke(i) ?? 1 };
            new SceneObject("sound") { source }.Live();
            source.Play();
        }
        var samples = new float[960 * 2];
        return () =>
        {
            world.Frame(.02f);
            speaker.Fill(samples);
        };
    }
}
