namespace ZKQuorl;

/// <summary>A popup is heard when it comes and when it goes, not when another one covers it for a while.</summary>
public sealed class DefaultSFXPopup : Component
{
    /// <summary>Seconds of real time until it's heard.</summary>
    public float inDelay { get; init; }
    public float outDelay { get; init; }

    protected override void OnCreated() => Play("sfx_interface_popup_in", inDelay);
    protected override void OnStarted() => Get<ZKScreenBase>()!.OnBeginHide += () => Play("sfx_interface_popup_out", outDelay);

    static void Play(string cue, float delay) => ZKTimer.RunWithDelay(delay, () => ZKApp.Audio.PlaySound(cue));
}
