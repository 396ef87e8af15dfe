using System.Numerics;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>How soft bodies move: all pieces share these. What moves is the "Body"; the piece itself is moved by the board.</summary>
static class PieceMotions
{
    static readonly Vector3 one = Vector3.One;

    static readonly Clip rest = Pose("Idle").Scale("Body", (0, one));

    static readonly Clip[] clips =
    [
        rest,
        Pose(GRAVITY_START_TRIGGER).Scale("Body", (0, one), (.08f, new(.95f, 1.06f, 1))),
        // It lands on its lower edge.
        new Clip(GRAVITY_BOUNCE_TRIGGER).Turn("Body", (0, 0))
            .Scale("Body", (0, new(1.06f, .94f, 1)), (.03f, new(1.12f, .88f, 1)), (.08f, new(1.12f, .88f, 1)), (.15f, new(.96f, 1.05f, 1)), (.22f, one))
            .Move("Body", (0, new(0, -.03f, 0)), (.03f, new(0, -.055f, 0)), (.08f, new(0, -.055f, 0)), (.15f, new(0, .02f, 0)), (.22f, default)),

        Pose(MATCH_TRIGGER).Scale("Body", (0, 1), (.07f, 1.16f), (.18f, 0)).Call(.06f, "Burst"),
        Pose(VANISH_TRIGGER).Scale("Body", (0, 1), (.18f, 0)),
        Pose(MATCH_CREATE_SPECIAL_TRIGGER).Scale("Body", (0, .3f), (.13f, 1.2f), (.26f, 1)),
        Pose(REPLACE_ANIMATION_TRIGGER).Scale("Body", (0, one), (.08f, new(1.1f, .88f, 1)), (.18f, new(.94f, 1.08f, 1)), (.28f, one)),
        Pose(SPECIAL_COLLECT_TRIGGER).Scale("Body", (0, 1), (.12f, 1.2f), (.3f, 1)),

        new Clip(REMOVE_EQUAL_ENTER).Move("Body", (0, default)).Scale("Body", (0, 1), (.1f, .9f), (.3f, 1.2f)).Turn("Body", (0, 0f), (.3f, -360f), (.6f, -1080f)),
        new Clip(REMOVE_EQUAL_ALL_PIECES).Move("Body", (0, default)).Scale("Body", (0, 1), (.4f, 1.3f)).Turn("Body", (0, 0f), (.4f, -720f), (.6f, -1440f)),

        Pose(CLUE_TRIGGER).Scale("Body", (0, 1), (.175f, 1.08f), (.35f, 1), (.525f, 1.08f), (.7f, 1)),
        Lean(CLUE_LEFT_TRIGGER, -1, 0), Lean(CLUE_RIGHT_TRIGGER, 1, 0), Lean(CLUE_UP_TRIGGER, 0, 1), Lean(CLUE_DOWN_TRIGGER, 0, -1),
    ];

    static readonly MachineState[] states = [.. clips.Select(clip => clip == rest || IsHeld(clip) ? State(clip) : State(clip).Then(rest.Name))];

    // Whatever it does, the latest word counts.
    static readonly MachineState anywhere = clips.Aggregate(new MachineState(""), (ways, clip) => ways.On(clip.Name, clip.Name)).On(RESET_TRIGGER, rest.Name).On("idle", rest.Name).On("hide", VANISH_TRIGGER);

    public static StateMachine Make() => new(states) { Anywhere = anywhere };

    static MachineState State(Clip clip) => new(clip.Name) { Clip = clip };

    /// <summary>It stays as it ends: gone, or on its way down.</summary>
    static bool IsHeld(Clip clip) => clip.Name is MATCH_TRIGGER or VANISH_TRIGGER or GRAVITY_START_TRIGGER;

    static Clip Pose(string name) => new Clip(name).Move("Body", (0, default)).Turn("Body", (0, 0));

    /// <summary>Shows where it wants to go, twice.</summary>
    static Clip Lean(string name, float x, float y)
    {
        var there = new Vector3(x, y, 0) * .06f;
        return new Clip(name).Turn("Body", (0, 0)).Scale("Body", (0, one)).Move("Body", (0, default), (.35f, there), (.7f, default), (1.05f, there), (1.4f, default));
    }
}
