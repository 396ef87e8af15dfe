namespace Lunvik.House;

/// <summary>One dialogue to show.</summary>
/// <param name="TargetState">The state over which it opens.</param>
/// <param name="canQuitGame">The player may leave it, and isn't shown it again for that.</param>
/// <param name="SupportInfo">What the trigger was about.</param>
public sealed record NarrativeBundleData(string AssetBundleName, string NarrativeName, ZKMachinaStates TargetState, bool canQuitGame = false, string? SupportInfo = null);
