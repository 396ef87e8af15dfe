namespace Lunvik.Gallery;

/// <summary>Plays every sound on a tap. Music goes on until it's tapped again.</summary>
sealed class SoundPage : Component
{
    static readonly (string Start, Look Look)[] kinds = [("mus_", Look.Red), ("sfx_ingame_", Look.Green), ("sfx_", Look.Blue)];

    readonly AudioSource source = new();

    public static SceneObject Build()
    {
        var page = new SoundPage();
        var names = World.Current.Content.Files("sounds", "", ".txt").ToArray();
        var buttons = names.Select(page.Button).ToArray();
        var list = Kit.List(1640, 860, 0, Kit.Grid(4, new(396, 92), 10, buttons));
        return Kit.Panel(1720, 940, list.Hold(Anchor.Middle)).Hold(Anchor.Middle, 0, 20).With(_ => page.source).With(_ => page);
    }

    SceneObject Button(string name)
    {
        var (start, look) = kinds.First(k => name.StartsWith(k.Start));
        var button = Kit.Button(name[start.Length..].Replace('_', ' '), look, 396, 92, letters: 34);
        button.Get<Button>()!.Clicked += () => Play(name);
        return button;
    }

    void Play(string name)
    {
        bool again = source.Clip?.Path == name && source is { Loop: true, IsPlaying: true };
        source.Stop();
        if (again) return;
        (source.Clip, source.Loop) = (AudioClip.At(name), name.StartsWith("mus_") || name.EndsWith("_loop"));
        source.Play();
    }
}
