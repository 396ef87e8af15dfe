using ZKMatch3Base;

namespace Tools.Editor;

/// <summary>Which booster the stage teaches, if any.</summary>
public sealed class SpotlightBoosterEditorController : Component
{
    readonly ToggleGroup toggleGroup = new() { CanBeEmpty = true };

    public event Action? OnValueChange;

    public required Func<DestructionBoosterType, SceneObject> boosterToggle { get; init; }
    public List<SpotlightBoosterToggle> boosterToggles { get; } = [];
    public bool HasSpotlightBooster { get; private set; }
    public DestructionBoosterType SpotlightBoosterDestroyType { get; private set; }

    protected override void OnCreated()
    {
        Object.Add(toggleGroup);
        foreach (var booster in BundleResources.LoadAllAssets<Match3DestroyTileBooster>(Match3BoosterData.MATCH3_BOOSTER_BUNDLE_NAME))
        {
            var made = boosterToggle(booster.BoosterDestructionBoosterType);
            Object.Add(made);
            var toggle = made.Get<SpotlightBoosterToggle>()!;
            toggle.Toggle.Group = toggleGroup;
            toggle.OnToggleChange += OnBoosterToggleValueChanged;
            boosterToggles.Add(toggle);
        }
    }

    public void OnBoosterToggleValueChanged(SpotlightBoosterToggle toggle)
    {
        if (toggle.Toggle.IsOn) SpotlightBoosterDestroyType = toggle.DestructionBoosterType;
        HasSpotlightBooster = toggleGroup.AnyOn;
        OnValueChange?.Invoke();
    }

    public void SelectBoosterType(DestructionBoosterType? type)
    {
        if (type is null) toggleGroup.TurnAllOff();
        foreach (var toggle in boosterToggles)
            if (toggle.DestructionBoosterType == type) toggle.Toggle.IsOn = true;
    }

    /// <summary>Shows what the stage teaches. A stage that teaches no booster still remembers a kind.</summary>
    internal void Show(StageConfig stage)
    {
        SelectBoosterType(stage.HasSpotlightBoosterInfo ? stage.SpotlightBoosterType : null);
        SpotlightBoosterDestroyType = stage.SpotlightBoosterType;
    }
}

public sealed class SpotlightBoosterToggle : Component
{
    public event Action<SpotlightBoosterToggle>? OnToggleChange;

    public required DestructionBoosterType DestructionBoosterType { get; init; }
    public Toggle Toggle => field ??= Object.Get<Toggle>()!;

    protected override void OnCreated() => Toggle.Changed += _ => OnToggleChange?.Invoke(this);
}
