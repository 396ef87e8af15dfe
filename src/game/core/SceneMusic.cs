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
        if (!Scenes.All<SceneMusic>().Exists(m => m.Key == Key)) music.StopBGM(Key);
    });

    protected override void OnAppFocused(bool focused)
    {
        if (!focused) music.PauseBGM(Key);
        else if (Scenes.All<SceneMusic>()[^1].Key == Key) music.ResumeBGM(Key);
    }
}
