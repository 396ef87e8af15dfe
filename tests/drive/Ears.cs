namespace Drive;

/// <summary>Notes each sound that begins: in a file with its time, and for steps that ask what was heard.</summary>
sealed class Ears(string file) : IDisposable
{
    readonly Dictionary<AudioSource, AudioClip?> playing = [];
    readonly StreamWriter notes = new(file);
    readonly List<string> heard = [];

    public void Listen(float now)
    {
        foreach (var source in Scenes.All<AudioSource>(inactive: true))
        {
            var clip = source.IsPlaying ? source.Clip : null;
            if (clip is not null && playing.GetValueOrDefault(source) != clip)
            {
                notes.WriteLine($"{now,8:0.00}  {clip}");
                heard.Add(clip.Path);
            }
            playing[source] = clip;
        }
    }

    /// <summary>Since it was last asked.</summary>
    public string[] Heard()
    {
        string[] all = [.. heard];
        heard.Clear();
        return all;
    }

    public void Dispose() => notes.Dispose();
}
