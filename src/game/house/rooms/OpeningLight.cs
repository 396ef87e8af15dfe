using System.Numerics;

namespace Lunvik.House;

/// <summary>A line of light runs round a room that opens, and all the rest lies in the shade for a while.</summary>
static class OpeningLight
{
    const float RunSeconds = .7f, StaysSeconds = .6f, GoSeconds = .4f, ShadeSeconds = .25f, Wide = .16f;

    static readonly Colour shade = "#8f86b8";

    static readonly Sprite line = Sprite.Draw("line of light", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 40" data-edges="20"><rect width="90" height="40" rx="20" fill="#fff6c0" opacity=".35"/><rect x="6" y="6" width="78" height="28" rx="14" fill="#fff6c0" opacity=".4"/><rect x="13" y="13" width="64" height="14" rx="7" fill="#fffbd8"/></svg>
        """);

    public static void Play(RoomView room)
    {
        var light = new SceneObject("Light");
        room.Object.Add(light);
        var points = room.Outline();
        (Vector3 From, Vector3 To)[] way = [.. points.Zip(points.Skip(1).Concat(points.Take(1))).Where(static p => Vector3.Distance(p.First, p.Second) > .01f)];
        float length = way.Sum(static w => Vector3.Distance(w.From, w.To)), gone = 0;
        var run = new Sequence();
        List<SpriteRenderer> lines = [];
        foreach (var (from, to) in way)
        {
            float part = Vector3.Distance(from, to);
            var drawn = Line(from, to);
            light.Add(drawn.Object);
            lines.Add(drawn);
            run.Insert(gone / length * RunSeconds, Tween.Value(0f, part + Wide, part / length * RunSeconds, at => drawn.Size = new(at, Wide)).Ease(Ease.Linear));
            gone += part;
        }
        run.Append(StaysSeconds).Append(Tween.Value(1f, 0f, GoSeconds, alpha => lines.ForEach(l => l.Alpha = alpha))).For(light).OnComplete(light.Destroy).Play();
        Darken(room);
    }

    static SpriteRenderer Line(Vector3 from, Vector3 to)
    {
        // It lies along its edge and turns its face to the camera.
        var along = Vector3.Normalize(to - from);
        var up = Vector3.Normalize(Vector3.Cross(Camera.Main!.Object.Forward, along));
        var away = Vector3.Cross(along, up);
        var drawn = new SpriteRenderer { Sprite = line, Pivot = new(0, .5f), Size = default };
        var place = new SceneObject("Line") { drawn };
        place.LocalPosition = from - along * (Wide / 2);
        place.LocalRotation = Quaternion.CreateFromRotationMatrix(new(along.X, along.Y, along.Z, 0, up.X, up.Y, up.Z, 0, away.X, away.Y, away.Z, 0, 0, 0, 0, 1));
        return drawn;
    }

    static void Darken(RoomView room)
    {
        var rest = Scenes.All<MeshRenderer>().Where(m => m.Object.GetInParents<RoomView>() != room).Select(static m => (Thing: m, m.Tint)).ToArray();
        Sequence.Of(Tween.Value(0f, 1f, ShadeSeconds, Shade)).Append(RunSeconds + StaysSeconds - ShadeSeconds).Append(Tween.Value(1f, 0f, GoSeconds, Shade)).For(room).Play();

        void Shade(float deep)
        {
            foreach (var (thing, tint) in rest) thing.Tint = tint * Colour.Mix(Colour.White, shade, deep);
        }
    }
}
