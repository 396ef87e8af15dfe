using System.Numerics;

namespace Engine;

public sealed partial class Particles
{
    const float Degrees = MathF.PI / 180;

    Matrix4x4 Frame => StaysInWorld ? Matrix4x4.CreateTranslation(0, 0, Object.Position.Z) : Object.Matrix;

    void Emit()
    {
        if (Sprites.Length == 0) return;
        var at = new Vector2(Random.Looks.Range(-.5f, .5f), Random.Looks.Range(-.5f, .5f)) * Source;
        var (sin, cos) = MathF.SinCos(Direction.Pick() * Degrees);
        var way = new Vector2(cos, sin) * Speed.Pick();
        float size = Size.Pick();
        if (StaysInWorld)
        {
            var world = Object.Matrix;
            var place = Vector3.Transform(new(at, 0), world);
            at = new(place.X, place.Y);
            way = Vector2.TransformNormal(way, new Matrix3x2(world.M11, world.M12, world.M21, world.M22, 0, 0));
            size *= new Vector2(world.M11, world.M12).Length();
        }
        flying.Add(new()
        {
            At = at,
            Way = way,
            Turn = Turn.Pick(),
            Spin = Spin.Pick(),
            Size = size,
            Life = MathF.Max(.01f, Life.Pick()),
            Sprite = Sprites[Random.Looks.Range(0, Sprites.Length)],
        });
    }

    protected internal override void OnLateUpdate()
    {
        float delta = Time.Delta;
        Fly(delta);
        if (!plays) return;
        bool waited = time < 0;
        time += delta;
        if (time < 0) return;
        if (waited) EmitBurst();
        for (due += Rate * delta; due >= 1; due--) Emit();
        if (time < Duration) return;
        if (!Loops) plays = false;
        else
        {
            time -= Duration;
            EmitBurst();
        }
    }

    void EmitBurst()
    {
        for (int i = 0; i < Burst; i++) Emit();
    }

    void Fly(float delta)
    {
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            var p = flying[i];
            p.Age += delta;
            p.Way.Y -= Gravity * delta;
            p.At += p.Way * delta;
            p.Turn += p.Spin * delta;
            flying[i] = p;
            if (p.Age < p.Life) continue;
            flying[i] = flying[^1];
            flying.RemoveAt(flying.Count - 1);
        }
    }

    internal override void Draw(Brush brush)
    {
        var frame = Frame;
        foreach (var p in flying)
        {
            float part = p.Age / p.Life, size = p.Size * (1 + (EndSize - 1) * part);
            float alpha = part <= FadesFrom ? 1 : (1 - part) / (1 - FadesFrom);
            // All are painted at the largest size: each has another one in every frame.
            if (!brush.TryFind(p.Sprite, frame, Vector2.One * Size.High, out var patch)) continue;
            var place = Matrix4x4.CreateRotationZ(p.Turn * Degrees) * Matrix4x4.CreateTranslation(p.At.X, p.At.Y, 0) * frame;
            brush.Draw(patch, place, Area.Centred(new(size * p.Sprite.Size.X / p.Sprite.Size.Y, size)), new Ink(Tint.WithAlpha(Tint.A * alpha), Light));
        }
    }
}
