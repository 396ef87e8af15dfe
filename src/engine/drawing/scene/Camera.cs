using System.Numerics;

namespace Engine;

/// <summary>An eye in the scene. It looks along its object's z; y is up.</summary>
public sealed class Camera : Component
{
    const float Nearest = .1f, Behind = 1000;

    /// <summary>Half the height that an orthographic camera sees, in units of the world.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>Height of the view in degrees; 0 for an orthographic camera.</summary>
    public float FieldOfView { get; set; }

    /// <summary>What stands farther away isn't seen. Canvases are, wherever they hang.</summary>
    public float Farthest { get; set; } = 1000;

    /// <summary>What several cameras see lies one above the other; the highest on top.</summary>
    public int Order { get; set; }

    /// <summary>Covers what other cameras saw before.</summary>
    public Colour? Background { get; set; }

    /// <summary>It sees neither these nor what belongs to them.</summary>
    public List<SceneObject> Ignored { get; init; } = [];

    /// <summary>Where its picture goes instead of the window.</summary>
    public Target? Target { get; set; }

    /// <summary>The first one that looks into the window.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in World.Current.Picture.Cameras)
                if (camera.Target is null && (main is null || camera.Order < main.Order)) main = camera;
            return main;
        }
    }

    public int PixelsWide => Target?.Texture.Width ?? Math.Max(1, Screen.Width);
    public int PixelsHigh => Target?.Texture.Height ?? Math.Max(1, Screen.Height);
    public float Aspect => (float)PixelsWide / PixelsHigh;

    protected internal override void OnEnabled() => World.Current.Picture.Cameras.Add(this);

    protected internal override void OnDisabled() => World.Current.Picture.Cameras.Remove(this);

    protected internal override void OnDestroyed()
    {
        Room?.Dispose();
        Room = null;
    }

    /// <summary>A photograph of what it sees now, for the caller to keep and to throw away.</summary>
    /// <param name="isGlance">Quick, with rough edges.</param>
    public Target Shoot(int width, int height, bool isGlance = false) => World.Current.Picture.Shoot(this, width, height, isGlance);

    /// <summary>The solid things it sees.</summary>
    internal RoomView? Room { get; set; }

    /// <summary>The height of the world that it sees at a distance.</summary>
    public float HeightAt(float distance) =>
        FieldOfView == 0 ? HalfHeight * 2 : 2 * distance * MathF.Tan(FieldOfView * MathF.PI / 360);

    /// <summary>From the world to its own space, however its object is scaled.</summary>
    public Matrix4x4 Look
    {
        get
        {
            var (at, turned) = (Object.Position, Object.Rotation);
            return Matrix4x4.CreateTranslation(-at) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(turned));
        }
    }

    /// <summary>From the world to its picture.</summary>
    public Matrix4x4 View => ViewOf(HalfHeight * 2, Aspect);

    internal Matrix4x4 ViewOf(float tall, float aspect) => Look * (FieldOfView == 0
        ? Matrix4x4.CreateOrthographicLeftHanded(tall * aspect, tall, -Behind, Farthest)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, aspect, Nearest, Farthest));

    /// <summary>Where in its picture a place is seen, in pixels from the lower left.</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var seen = Vector4.Transform(place, View);
        return (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * new Vector2(PixelsWide, PixelsHigh);
    }

    /// <summary>The place that far ahead which is seen at this pixel.</summary>
    public Vector3 ToWorld(Vector2 pixel, float distance)
    {
        var half = new Vector2(Aspect, 1) * (HeightAt(distance) / 2);
        var at = (pixel / new Vector2(PixelsWide, PixelsHigh) * 2 - Vector2.One) * half;
        return Object.Position + Vector3.Transform(new(at, distance), Object.Rotation);
    }

    /// <summary>The line of sight through this pixel.</summary>
    public Ray RayAt(Vector2 pixel)
    {
        var near = ToWorld(pixel, 0);
        // An orthographic camera sees what lies behind its own place, too.
        return FieldOfView == 0 ? new(near - Object.Forward * Behind, Object.Forward) : new(near, Vector3.Normalize(ToWorld(pixel, 1) - near));
    }
}
