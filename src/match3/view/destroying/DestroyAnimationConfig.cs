using System.Numerics;

namespace Match3Base;

/// <summary>How long things take to go, and how they go.</summary>
public sealed class DestroyAnimationConfig : Asset
{
    /// <summary>Seconds of a tick, in which the rules count delays.</summary>
    public float AnimationDestroyDelay = .1f;

    /// <summary>Pieces that burst because a treasure below them came to light do so a little later.</summary>
    public float DestroyedBySeahorseDelay = .1f;

    /// <summary>Before each action of a chain, the first included.</summary>
    public float ChainReactionDelay = .15f;

    public float AnimationCollapseTime = .25f;
    public Ease EaseTypeCollapse;

    /// <summary>What is gathered leaves one after the other; what goes through a gate, when it has.</summary>
    public float CollectInterval = .07f;
    public float GoalDroppingDelay = .62f;
    public CollectPieceAnimationConfig DefaultCollectAnimation = new();

    /// <summary>Seconds of a coin from the far corner of the board, and how far its way bends, as a part of its length.</summary>
    public float CollectTime = 11.3f;
    public float CurveFactor = .2f;

    public float TreasureFinalScale = 1;
    public Vector3 TreasurePunchScaleOnDestroy;
    public float TreasurePunchDuration;
    public int TreasurePunchVibrato;
    public float TreasurePunchElastic;

    public float BoltCurveFactor = .2f;
    public float BoltFxTime = .2f;

    public static DestroyAnimationConfig Shared => Resources.Load<DestroyAnimationConfig>("StateAnimationConfigs/DestroyAnimationConfig") ?? new();
}
