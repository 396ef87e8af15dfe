namespace Lunvik.House;

/// <summary>Lets the player tap the furniture itself.</summary>
public sealed class SlotLongPress : Component
{
    readonly List<BoxCollider> touchColliders = [];
    bool takesTouches;

    public required TapGesture tapGesture { get; init; }

    public event Action? OnTapDecoration;

    protected override void OnEnabled()
    {
        tapGesture.Tapped += Tap;
        Update();
    }

    protected override void OnDisabled()
    {
        tapGesture.Tapped -= Tap;
        Update();
    }

    void Tap(Touch touch) => OnTapDecoration?.Invoke();

    /// <summary>The furniture keeps touches from what lies behind it.</summary>
    public void SetColliderState(bool enabled)
    {
        takesTouches = enabled;
        Update();
    }

    void Update() => touchColliders.ForEach(box => box.Enabled = takesTouches && IsRunning);

    public void EnableTap() => Enable(isTapped: true);

    /// <summary>It can't be chosen, but still keeps touches from what lies behind it.</summary>
    public void Enable() => Enable(isTapped: false);

    void Enable(bool isTapped)
    {
        tapGesture.Enabled = isTapped;
        SetColliderState(true);
    }

    public void Disable() => SetColliderState(false);

    public void DestroyAllColliders()
    {
        touchColliders.ForEach(static box => box.Destroy());
        touchColliders.Clear();
    }

    /// <summary>The boxes are the world's: it must not be turned with its place.</summary>
    public void SetColliderBounds(List<Bounds> bounds)
    {
        DestroyAllColliders();
        Object.Rotation = System.Numerics.Quaternion.Identity;
        foreach (var box in bounds) touchColliders.Add(Object.Add(new BoxCollider { Centre = box.Centre - Object.Position, Size = box.Size }));
        Update();
    }

    [Template("Slots/SlotLongPressPrefab")]
    static SceneObject Build()
    {
        var tap = new TapGesture();
        return new("Touch") { tap, new SlotLongPress { tapGesture = tap } };
    }
}
