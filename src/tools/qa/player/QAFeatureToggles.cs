using Lunvik.Core;

namespace Lunvik.QA;

/// <summary>Switches the game's features on and off on this machine. The game begins anew with them.</summary>
public sealed class QAFeatureToggles : Component
{
    IFeatureToggleDispatcher featureToggleDispatcher = null!;

    public required Template toggle { get; init; }
    public required Button applyFeaturesButton { get; init; }
    public List<ToggleElement> featureToggleStateList { get; } = [];

    protected override void OnStarted()
    {
        featureToggleDispatcher = GameServices.GetService<IFeatureToggleDispatcher>()!;
        foreach (var (flag, value) in featureToggleDispatcher.GetConfig().FeatureFlags) CreateToggle(flag, value);
        applyFeaturesButton.Clicked += ApplyFeatures;
        applyFeaturesButton.Object.ToFront();
    }

    void CreateToggle(string toggleName, bool state)
    {
        var row = ZKApp.InstanceManager.InstantiateAs<ToggleElement>(toggle, Object)!;
        row.text.Value = toggleName;
        row.Toggle.IsOn = state;
        featureToggleStateList.Add(row);
    }

    public void ApplyFeatures()
    {
        foreach (var row in featureToggleStateList) featureToggleDispatcher.Set(row.text.Value, row.Toggle.IsOn);
        featureToggleDispatcher.SaveFeatureToggles();
        ZKApp.Reset();
    }

    [Template("QATools/House/Switches")]
    static SceneObject Build()
    {
        var apply = QALook.Key("Apply and restart", 360, Plain.Green);
        return QALook.Tool(apply).With(_ => new QAFeatureToggles { toggle = Template.At("QATools/Toggle")!, applyFeaturesButton = apply.Get<Button>()! });
    }
}
