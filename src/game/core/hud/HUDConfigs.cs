namespace Lunvik.HUD;

/// <summary>The elements that code asks for. All others are known to the content alone.</summary>
public static class HUDConstants
{
    public const string EARNINGS = "Earnings", LIVES = "Lives", EXP_HOLDER = "Exp", ROTATION_BTN = "Rotation", PREGAME_BUTTON_ID = "Pregame", MAP_BUTTON_ID = "MapButton";
}

/// <summary>One element of the display, and the name by which the game finds it.</summary>
public class HUDElementConfig : Asset
{
    /// <summary>Carries a <see cref="HUDElement"/>.</summary>
    public required Template Element { get; init; }
    public required string Id { get; init; }
}

/// <summary>An element that a remote value can leave out.</summary>
public sealed class HUDElementRemoteConfig : HUDElementConfig
{
    public string RemoteConfig { get; init; } = "";
    public string PropertyName { get; init; } = "";
}

/// <summary>Elements that come and go together.</summary>
public sealed class HUDGroup : Asset
{
    public List<HUDElementConfig> HudElements { get; init; } = [];

    /// <summary>Smaller ones that belong to it.</summary>
    public List<HUDGroup> Groups { get; init; } = [];

    public IEnumerable<HUDElementConfig> All => [.. HudElements, .. Groups.SelectMany(static g => g.All)];
}

/// <summary>What a scene's display shows in each state.</summary>
public sealed class HUDStatesConfig : Asset
{
    public List<HUDState> HudStates { get; init; } = [];
}

public sealed class HUDState
{
    public required ZKMachinaStates state { get; init; }
    public List<HUDGroup> hudGroup { get; init; } = [];

    /// <summary>The display lies over the popup and its dark, not behind them.</summary>
    public bool InFront { get; init; }

    /// <summary>Only the end of this state shows what follows: until then no element comes.</summary>
    public bool LeadsOn { get; init; }

    public IReadOnlyList<HUDElementConfig> Elements => field ??= [.. hudGroup.SelectMany(static g => g.All).Distinct()];
}

/// <summary>What the player is shown, step by step, while all the rest lies in the dark.</summary>
public sealed class HUDSpotlightConfig : Asset
{
    public List<HUDSpotlightState> HudStates { get; init; } = [];
}

public sealed class HUDSpotlightState
{
    public required string identifier { get; init; }
    public required HUDGroup hudGroup { get; init; }
}
