using System.Numerics;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>How a kind of piece moves. What moves is the "Body" and its parts; the piece itself is moved by the board.</summary>
sealed class PieceMotions
{
    // Whoever looked away sees it the next time.
    const float HintRepeats = 3;

    static readonly Vector3 one = Vector3.One;
    static readonly StateBehaviour restPose = new FromRestPose(), idle = new IdleAnimationEvent();

    static readonly Clip[] soft =
    [
        new(IDLE_TRIGGER),
        new Clip(GRAVITY_START_TRIGGER).Scale("Body", (0, one), (.08f, new(.95f, 1.06f, 1))),
        Landing(.88f, 1.05f),

        new Clip(MATCH_TRIGGER).Scale("Body", (0, 1), (.07f, 1.16f), (.18f, 0)).Call(.06f, "Burst"),
        new Clip(VANISH_TRIGGER).Scale("Body", (0, 1), (.18f, 0)),
        new Clip(MATCH_CREATE_SPECIAL_TRIGGER).Scale("Body", (0, .3f), (.13f, 1.2f), (.26f, 1)),
        new Clip(REPLACE_ANIMATION_TRIGGER).Scale("Body", (0, one), (.08f, new(1.1f, .88f, 1)), (.18f, new(.94f, 1.08f, 1)), (.28f, one)),

        new Clip(REMOVE_EQUAL_ENTER).Scale("Body", (0, 1), (.1f, .9f), (.3f, 1.2f)).Turn("Body", (0, 0f), (.3f, -360f), (.6f, -1080f)),
        new Clip(REMOVE_EQUAL_ALL_PIECES).Scale("Body", (0, 1), (.4f, 1.3f)).Turn("Body", (0, 0f), (.4f, -720f), (.6f, -1440f)),

        new Clip(CLUE_TRIGGER).Scale("Body", (0, 1), (.35f, 1.12f), (.7f, 1), (1.05f, 1.12f), (1.4f, 1)).For(HintRepeats).Idle(),
        Lean(CLUE_LEFT_TRIGGER, -1, 0), Lean(CLUE_RIGHT_TRIGGER, 1, 0), Lean(CLUE_UP_TRIGGER, 0, 1), Lean(CLUE_DOWN_TRIGGER, 0, -1),

        new Clip(HOP_TRIGGER).Move("Body", (0, default), (.09f, new(0, .14f, 0)), (.2f, default)).Scale("Body", (0, one), (.09f, new(.95f, 1.06f, 1)), (.2f, new(1.08f, .92f, 1)), (.3f, one)),
        new Clip(STEP_TRIGGER).Scale("Body", (0, one), (.1f, new(1.04f, .96f, 1)), (.25f, new(.96f, 1.04f, 1)), (.4f, new(1.02f, .98f, 1)), (.5f, one)),
    ];

    /// <summary>Fruit and powers.</summary>
    public static readonly PieceMotions Soft = new([]);

    /// <summary>Things that are hit more than once: each hit rocks them, and something flies off.</summary>
    public static readonly PieceMotions Sturdy = new([Landing(.95f, 1.02f), PieceClips.Hit().Rock(3)]);

    /// <summary>Animals, and what hangs in the air: they are never quite still.</summary>
    public static readonly PieceMotions Alive = new(
    [
        new Clip(IDLE_TRIGGER).Move("Body", (0, default), (1.2f, new(0, .008f, 0)), (2.4f, default)).Scale("Body", (0, one), (1.2f, new(.985f, 1.02f, 1)), (2.4f, one)).Idle(),
        PieceClips.Hit().Hop(),
    ]);

    /// <summary>What lies on the ground stays there when it is hit.</summary>
    public static readonly PieceMotions Flat = new([PieceClips.Hit()]);

    readonly Dictionary<string, Clip> clips;
    readonly MachineState[] states;
    // Whatever a piece does, the latest word counts.
    readonly MachineState anywhere = new("");

    PieceMotions(IEnumerable<Clip> own, PieceMotions? family = null)
    {
        clips = family is null ? soft.ToDictionary(static clip => clip.Name) : new(family.clips);
        foreach (var clip in own) clips[clip.Name] = clip;
        states = [.. clips.Values.Select(State)];
        foreach (var state in states)
            if (state.Name != NUDGE_TRIGGER) anywhere.On(state.Name, state.Name);
        anywhere.On(RESET_TRIGGER, IDLE_TRIGGER).On("idle", IDLE_TRIGGER).On("hide", VANISH_TRIGGER);
        // A neighbour's noise never keeps a piece from what it does.
        if (clips.ContainsKey(NUDGE_TRIGGER)) states[0].On(NUDGE_TRIGGER, NUDGE_TRIGGER);
    }

    /// <summary>The same but for these.</summary>
    public PieceMotions With(params Clip[] own) => own.Length == 0 ? this : new(own, this);

    public StateMachine Make() => new(states) { Anywhere = anywhere };

    static MachineState State(Clip clip)
    {
        var state = new MachineState(clip.Name, clip.Name == IDLE_TRIGGER ? [restPose, idle] : [restPose]) { Clip = clip };
        // The others stay as they end: gone, or on the way down.
        return clip.Loops || clip.Name is IDLE_TRIGGER or MATCH_TRIGGER or VANISH_TRIGGER or GRAVITY_START_TRIGGER ? state : state.Then(IDLE_TRIGGER);
    }

    /// <summary>It squashes onto its lower edge and springs back.</summary>
    static Clip Landing(float flat, float high) => new Clip(GRAVITY_BOUNCE_TRIGGER)
        .Scale("Body", (0, one), (.03f, new(2 - flat, flat, 1)), (.08f, new(2 - flat, flat, 1)), (.15f, new(2 - high, high, 1)), (.22f, one))
        .Move("Body", (0, default), (.03f, new(0, (flat - 1) * .45f, 0)), (.08f, new(0, (flat - 1) * .45f, 0)), (.15f, new(0, (high - 1) * .45f, 0)), (.22f, default));

    /// <summary>Shows where it wants to go.</summary>
    static Clip Lean(string name, float x, float y)
    {
        var there = new Vector3(x, y, 0) * .13f;
        return new Clip(name).Move("Body", (0, default), (.35f, there), (.7f, default), (1.05f, there), (1.4f, default)).For(HintRepeats).Idle();
    }
}

/// <summary>A piece at rest forgets what was announced meanwhile.</summary>
sealed class IdleAnimationEvent : StateBehaviour
{
    protected override void OnEntered(StateMachine machine)
    {
        // Neighbours don't breathe in step.
        machine.Speed = Random.Looks.Range(.85f, 1.15f);
        machine.Reset(GRAVITY_START_TRIGGER);
        machine.Reset(GRAVITY_BOUNCE_TRIGGER);
        machine.Reset(NUDGE_TRIGGER);
    }
}

/// <summary>No motion leaves anything behind for the next.</summary>
sealed class FromRestPose : StateBehaviour
{
    protected override void OnEntered(StateMachine machine) => machine.Get<RestPose>()?.Take(isGoing: machine.Current is MATCH_TRIGGER or VANISH_TRIGGER);
}
