namespace Lunvik.QA;

/// <summary>Lets a tester hear the music or the sounds alone. The player's own settings stay.</summary>
public sealed class SoundQATool : Component
{
    const float Seconds = .5f;

    public required Button muteSFXButton { get; init; }
    public required Button muteBGMButton { get; init; }
    public required Button resetSnapshotButton { get; init; }

    protected override void OnStarted()
    {
        muteSFXButton.Clicked += static () => ZKApp.Audio.TransitionToSnapshot("Mute_SFX", Seconds);
        muteBGMButton.Clicked += static () => ZKApp.Audio.TransitionToSnapshot("Mute_BGM", Seconds);
        resetSnapshotButton.Clicked += static () => ZKApp.Audio.TransitionToSnapshot("Default", Seconds);
    }

    [Template("QATools/House/Sound")]
    static SceneObject Build()
    {
        var (sounds, music, all) = (QALook.Key("Mute", 220), QALook.Key("Mute", 220), QALook.Key("Hear all", 220, Plain.Green));
        return QALook.Tool(QALook.Line("icons/sound", "Sounds", sounds), QALook.Line("icons/music", "Music", music), QALook.Line("Everything", all))
            .With(_ => new SoundQATool { muteSFXButton = sounds.Get<Button>()!, muteBGMButton = music.Get<Button>()!, resetSnapshotButton = all.Get<Button>()! });
    }
}
