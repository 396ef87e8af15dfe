/*
 * Holds the values from which ConfiguredMotion builds its tweens. Each kind of motion has a
 * switch, and its other values count only while that is on, but the two durations are shared by
 * all three.
 */
using System.Numerics;

namespace ZKQuorl;

/// <summary>How a popup comes and goes: fading, sliding and growing, each if it is wanted, all at once.</summary>
public sealed class TweenPopupConfig : Asset
{
    public float InDuration { get; init; } = 1;
    public float OutDuration { get; init; } = 1;

    public bool UseAlpha { get; init; }
    /// <summary>
    /// No resting alpha can be set: fading in ends at 1 and fading out starts there.
    /// </summary>
    public float StartAlpha { get; init; }
    public float EndAlpha { get; init; }
    /// <summary>
    /// Holds for both directions, as ScaleDelay does; only sliding has two delays.
    /// </summary>
    public float AlphaDelay { get; init; }
    public Ease AlphaInEase { get; init; }
    public Ease AlphaOutEase { get; init; }

    public bool UseTranslation { get; init; }
    public Vector3 BeforeShowPosition { get; init; }
    public Vector3 StablePosition { get; init; }
    public Vector3 AfterShowPosition { get; init; }
    public float TransitionInDelay { get; init; }
    public float TransitionOutDelay { get; init; }
    public Ease TranslationInEase { get; init; }
    public Ease TranslationOutEase { get; init; }

    public bool UseScale { get; init; }
    public float StartScale { get; init; }
    public float StableScale { get; init; } = 1;
    public float EndScale { get; init; }
    public float ScaleDelay { get; init; }
    public Ease ScaleInEase { get; init; }
    public Ease ScaleOutEase { get; init; }
}
