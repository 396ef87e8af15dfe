namespace Engine;

/// <summary>All that sounds, mixed into one. The machine asks for it on a thread of its own.</summary>
sealed class Speakers
{
    public const int Block = 512;  // left and right: 5 ms
    const float Patience = .5f;    // a speaker that hasn't asked for so long has been pulled out

    readonly Lock entry = new();
    readonly List<Voice> voices = [];
    readonly SoftLimit limit = new(Block);
    readonly float[] block = new float[Block];
    int used = Block;
    float unheard;

    public Speakers(ISoundOut speaker) => AreHeard = speaker.Start(Fill);

    public bool AreHeard { get; }
    public float Volume { get; set; } = 1;
    public Action<string>? Cues { get; set; }

    public Voice Play(AudioSource source, AudioClip clip)
    {
        clip.Order(atOnce: true);
        source.Group?.Begin(clip);
        var voice = new Voice(source, clip);
        voice.Follow(Volume);
        lock (entry) voices.Add(voice);
        return voice;
    }

    /// <summary>Once a frame.</summary>
    public void Step(float seconds)
    {
        lock (entry)
        {
            unheard += seconds;
            foreach (var voice in voices)
            {
                voice.Follow(Volume);
                if (!AreHeard || unheard > Patience) voice.Pass(seconds);
            }
            voices.RemoveAll(static v => v.IsOver);
        }
    }

    public void Fill(Span<float> to)
    {
        lock (entry)
        {
            unheard = 0;
            while (to.Length > 0)
            {
                if (used == Block) Mix();
                int part = Math.Min(to.Length, Block - used);
                block.AsSpan(used, part).CopyTo(to);
                to = to[part..];
                used += part;
            }
        }
    }

    void Mix()
    {
        Array.Clear(block);
        foreach (var voice in voices)
            if (!voice.IsOver) voice.Mix(block);
        limit.Pass(block);
        used = 0;
    }
}
