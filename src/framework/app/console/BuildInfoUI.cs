/*
 * Writes the build string and a remote config value into the Text on its own object, once when
 * created and again after VerboseTimeout seconds, if that is above zero.
 */
namespace ZKQuorl;

/// <summary>Says which build this is.</summary>
public sealed class BuildInfoUI : Component
{
    Text? text;

    public bool VerboseMode { get; private set; } = true;
    public float VerboseTimeout { get; init; } = 5;

    protected override void OnCreated()
    {
        text = Object.Get<Text>() ?? throw new ArgumentNullException(nameof(text));
        SetVerboseMode(VerboseMode);
        if (VerboseMode && VerboseTimeout > 0) ZKTimer.RunWithDelay(VerboseTimeout, () => SetVerboseMode(false));
    }

    public void SetVerboseMode(bool verbose)
    {
        VerboseMode = verbose;
        // The timer may fire when the text is already gone.
        if (text.Exists()) text.Value = GetVersionText();
    }

    static string GetVersionText() => !ZKApp.HasModules ? "" :
        "{0} | {1}".FormatInvariant(BuildConfig.Get().BuildString, ZKApp.RemoteConfig.GetValue("remoteStringTeste")?.Trim('"'));
}
