using System.Numerics;

namespace Lunvik.Shop;

public enum CircularScrollViewDirection { Horizontal, Vertical }

/// <summary>A strip of things without an end: what leaves it on one side comes in again on the other. The one in the middle is the chosen one.</summary>
public sealed class CircularScrollView : Component, ITouchable, IBeginDrag, IDrag, IEndDrag, IPointerWheel
{
    const float SNAP_DISTANCE_THRESHOLD = .1f;

    /// <summary>The things in the order of the strip, from the left or from below.</summary>
    readonly List<Rect> contentChildren = [];
    Rect? closestChild, selected;
    float speed;

    public CircularScrollViewDirection Direction { get; init; }
    /// <summary>The thing that stands in the middle at first.</summary>
    public SceneObject? FirstSelected { get; init; }
    public float Spacing { get; init; }
    public float ScrollDragSensivity { get; init; } = 1;
    /// <summary>It glides on after a drag.</summary>
    public bool Inertia { get; init; }
    public float DecelerationRate { get; init; }
    /// <summary>After a drag the nearest thing comes to the middle and is chosen.</summary>
    public bool SnapAtCenter { get; init; }
    /// <summary>At most so many units in a frame.</summary>
    public float SnapSpeed { get; init; }

    public bool IsSelecting { get; private set; }
    public bool IsDragging { get; private set; }
    public bool TakesTouches => true;

    /// <summary>Tells what was chosen before, and what is now.</summary>
    public event Action<SceneObject, SceneObject>? OnSelectionChange;

    /// <summary>Brings another to the middle. What isn't in the strip changes nothing.</summary>
    public SceneObject? Selected
    {
        get => closestChild?.Object;
        set
        {
            if (contentChildren.Find(item => item.Object == value) is not { } wanted) return;
            (selected, IsSelecting) = (wanted, wanted != closestChild);
        }
    }

    Vector2 Axis => Direction == CircularScrollViewDirection.Horizontal ? Vector2.UnitX : Vector2.UnitY;
    float Place(Rect item) => Vector2.Dot(item.AnchoredPosition, Axis);
    float Length(Rect item) => Vector2.Dot(item.Size, Axis);
    float Apart(Rect one, Rect other) => (Length(one) + Length(other)) / 2 + Spacing;
    bool IsVisible(Rect item) => MathF.Abs(Place(item)) <= (Length(item) + Length(Get<Rect>()!)) / 2;

    protected override void OnStarted() => UpdateCache();

    protected override void OnDisabled() => speed = 0;

    protected override void OnUpdate()
    {
        UpdateCache();
        if (!IsDragging)
        {
            Snap();
            if (Inertia || !SnapAtCenter) Move(speed *= 1 - Math.Clamp(Time.UnscaledDelta * DecelerationRate, 0, 1));
        }
        if (speed != 0) MoveAllInvisibleTo(toStart: speed > 0);
    }

    void UpdateCache()
    {
        if (Object.Children.Count == contentChildren.Count) return;
        contentChildren.Clear();
        foreach (var child in Object.Children) contentChildren.Add(child.Rect);
        closestChild = selected = contentChildren.Find(item => item.Object == FirstSelected) ?? contentChildren.FirstOrDefault();
        Reposition();
    }

    void Reposition()
    {
        if (closestChild is null) return;
        while (contentChildren[0] != closestChild) Rotate(toStart: false);
        for (int i = 0; i < contentChildren.Count; i++)
        {
            var item = contentChildren[i];
            item.Object.Hold(Anchor.Middle);
            if (i > 0) item.AnchoredPosition = Axis * (Place(contentChildren[i - 1]) + Apart(contentChildren[i - 1], item));
        }
        MoveAllInvisibleTo(toStart: true);
        MoveAllInvisibleTo(toStart: false);
    }

    void Rotate(bool toStart)
    {
        var item = contentChildren[toStart ? ^1 : 0];
        contentChildren.Remove(item);
        contentChildren.Insert(toStart ? 0 : contentChildren.Count, item);
    }

    void Snap()
    {
        var target = IsSelecting ? selected : closestChild;
        if (!SnapAtCenter || target is null || !IsSelecting && MathF.Abs(Place(target)) <= SNAP_DISTANCE_THRESHOLD) return;
        speed = Math.Clamp(-Place(target), -SnapSpeed, SnapSpeed) * (1 - Math.Clamp(Time.UnscaledDelta, 0, 1));
        Move(speed);
    }

    void Move(float by)
    {
        if (by == 0 || closestChild is not { } before) return;
        foreach (var item in contentChildren) item.AnchoredPosition += Axis * by;
        // Of two that are as near the earlier choice stays.
        foreach (var item in contentChildren)
            if (MathF.Abs(Place(item)) < MathF.Abs(Place(closestChild))) closestChild = item;
        if (closestChild == selected) IsSelecting = false;
        if (closestChild != before && SnapAtCenter) OnSelectionChange?.Invoke(before.Object, closestChild.Object);
    }

    /// <summary>What has left at one end goes on at the other.</summary>
    void MoveAllInvisibleTo(bool toStart)
    {
        if (!contentChildren.Exists(IsVisible)) return;
        while (contentChildren[toStart ? ^1 : 0] is var item && !IsVisible(item))
        {
            var next = contentChildren[toStart ? 0 : ^1];
            item.AnchoredPosition = Axis * (Place(next) + (toStart ? -1 : 1) * Apart(next, item));
            if (toStart) item.Object.ToBack();
            else item.Object.ToFront();
            Rotate(toStart);
        }
    }

    public void OnBeginDrag(Pointer pointer) => IsDragging = true;

    public void OnDrag(Pointer pointer) => Pull(pointer.Delta / (Get<Rect>()!.Canvas?.Scale ?? 1));

    public void OnEndDrag(Pointer pointer)
    {
        if (!pointer.IsMain) return;
        IsDragging = false;
        if (!Inertia) speed = 0;
    }

    public void OnPointerWheel(Pointer pointer) => Pull(Axis * pointer.Wheel * Spacing);

    void Pull(Vector2 by) => Move(speed = Vector2.Dot(by, Axis) * ScrollDragSensivity);
}
