using System.Numerics;

namespace Engine;

/// <summary>A window on something larger that the player pulls about. It glides on, and springs back from its ends.</summary>
public sealed class ScrollView : Component, ITouchable, IPointerDown, IBeginDrag, IDrag, IEndDrag, IPointerWheel
{
    const float Friction = 4, Spring = 14, ClicksPerWindow = 6;

    readonly Watched<Vector2> told;
    bool dragging;

    public ScrollView() => told = new(this, default);

    /// <summary>What moves: a child of the viewport.</summary>
    public required Rect Content { get; init; }

    public Rect Viewport => Content.Object.Parent!.Rect;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool TakesTouches => true;

    /// <summary>0, 0 shows the content's lower left corner, 1, 1 the upper right one.</summary>
    public Vector2 NormalisedPosition
    {
        get
        {
            var (hidden, at) = (Hidden, Shown);
            return new(hidden.X > 0 ? at.X / hidden.X : 0, hidden.Y > 0 ? at.Y / hidden.Y : 1);
        }
        set
        {
            var hidden = Hidden;
            // What is smaller than its window stays at the upper left.
            Move(Shown - value * Vector2.Max(hidden, Vector2.Zero) - new Vector2(0, MathF.Min(hidden.Y, 0)));
            Velocity = default;
            told.Set(NormalisedPosition);
        }
    }

    public float HorizontalPosition { get => NormalisedPosition.X; set => NormalisedPosition = NormalisedPosition with { X = value }; }
    public float VerticalPosition { get => NormalisedPosition.Y; set => NormalisedPosition = NormalisedPosition with { Y = value }; }

    public event Action<Vector2>? Changed { add => told.Listeners.Add(value); remove => told.Listeners.Remove(value); }
    public void RemoveListeners() => told.Listeners.Clear();

    /// <summary>How much larger the content is than its window.</summary>
    Vector2 Hidden => Content.Size - Viewport.Size;

    /// <summary>What lies outside on the left and below.</summary>
    Vector2 Shown
    {
        get
        {
            var (view, content, at) = (Viewport.Area, Content.Area, Content.Object.LocalPosition);
            return new(view.X - content.X - at.X, view.Y - content.Y - at.Y);
        }
    }

    void Move(Vector2 by)
    {
        by *= new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
        if (by != default) Content.AnchoredPosition += by;
    }

    public void OnPointerDown(Pointer pointer) => Velocity = default;

    public void OnBeginDrag(Pointer pointer) => dragging = pointer.IsMain;

    public void OnDrag(Pointer pointer)
    {
        if (!dragging || !pointer.IsMain) return;
        var by = pointer.Delta / PixelsPerUnit;
        // Beyond its end it follows only half as fast.
        var beyond = Beyond;
        Move(new(beyond.X == 0 ? by.X : by.X / 2, beyond.Y == 0 ? by.Y : by.Y / 2));
        if (Time.UnscaledDelta > 0) Velocity = Vector2.Lerp(Velocity, by / Time.UnscaledDelta, .5f);
    }

    float PixelsPerUnit => Viewport.Canvas is { } canvas ? canvas.Scale * Viewport.Object.Scale.X / canvas.Object.Scale.X : 1;

    public void OnEndDrag(Pointer pointer)
    {
        if (pointer.IsMain) dragging = false;
    }

    public void OnPointerWheel(Pointer pointer)
    {
        var step = Viewport.Size * (pointer.Wheel * Friction / ClicksPerWindow);
        Velocity += Vertical ? new(0, -step.Y) : new(step.X, 0);
    }

    /// <summary>How far it has been pulled over an end.</summary>
    Vector2 Beyond
    {
        get
        {
            Vector2 hidden = Vector2.Max(Hidden, Vector2.Zero), at = Shown;
            if (Hidden.Y < 0) at.Y -= Hidden.Y;
            return at - Vector2.Clamp(at, Vector2.Zero, hidden);
        }
    }

    protected internal override void OnLateUpdate()
    {
        float seconds = MathF.Min(Time.UnscaledDelta, .05f);
        if (!dragging)
        {
            var beyond = Beyond;
            if (Velocity != default) Glide(seconds, beyond);
            if (beyond != default) Move(beyond.Length() < .5f ? beyond : beyond * (1 - MathF.Exp(-Spring * seconds)));
        }
        told.Set(NormalisedPosition);
    }

    void Glide(float seconds, Vector2 beyond)
    {
        Move(Velocity * seconds);
        Velocity *= MathF.Exp(-Friction * seconds);
        if (beyond.X != 0) Velocity *= new Vector2(.5f, 1);
        if (beyond.Y != 0) Velocity *= new Vector2(1, .5f);
        if (Velocity.Length() < 5) Velocity = default;
    }
}
