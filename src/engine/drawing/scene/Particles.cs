using System.Numerics;

namespace Engine;

/// <summary>A burst or a stream of small pictures that fly, fall, turn and vanish.</summary>
public sealed partial class Particles : Renderer
{
    struct Particle
    {
        public Vector2 At, Way;
        public float Turn, Spin, Size, Age, Life;
        public Sprite Sprite;
    }

    readonly List<Particle> flying = [];
    float time, due;
    bool plays;

    /// <summary>Each particle is one of these.</summary>
    public Sprite[] Sprites { get; set; } = [];
    public Colour Tint { get; set; } = Colour.White;
    public float Light { get; set; }

    /// <summary>So many at once when it starts, and so many a second while it lasts.</summary>
    public int Burst { get; set; }
    public float Rate { get; set; }
    public float Duration { get; set; } = 1;

    /// <summary>So many seconds pass before it begins.</summary>
    public float Delay { get; set; }
    public bool Loops { get; set; }
    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>They stay in the world where they are while the object moves on.</summary>
    public bool StaysInWorld { get; set; } = true;

    public Spread Life { get; set; } = .5f;
    /// <summary>In units of the world, and how large they are at the end against the start.</summary>
    public Spread Size { get; set; } = .3f;
    public float EndSize { get; set; } = 1;
    public Spread Speed { get; set; } = 2;
    /// <summary>Where they fly, in degrees: 0 to the right, 90 up.</summary>
    public Spread Direction { get; set; } = (0, 360);
    public Spread Turn { get; set; }
    /// <summary>In degrees a second.</summary>
    public Spread Spin { get; set; }
    /// <summary>They start anywhere in this area round the object.</summary>
    public Vector2 Source { get; set; }
    public float Gravity { get; set; }
    /// <summary>From this part of their life on they fade.</summary>
    public float FadesFrom { get; set; } = .6f;

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Of(Area.Centred(Source), Object.Matrix);
            foreach (var p in flying) bounds = bounds.With(Bounds.Of(new(p.At.X - p.Size / 2, p.At.Y - p.Size / 2, p.Size, p.Size), Frame));
            return bounds;
        }
    }

    /// <param name="children">And all particles below it.</param>
    public void Play(bool children = true)
    {
        (plays, time, due) = (true, -Delay, 0);
        if (Delay == 0) EmitBurst();
        if (children) Below(static p => p.Play(false));
    }

    /// <summary>No new ones come; those that fly end their way.</summary>
    public void Stop(bool children = true)
    {
        plays = false;
        if (children) Below(static p => p.Stop(false));
    }

    public void Clear(bool children = true)
    {
        Stop(false);
        flying.Clear();
        if (children) Below(static p => p.Clear(false));
    }

    /// <summary>Those that fly.</summary>
    public int Count => flying.Count;

    /// <summary>Some still fly, or more will come.</summary>
    public bool IsAlive(bool children = true)
    {
        if (plays || flying.Count > 0) return true;
        if (!children) return false;
        foreach (var child in Object.AllInChildren<Particles>())
            if (child != this && child.IsAlive(false)) return true;
        return false;
    }

    void Below(Action<Particles> act)
    {
        foreach (var child in Object.AllInChildren<Particles>())
            if (child != this) act(child);
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled) Play(false);
    }

    protected internal override void OnDisabled() => Clear(false);
}
