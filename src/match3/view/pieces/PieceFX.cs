using System.Numerics;

namespace Match3Base;

/// <summary>How one kind of piece moves, goes and sounds. It drives the piece's motions.</summary>
public sealed partial class PieceFX : Component
{
    public const string CLUE_TRIGGER = "Clue", CLUE_LEFT_TRIGGER = "ClueLeft", CLUE_RIGHT_TRIGGER = "ClueRight", CLUE_UP_TRIGGER = "ClueUp", CLUE_DOWN_TRIGGER = "ClueDown";
    public const string MATCH_TRIGGER = "Match", VANISH_TRIGGER = "Vanish", MATCH_CREATE_SPECIAL_TRIGGER = "CreateSpecialPiece", REPLACE_ANIMATION_TRIGGER = "Replace";
    public const string GRAVITY_START_TRIGGER = "GravityStart", GRAVITY_BOUNCE_TRIGGER = "GravityBounce", IDLE_TRIGGER = "Idle", RESET_TRIGGER = "reset";
    /// <summary>What held it fast is gone; it goes a cell on by itself; fruit bursts beside it.</summary>
    public const string HOP_TRIGGER = "Hop", STEP_TRIGGER = "Step", NUDGE_TRIGGER = "Nudge";
    public const string REMOVE_EQUAL_ENTER = "RemoveEqualEnter", REMOVE_EQUAL_ALL_PIECES = "DestroyRemoveAllPiecesEnter";

    float exitSeconds;

    /// <summary>What the destroy particles look like, how many there are, and their colour.</summary>
    public Sprite? PieceFragmentTexture { get; init; }
    public int PieceFragments { get; init; } = 6;
    public Colour PieceMainColor { get; init; } = Colour.White;

    /// <summary>What flies to the goals; the kind's sign there unless it's set.</summary>
    public Sprite? PieceSprite { get; init; }

    /// <summary>Shown while it is destroyed.</summary>
    public Sprite? OnDestroySprite { get; init; }

    public bool AnimateOnCreate { get; init; } = true;

    /// <summary>It may fly to the goals, and plays its destruction on the way.</summary>
    public bool Collectable { get; init; } = true;
    public bool ShouldAnimateToHUD { get; init; } = true;

    /// <summary>It doesn't slide into the power that its match makes.</summary>
    public bool ShouldAvoidCollapseAnimation { get; init; }

    /// <summary>The goal counts when the flight lands, not at once.</summary>
    public bool ShouldIncrementObjectiveOnAnimation { get; init; } = true;

    public bool IgnoreInstantiateFX { get; init; }

    /// <summary>Only a record for exactly this kind destroys it.</summary>
    public bool ForbidDestroyWithoutIdChecking { get; init; }

    /// <summary>The kind's burst.</summary>
    public Template? FxOnDestroy { get; init; } = Template.At("Effects/Burst");

    public string DestroySFXTrigger { get; init; } = "";
    public string CollectSFXTrigger { get; init; } = "sfx_ingame_objective_piece_collect";

    /// <summary>As long as its motion unless it's set.</summary>
    public float ExitAnimationDuration
    {
        get => exitSeconds > 0 ? exitSeconds : exitSeconds = PieceAnimationController?.States.First(static state => state.Name == MATCH_TRIGGER).Length ?? 0;
        init => exitSeconds = value;
    }

    /// <summary>So long the old piece stays when one of this kind replaces it.</summary>
    public float TimeToReplace { get; init; }

    public bool ShouldRemoveOnStartDestroy { get; init; }
    public float DelayToStartDestroy { get; init; }
    public bool HasPreIdleReplaceAnimation { get; init; }
    public float PreIdleReplaceDelay { get; init; }

    public CollectPieceAnimationConfig? CollectPieceAnimationConfig { get; init; }
    public PieceToHUDAnimationConfig? PieceToHudAnimationConfig { get; init; }

    public DestroyAnimationBuilder? DestroyAnimationBuilder => Get<DestroyAnimationBuilder>();

    public StateMachine? PieceAnimationController => field ??= Get<StateMachine>();

    /// <summary>The piece bursts: told by its own motion.</summary>
    void Burst()
    {
        if (FxOnDestroy is null || PieceFragmentTexture is null) return;
        var burst = ZKApp.InstanceManager.Instantiate(FxOnDestroy, Object.Position, Quaternion.Identity).Get<VisualFxController>();
        burst?.SetParticleTexture(PieceFragmentTexture, PieceFragments);
        burst?.SetParticleColor(PieceMainColor);
        burst?.PlayParticle();
    }

    /// <summary>Something that was in it goes its own way: told by its own motion.</summary>
    void Release(string effect) => ZKApp.InstanceManager.Instantiate(Template.At(effect)!, Object.Position, Quaternion.Identity);

    internal void Wake()
    {
        TiledPiecesSwitcher?.Forget();
        if (PieceAnimationController is { } motions) motions.Enabled = true;
    }

    internal void Rest()
    {
        if (PieceAnimationController is not { } motions) return;
        motions.Set(RESET_TRIGGER);
        motions.Enabled = false;
    }
}
