using System.Numerics;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>The words in which the kinds of pieces say how they move. Lengths are parts of a cell.</summary>
static class PieceClips
{
    static readonly Vector3 one = Vector3.One;

    /// <summary>At rest, again and again.</summary>
    public static Clip Rests() => new Clip(IDLE_TRIGGER).Idle();

    /// <summary>A hit made it what it is now: its former state lost something, and that is seen here.</summary>
    public static Clip Hit() => new Clip(MATCH_CREATE_SPECIAL_TRIGGER).Call(0, "Burst");

    /// <summary>It comes to its cell, or changes by itself.</summary>
    public static Clip Comes() => new(MATCH_CREATE_SPECIAL_TRIGGER);

    public static Clip Gone(float bursts = 0) => new Clip(MATCH_TRIGGER).Call(bursts, "Burst");

    /// <summary>Fruit bursts beside it, and that isn't enough.</summary>
    public static Clip Nudged() => new(NUDGE_TRIGGER);

    /// <summary>What a clip calls a part of the piece.</summary>
    public static string Part(string name) => $"Body/Pictures/{name}/{PieceLook.Part}";

    public static Clip Rock(this Clip clip, float degrees) =>
        clip.Scale("Body", (0, .94f), (.06f, 1.05f), (.2f, 1)).Turn("Body", (0, 0f), (.05f, degrees), (.13f, -degrees), (.22f, degrees / 2), (.32f, 0f));

    public static Clip Hop(this Clip clip) =>
        clip.Scale("Body", (0, new(1.15f, .85f, 1)), (.1f, new(.94f, 1.1f, 1)), (.25f, new(1.06f, .95f, 1)), (.34f, one))
            .Move("Body", (0, new(0, -.06f, 0)), (.12f, new(0, .12f, 0)), (.25f, new(0, -.02f, 0)), (.34f, default));

    /// <summary>The part "steam" curls up and is gone.</summary>
    public static Clip Steam(this Clip clip) =>
        clip.Move(Part("steam"), (0, new(0, -.03f, 0)), (1.4f, new(0, .05f, 0))).Fade("steam", (0, 0), (.5f, 1), (.9f, 1), (1.4f, 0));

    /// <summary>A hidden part comes off: it flies in an arc, turning, before everything else.</summary>
    public static Clip Toss(this Clip clip, string part, float x, float height, float turn, float start = 0, float seconds = .5f)
    {
        const float Fall = 1.1f, Before = -3;
        return clip.Show(Part(part), (0, start == 0), (start, true), (start + seconds, false)).Ease(Ease.Linear)
            .Value<float>(Part(part), (o, t) => o.LocalPosition = new(x * t, height * 4 * t * (1 - t) - Fall * t * t, Before), (start, 0), (start + seconds, 1))
            .Turn(Part(part), (start, 0f), (start + seconds, turn)).Fade(part, (start + seconds * .6f, 1), (start + seconds, 0)).Ease(Ease.InOutSine);
    }

    public static Clip Fade(this Clip clip, string part, params (float Time, float To)[] keys) =>
        clip.Value<SpriteRenderer, float>(Part(part), static (r, a) => r.Alpha = a, keys);
}
