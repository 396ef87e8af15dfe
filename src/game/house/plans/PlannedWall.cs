using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>One wall of a house, built from its left end: x along it, z into the room. It has two parts: when it goes down, only its crown is still seen.</summary>
/// <param name="before">The wall that leads to it.</param>
/// <param name="after">The one that goes on from it.</param>
sealed class PlannedWall(HousePlan house, WallPlan plan, Finish finish, WallPlan? before, WallPlan? after)
{
    const float Thick = .2f, Paper = .8f, Kerb = .35f, Rail = .88f;
    const uint White = 0xFFFDF6, Plaster = 0xFFF6EA;

    // The sun comes from the left, over the shoulder of who looks first.
    static readonly Vector2 sun = Vector2.Normalize(new(-.46f, .66f));

    readonly float length = plan.Length, start = Beyond(before, plan, true), end = Beyond(plan, after, false);

    /// <summary>A wall that gets no sun has a little light of its own, or it turns grey.</summary>
    float Shine => Vector2.Dot(new(-plan.Way.Y, plan.Way.X), sun) > .3f ? 0 : .2f;

    /// <summary>So far it goes down when it would hide a room: all walls of one room alike, so that their corners still meet.</summary>
    public float Sinks { get; } = house.Walls.Where(w => w.Room == plan.Room && !w.IsOpen).Min(w => MathF.Min(w.Left, w.Right)) - Kerb;

    /// <summary>Outer corners are closed; at inner ones only one of the two goes to the end.</summary>
    static float Beyond(WallPlan? a, WallPlan? b, bool isStart)
    {
        if (a is null || b is null) return 0;
        float turn = MathF.Asin(Math.Clamp(a.Way.X * b.Way.Y - a.Way.Y * b.Way.X, -1, 1));
        // A hair less than to the corner: two faces at one place would flicker.
        return turn > .01f ? Thick * MathF.Tan(turn / 2) - .004f : turn > -.01f ? 0 : isStart ? -.008f : .01f - Thick;
    }

    float Top(float x) => plan.Left + (plan.Right - plan.Left) * x / length;

    /// <summary>Where the crown begins: all along on the height of the floor once the wall is down.</summary>
    float Neck(float x) => Sinks - .02f;

    public void Crown(Solid s)
    {
        (s.Casts, s.Gloss, s.Glow) = (Casts.SkyShadow, .05f, Shine);
        // What is seen most comes first: the rest is skipped behind it.
        if (plan.IsGlass) Panes(s, Neck, Top);
        else Paste(s, Neck, Top);
        (s.Gloss, s.Glow) = (.05f, Shine);
        Body(s, Neck, Top);
        s.Glow = Shine;
        if (finish == Finish.Timber)
        {
            s.Gloss = .12f;
            s.Box(length / 2, MathF.Min(plan.Left, plan.Right) - .12f, .03f, length, .17f, .09f, .025f, house.Rail.Rgb());
            Posts(s, Neck(0), plan.Left - .05f);
        }
        (s.Gloss, s.Glow) = (.05f, 0);
        // It covers the corner, unless the next wall stands higher: there it ends.
        float from = -MathF.Max(0, start) - (start < 0 && before!.Right > plan.Left + .05f ? -.01f : .03f);
        float to = length + MathF.Max(0, end) + (end < 0 && after!.Left > plan.Right + .05f ? -.01f : .03f);
        float slope = MathF.Atan2(plan.Right - plan.Left, length), middle = (from + to) / 2;
        s.Turned(middle, Top(middle) + .02f, -.09f, 0, 0, slope * 180 / MathF.PI, () =>
            s.Box(0, 0, 0, (to - from) / MathF.Cos(slope), .08f, .29f, .03f, house.Cap.Rgb()));
        if (house.IsOvergrown) Clover(s);
    }

    /// <param name="bare">As it was found: no panels, boards over the windows.</param>
    public void Face(Solid s, bool bare)
    {
        (s.Casts, s.Gloss, s.Glow) = (Casts.SkyShadow, .05f, Shine);
        if (plan.IsGlass)
        {
            if (bare) Behind(s, .74f, Neck(0), bare);
            Panes(s, _ => .74f, Neck);
        }
        Paste(s, _ => bare || plan.IsGlass || finish == Finish.Timber ? .1f : Rail, plan.IsGlass ? _ => .74f : Neck);
        Skirt(s, bare);
        s.Glow = 0;
        foreach (var (kind, at) in plan.Openings) Openings.Build(s, kind, at, house.Curtain.Rgb(), bare);
        (s.Gloss, s.Glow) = (.05f, Shine);
        Body(s, _ => -.3f, Neck);
    }

    /// <summary>It may stay on the roof. They have talked about it.</summary>
    void Clover(Solid s)
    {
        var r = new Generator((int)(plan.From.X * 31 + plan.From.Y * 17) + 400);
        for (float x = r.Range(0, 1.2f); x < length; x += r.Value < .55f ? r.Range(.1f, .2f) : r.Range(.7f, 1.6f))
            Mess.Sprig(s, r, x, r.Range(-.2f, .02f), .04f, .1f, Top(x) + .05f);
    }

