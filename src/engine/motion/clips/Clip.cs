using System.Numerics;

namespace Engine;

/// <summary>
/// A short motion, written once and played by many: parts of a tree move by keys, and methods are called on the way.
/// A part is a path below the player's object; an empty one is the object itself.
/// </summary>
public sealed class Clip(string name)
{
    readonly List<ClipTrack> tracks = [];
    readonly List<ClipCall> calls = [];
    Func<float, float> ease = Engine.Ease.InOutSine.Shape();

    public string Name { get; } = name;
    /// <summary>Up to the last key or call.</summary>
    public float Duration { get; private set; }
    public bool Loops { get; private set; }
    internal bool IsIdle { get; private set; }

    internal IReadOnlyList<ClipTrack> Tracks => tracks;
    internal IReadOnlyList<ClipCall> Calls => calls;

    /// <summary>How the tracks written after this go from key to key.</summary>
    public Clip Ease(Ease between) { ease = between.Shape(); return this; }
    public Clip Loop() { Loops = true; return this; }
    /// <summary>It goes on while nobody does anything, in the steps of <see cref="IdleBeat"/>.</summary>
    public Clip Idle() { IsIdle = true; return Loop(); }
    /// <summary>Lasts so long at least.</summary>
    public Clip For(float seconds) { Duration = MathF.Max(Duration, seconds); return this; }

    public Clip Move(string part, params (float Time, Vector3 To)[] keys) => Value(part, static (o, v) => o.LocalPosition = v, keys);
    /// <summary>About the axis that points at the viewer.</summary>
    public Clip Turn(string part, params (float Time, float To)[] keys) => Value(part, static (o, v) => o.LocalAngles = new(0, 0, v), keys);
    public Clip Scale(string part, params (float Time, Vector3 To)[] keys) => Value(part, static (o, v) => o.LocalScale = v, keys);
    public Clip Scale(string part, params (float Time, float To)[] keys) => Value(part, static (o, v) => o.LocalScale = new(v), keys);
    public Clip Show(string part, params (float Time, bool On)[] keys) => Value(part, static (o, v) => o.Active = v, keys);

    /// <summary>Anything else of a part. What can't be mixed, such as a drawing, changes at its keys.</summary>
    public Clip Value<T>(string part, Action<SceneObject, T> set, params (float Time, T To)[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException($"a track of {Name} has no keys", nameof(keys));
        tracks.Add(new ClipTrack<T>(part, set, keys, ease));
        return For(keys[^1].Time);
    }

    /// <summary>The same for a component of the part.</summary>
    public Clip Value<TComponent, T>(string part, Action<TComponent, T> set, params (float Time, T To)[] keys) where TComponent : class =>
        Value<T>(part, (o, v) => { if (o.Get<TComponent>() is { } component) set(component, v); }, keys);

    /// <summary>Calls a method of a component of the player's object, with this argument or none.</summary>
    public Clip Call(float time, string method, object? argument = null)
    {
        calls.Add(new(time, method, argument));
        calls.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        return For(time);
    }

    public override string ToString() => Name;
}
