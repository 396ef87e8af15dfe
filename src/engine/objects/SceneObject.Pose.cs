using System.Numerics;

namespace Engine;

/// <summary>Left-handed: x right, y up, z forward; positive yaw turns z towards x, positive pitch turns z down.</summary>
public sealed partial class SceneObject
{
    const float Degrees = 180 / MathF.PI;

    Vector3 position, scale = Vector3.One, angles;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 world;
    bool moved = true;

    public Vector3 LocalPosition
    {
        get => position;
        set { position = value; Moved(); }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set { (rotation, angles) = (value, ToAngles(value)); Moved(); }
    }

    /// <summary>Pitch, yaw and roll in degrees; they read back as they were set.</summary>
    public Vector3 LocalAngles
    {
        get => angles;
        set { (angles, rotation) = (value, FromAngles(value)); Moved(); }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set { scale = value; Moved(); }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is null ? rotation : Quaternion.Concatenate(rotation, Parent.Rotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Concatenate(value, Quaternion.Conjugate(Parent.Rotation));
    }

    public Vector3 Angles
    {
        get => Parent is null ? angles : ToAngles(Rotation);
        set { if (Parent is null) LocalAngles = value; else Rotation = FromAngles(value); }
    }

    /// <summary>The scales of all parents and its own, multiplied.</summary>
    public Vector3 Scale => Parent is null ? scale : scale * Parent.Scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From its own space to the world's.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (!moved) return world;
            moved = false;
            world = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            world.Translation = position;
            return world = Parent is null ? world : world * Parent.Matrix;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);
    public Vector3 ToLocal(Vector3 point) => Matrix4x4.Invert(Matrix, out var back) ? Vector3.Transform(point, back) : default;

    /// <summary>Counts the changes of its place, its parents' included, for those who keep what follows from it.</summary>
    public int Moves { get; private set; }

    void Moved()
    {
        Moves++;
        // Nobody asked since it last moved, so all below are marked already.
        if (moved) return;
        moved = true;
        foreach (var child in children) child.Moved();
    }

    void SetWorldPose(Vector3 at, Quaternion turned, Vector3 size)
    {
        Position = at;
        Rotation = turned;
        var outer = Parent?.Scale ?? Vector3.One;
        LocalScale = new(size.X / NotZero(outer.X), size.Y / NotZero(outer.Y), size.Z / NotZero(outer.Z));
    }

    static float NotZero(float value) => value == 0 ? 1 : value;

    static Quaternion FromAngles(Vector3 a)
    {
        a /= Degrees;
        return Quaternion.CreateFromYawPitchRoll(a.Y, a.X, a.Z);
    }

    static Vector3 ToAngles(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        float pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        // Looking straight up or down, yaw and roll turn the same way: all of it counts as yaw.
        bool upright = MathF.Abs(m.M32) < .99999f;
        float yaw = upright ? MathF.Atan2(m.M31, m.M33) : MathF.Atan2(-m.M13, m.M11);
        float roll = upright ? MathF.Atan2(m.M12, m.M22) : 0;
        return new Vector3(pitch, yaw, roll) * Degrees;
    }
}
