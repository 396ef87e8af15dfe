using System.Numerics;

namespace ZKQuorl;

/// <summary>A sprite that can be touched: its box follows what is seen of it. What a touch does is for others to say.</summary>
public class InteractableSprite : Component
{
    SpriteRenderer? renderer;
    BoxCollider? bCollider;

    public bool drageable { get; set; }

    public virtual void DraggedAction(Interaction interaction, Vector3 clickOffSet) { }
    public virtual void TapAction() { }
    public virtual void TouchEndAction() { }

    protected override void OnStarted()
    {
        drageable = true;
        CorrectColliderBounds();
    }

    public void CorrectColliderBounds()
    {
        renderer ??= Object.Get<SpriteRenderer>();
        bCollider = renderer?.Object.Get<BoxCollider>();
        Fit(1);
    }

    protected override void OnUpdate() => Fit(Object.Scale.X);

    void Fit(float scale)
    {
        if (renderer is null || bCollider is null) return;
        var seen = renderer.Bounds.Size;
        bCollider.Size = new(seen.X / scale, seen.Y / scale, bCollider.Size.Z);
    }
}