    /// <summary>Its outer side and its ends. What looks into the room is covered anyway.</summary>
    void Body(Solid s, Func<float, float> low, Func<float, float> high)
    {
        float a = -start, b = length + end;
        Pieces(a, b, (from, to) => Quad(s, (to, low(to)), (from, low(from)), (to, high(to)), (from, high(from)), -Thick, -Vector3.UnitZ, Plaster));
        // Beyond the room it has an inner side, too: it is seen while the wall round the corner is down.
        if (a < 0) Quad(s, (a, low(a)), (0, low(0)), (a, high(a)), (0, high(0)), 0, Vector3.UnitZ, Plaster);
        if (b > length) Quad(s, (length, low(length)), (b, low(b)), (length, high(length)), (b, high(b)), 0, Vector3.UnitZ, Plaster);
        foreach (float x in (ReadOnlySpan<float>)[a, b])
        {
            SolidPoint At(float y, float z) => new(new(x, y, z), x == a ? -Vector3.UnitX : Vector3.UnitX, Solid.Rgb(Plaster));
            s.Add(new[,] { { At(low(x), -Thick), At(high(x), -Thick) }, { At(low(x), 0), At(high(x), 0) } });
        }
    }

    /// <summary>Light is spread evenly only over what has parallel sides, so a slanted wall is made of several pieces.</summary>
    void Pieces(float from, float to, Action<float, float> build)
    {
        int count = MathF.Abs(plan.Left - plan.Right) < .01f ? 1 : (int)MathF.Ceiling((to - from) / .7f);
        for (int i = 0; i < count; i++) build(from + (to - from) * i / count, from + (to - from) * (i + 1) / count);
    }

    static void Quad(Solid s, (float X, float Y) a, (float X, float Y) b, (float X, float Y) c, (float X, float Y) d, float z, Vector3 normal, uint colour, string? pattern = null)
    {
        SolidPoint Point((float X, float Y) p) => new(new(p.X, p.Y, z), normal, Solid.Rgb(colour), new(p.X / Paper, -p.Y / Paper));
        s.Add(new[,] { { Point(a), Point(c) }, { Point(b), Point(d) } }, pattern);
    }

    void Paste(Solid s, Func<float, float> low, Func<float, float> high)
    {
        (s.Gloss, s.Glow) = (0, Shine > 0 ? .22f : 0);
        Pieces(0, length, (from, to) => Quad(s, (from, low(from)), (to, low(to)), (from, high(from)), (to, high(to)), 0, Vector3.UnitZ, 0xFFFFFF, "room/wallpaper-sprig"));
        s.Glow = Shine;
    }

    /// <summary>What covers the foot of a wall tells the houses apart.</summary>
    void Skirt(Solid s, bool bare)
    {
        s.Gloss = .08f;
        uint rail = house.Rail.Rgb();
        s.Box(length / 2, .08f, .02f, length, .16f, .05f, .015f, finish == Finish.Timber ? rail : White);
        if (plan.IsGlass)
        {
            s.Box(length / 2, .74f, .07f, length, .07f, .2f, .02f, rail);
            return;
        }
        if (bare) return;
        if (finish == Finish.Timber)
        {
            s.Gloss = .12f;
            Posts(s, .1f, Neck(0));
            return;
        }
        bool boards = finish == Finish.Boards;
        Quad(s, (0, .1f), (length, .1f), (0, Rail), (length, Rail), 0, Vector3.UnitZ, White);
        s.Box(length / 2, Rail, boards ? .03f : .02f, length, .07f, boards ? .1f : .07f, .02f, rail);
        int count = Math.Max(1, (int)MathF.Round(length / (boards ? .3f : .74f)));
        for (int i = 0; i < count; i++)
            if (boards) s.Box(length * (i + .5f) / count, .5f, .006f, length / count - .025f, .72f, .02f, .008f, White);
            else s.Box(length * (i + .5f) / count, .51f, .006f, length / count - .18f, .52f, .02f, .008f, 0xFFF6E6);
    }

    void Posts(Solid s, float from, float to)
    {
        if (length < 1.5f) return;
        int fields = Math.Max(1, (int)MathF.Round(length / 2.3f));
        for (int i = 0; i <= fields; i++) s.Box(.07f + (length - .14f) * i / fields, (from + to) / 2, .03f, .14f, to - from + .02f, .08f, .02f, house.Rail.Rgb());
    }

    /// <summary>What is seen through its glass, apart from it: in the evening it gets dark there.</summary>
    public void Outlook(Solid s)
    {
        if (plan.IsGlass) Behind(s, .74f, Neck(0), bare: false);
        foreach (var (kind, at) in plan.Openings) Openings.Outlook(s, kind, at);
    }

    public void CrownOutlook(Solid s) => Behind(s, Neck(0), Top(0), bare: false);

    /// <summary>The garden behind the wall of a greenhouse.</summary>
    void Behind(Solid s, float from, float to, bool bare)
    {
        (s.Gloss, s.Glow) = (0, bare ? .3f : .6f);
        Quad(s, (0, from), (length, from), (0, to), (length, to), 0, Vector3.UnitZ, bare ? 0xB9C8E8u : 0xA6E4F8u);
        if (!bare && from < 1)
        {
            s.Ball(length * .3f, from + .1f, .002f, length * .34f, .42f, .012f, 0x8FD65A);
            s.Ball(length * .78f, from + .05f, .002f, length * .26f, .3f, .016f, 0x74C450);
            s.Ball(length * .6f, to - .2f, .002f, length * .2f, .07f, .01f, 0xFFFFFF);
        }
    }

    void Panes(Solid s, Func<float, float> low, Func<float, float> high)
    {
        float from = low(0), to = high(0);
        (s.Glow, s.Gloss) = (Shine, .12f);
        int panes = Math.Max(1, (int)MathF.Round(length / .62f));
        for (int i = 0; i <= panes; i++) s.Box(length * i / panes, (from + to) / 2, .03f, i is 0 || i == panes ? .1f : .05f, to - from + .02f, .08f, .02f, White);
        for (float y = from + .62f; y < to; y += .62f) s.Box(length / 2, y, .03f, length, .045f, .06f, .015f, White);
    }
}
