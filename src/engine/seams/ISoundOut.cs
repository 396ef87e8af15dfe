namespace Engine;

/// <summary>Where sound leaves the program.</summary>
public interface ISoundOut
{
    /// <summary>Asks for samples from now on, on a thread of its own: left and right in turn, 48000 of each a second. False when nobody will hear them.</summary>
    bool Start(Action<Span<float>> fill);
}

/// <summary>A machine without a speaker. Sounds run and end on time all the same.</summary>
public sealed class NoSoundOut : ISoundOut
{
    public bool Start(Action<Span<float>> fill) => false;
}
