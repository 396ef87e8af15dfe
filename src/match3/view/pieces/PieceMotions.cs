using System.Numerics;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>How a family of pieces moves. What moves is the "Body"; the piece itself is moved by the board.</summary>
sealed class PieceMotions
{
    // Whoever looked away sees it the next time.
    const float HintRepeats = 3;

    static readonly Vector3 one = Vector3.One;

    static readonly Clip[] soft =
    [
        Pose("Idle").Scale("Body", (0, one)),
        Pose(GRAVITY_START_TRIGGER).Scale("Body", (0, one), (.08f, new(.95f, 1.06f, 1))),
        Landing(.88f, 1.05f),

        Pose(MATCH_TRIGGER).Scale("Body", (0, 1), (.07f, 1.16f), (.18f, 0)).Call(.06f, "Burst"),
        Pose(VANISH_TRIGGER).Scale("Body", (0, 1), (.18f, 0)),
        Pose(MATCH_CREATE_SPECIAL_TRIGGER).Scale("Body", (0, .3f), (.13f, 1.2f), (.26f, 1)),
        Pose(REPLACE_ANIMATION_TRIGGER).Scale("Body", (0, one), (.08f, new(1.1f, .88f, 1)), (.18f, new(.94f, 1.08f, 1)), (.28f, one)),

        new Clip(REMOVE_EQUAL_ENTER).Move("Body", (0, default)).Scale("Body", (0, 1), (.1f, .9f), (.3f, 1.2f)).Turn("Body", (0, 0f), (.3f, -360f), (.6f, -1080f)),
        new Clip(REMOVE_EQUAL_ALL_PIECES).Move("Body", (0, default)).Scale("Body", (0, 1), (.4f, 1.3f)).Turn("Body", (0, 0f), (.4f, -720f), (.6f, -1440f)),

        Pose(CLUE_TRIGGER).Scale("Body", (0, 1), (.35f, 1.12f), (.7f, 1), (1.05f, 1.12f), (1.4f, 1)).For(HintRepeats).Loop(),
        Lean(CLUE_LEFT_TRIGGER, -1, 0), Lean(CLUE_RIGHT_TRIGGER, 1, 0), Lean(CLUE_UP_TRIGGER, 0, 1), Lean(CLUE_DOWN_TRIGGER, 0, -1),
    ];

    /// <summary>Fruit and powers.</summary>
    public static readonly PieceMotions Soft = new();

    /// <summary>Things that are hit more than once: each hit rocks them, and something flies off.</summary>
    public static readonly PieceMotions Sturdy = new(Landing(.95f, 1.02f), new Clip(MATCH_CREATE_SPECIAL_TRIGGER)
        .Move("Body", (0, default)).Scale("Body", (0, .94f), (.06f, 1.06f), (.2f, 1)).Turn("Body", (0, 0f), (.05f, 4f), (.13f, -3f), (.21f, 1.5f), (.3f, 0f)).Call(0, "Burst"));

    /// <summary>Animals, and what hangs in the air: they are never quite still.</summary>
    public static readonly PieceMotions Alive = new(
        new Clip("Idle").Turn("Body", (0, 0)).Move("Body", (0, default), (1.2f, new(0, .008f, 0)), (2.4f, default)).Scale("Body", (0, one), (1.2f, new(.985f, 1.02f, 1)), (2.4f, one)).Loop(),
        new Clip(MATCH_CREATE_SPECIAL_TRIGGER).Turn("Body", (0, 0)).Scale("Body", (0, new(1.15f, .85f, 1)), (.1f, new(.94f, 1.1f, 1)), (.25f, one))
            .Move("Body", (0, new(0, -.06f, 0)), (.1f, new(0, .1f, 0)), (.25f, default)).Call(0, "Burst"));

    /// <summary>What lies on the ground flips up at its lower edge.</summary>
    public static readonly PieceMotions Flat = new(
        Pose(MATCH_TRIGGER).Scale("Body", (0, one), (.06f, new(1.04f, 1.04f, 1)), (.2f, new(1, 0, 1))).Call(.04f, "Burst"),
        Pose(MATCH_CREATE_SPECIAL_TRIGGER).Scale("Body", (0, one)).Call(0, "Burst"));

    readonly MachineState[] states;
    // Whatever a piece does, the latest word counts.
    readonly MachineState anywhere = new("");

    PieceMotions(params ReadOnlySpan<Clip> own)
    {
        var clips = soft.ToDictionary(clip => clip.Name);
        foreach (var clip in own) clips[clip.Name] = clip;
        states = [.. clips.Values.Select(State)];
        foreach (var state in states) anywhere.On(state.Name, state.Name);
        anywhere.On(RESET_TRIGGER, IDLE_TRIGGER).On("idle", IDLE_TRIGGER).On("hide", VANISH_TRIGGER);
    }

    public StateMachine Make() => new(states) { Anywhere = anywhere };

    static MachineState State(Clip clip)
    {
        var state = new MachineState(clip.Name, clip.Name == IDLE_TRIGGER ? [new IdleAnimationEvent()] : []) { Clip = clip };
        // The others stay as they end: gone, or on the way down.
        return clip.Loops || clip.Name is IDLE_TRIGGER or MATCH_TRIGGER or VANISH_TRIGGER or GRAVITY_START_TRIGGER ? state : state.Then(IDLE_TRIGGER);
    }

    static Clip Pose(string name) => new Clip(name).Move("Body", (0, default)).Turn("Body", (0, 0));

    /// <summary>It squashes onto its lower edge and springs back.</summary>
    static Clip Landing(float flat, float high) => new Clip(GRAVITY_BOUNCE_TRIGGER).Turn("Body", (0, 0))
        .Scale("Body", (0, one), (.03f, new(2 - flat, flat, 1)), (.08f, new(2 - flat, flat, 1)), (.15f, new(2 - high, high, 1)), (.22f, one))
        .Move("Body", (0, default), (.03f, new(0, (flat - 1) * .45f, 0)), (.08f, new(0, (flat - 1) * .45f, 0)), (.15f, new(0, (high - 1) * .45f, 0)), (.22f, default));

    /// <summary>Shows where it wants to go.</summary>
    static Clip Lean(string name, float x, float y)
    {
        var there = new Vector3(x, y, 0) * .13f;
        return new Clip(name).Turn("Body", (0, 0)).Scale("Body", (0, one)).Move("Body", (0, default), (.35f, there), (.7f, default), (1.05f, there), (1.4f, default)).For(HintRepeats).Loop();
    }
}

/// <summary>A piece at rest forgets the falls that were announced meanwhile.</summary>
sealed class IdleAnimationEvent : StateBehaviour
{
    protected override void OnEntered(StateMachine machine)
    {
        machine.Reset(GRAVITY_START_TRIGGER);
        machine.Reset(GRAVITY_BOUNCE_TRIGGER);
    }
}
