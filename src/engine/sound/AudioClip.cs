using System.Collections.Concurrent;

namespace Engine;

/// <summary>A sound by the path of its recipe. It is computed on another thread, and kept while it's heard now and then.</summary>
public sealed class AudioClip
{
    static readonly ConcurrentDictionary<string, AudioClip> all = new();

    readonly Lazy<(SoundRecipe? Recipe, float Seconds)> made;
    volatile short[][] takes = [];
    int heard;

    AudioClip(string path, string file)
    {
        Path = path;
        made = new(() => Read(file));
        // It takes longer than a frame has when the sound is wanted.
        Task.Run(() => made.Value);
    }

    public string Path { get; }

    /// <summary>The same clip each time, or null when there's no such recipe.</summary>
    public static AudioClip? At(string path) => World.Current.Content.File("sounds", path + ".txt") is { } file
        ? all.GetOrAdd(file, static (file, path) => new(path, file), path)
        : null;

    /// <summary>How long it lasts, or until it begins anew.</summary>
    public float Seconds => made.Value.Seconds;

    /// <summary>Whether it would be heard at once.</summary>
    public bool IsReady => takes.Length > 0;

    /// <summary>Has it computed soon, so that it's there when the game wants it.</summary>
    public void Prepare() => Order(atOnce: false);

    internal void Order(bool atOnce)
    {
        if (World.Current.Speakers.AreHeard) SoundQueue.Add(this, atOnce);
    }

    /// <summary>What all its takes need, in 16 bits for each ear.</summary>
    internal long Bytes => (long)(made.Value.Seconds * Samples.Rate) * (made.Value.Recipe?.Takes ?? 0) * 4;

    /// <summary>Left and right in turn, another take each time; null while none is ready.</summary>
    internal short[]? Take()
    {
        var ready = takes;
        return ready.Length == 0 ? null : ready[heard++ % ready.Length];
    }

    internal void Compute()
    {
        if (made.Value.Recipe is not { } recipe) { takes = [[]]; return; }
        for (int take = 0; take < recipe.Takes; take++) takes = [.. takes, Studio.Render(recipe, take).Interleave()];
    }

    /// <summary>Whoever plays it still does to its end.</summary>
    internal void Forget() => takes = [];

    static (SoundRecipe?, float) Read(string file)
    {
        try
        {
            var recipe = SoundRecipe.Load(file);
            return (recipe, (float)Studio.Seconds(recipe));
        }
        catch (Exception e) when (e is RecipeError or IOException)
        {
            MainThread.Run(() => Log.Error(e.Message));
            return default;
        }
    }

    public override string ToString() => Path;
}
