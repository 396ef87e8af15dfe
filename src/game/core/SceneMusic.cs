namespace Lunvik.Core;

/// <summary>Music as long as its scene is there, and on into the next one if that has the same. It pauses while the player looks elsewhere, or while a scene over this one has its own.</summary>
public sealed class SceneMusic : Component
{
    readonly IBGMManager music = GameServices.GetService<IBGMManager>()!;

    public required string Key { get; init; }

    protected override void OnStarted()
    {
        foreach (var below in Scenes.All<SceneMusic>().Where(m => m.Key != Key)) music.PauseBGM(below.Key);
        if (!music.HasBGM(Key)) music.AddBGMHandle(Key, ZKApp.Audio.PlaySound(Key));
        if (World.Current.IsAway) music.PauseBGM(Key);
    }

    // The next scene has started by then.
    protected override void OnDestroyed() => MainThread.Run(() =>
    {
        var left = Scenes.All<SceneMusic>();
        if (left.Exists(m => m.Key == Key)) return;
        music.StopBGM(Key);
        if (left.Count > 0) left[^1].Follow();
    });

    protected override void OnAppFocused(bool focused) => Follow();
    protected override void OnAppPaused(bool paused) => Follow();

    void Follow()
    {
        if (World.Current.IsAway) music.PauseBGM(Key);
        else if (Scenes.All<SceneMusic>()[^1].Key == Key) music.ResumeBGM(Key);
    }
}
