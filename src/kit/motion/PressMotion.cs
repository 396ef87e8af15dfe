using System.Numerics;

namespace Engine;

/// <summary>A button grows a little under the mouse. Under the finger it gives way, and its face goes down onto its lip.</summary>
/// <remarks>Only its picture does: whoever moves or sizes the button itself, or aims at it, isn't disturbed.</remarks>
public sealed class PressMotion : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IGraphicGroup, IGraphic
{
    const float DownSeconds = .06f, UpSeconds = .14f;

    // How large it is, and how far its face is down.
    static readonly Vector2 rest = new(1, 0), over = new(1.03f, 0), down = new(.97f, 1);

    Vector2 pose = rest;
    Tween? moving;
    Matrix4x4 outer;

    /// <summary>How high the face stands over the lip.</summary>
    public float Lip { get; init; }

    public void OnPointerDown(Pointer pointer) => Follow();
    public void OnPointerUp(Pointer pointer) => Follow();
    public void OnPointerEnter(Pointer pointer) => Follow();
    public void OnPointerExit(Pointer pointer) => Follow();

    void Follow()
    {
        var control = Get<Control>()!;
        moving?.Kill();
        moving = control.IsPressed ? MoveTo(down, DownSeconds, Ease.OutQuad) : MoveTo(control.IsOver && control.IsUsable ? over : rest, UpSeconds, Ease.OutBack);
    }

    Tween MoveTo(Vector2 to, float seconds, Ease ease) => Tween.Value(pose, to, seconds, v => pose = v).Ease(ease).For(this).Unscaled().Play();

    protected override void OnDisabled()
    {
        moving?.Kill();
        pose = rest;
    }

    void IGraphicGroup.Begin(Brush brush)
    {
        outer = brush.View;
        brush.View = Matrix4x4.CreateScale(pose.X, Object.ToWorld(new(Object.Rect.Area.Centre, 0))) * outer;
    }

    // Its own image, the lip, is drawn by now. The face and what is on it follow.
    void IGraphic.Draw(Brush brush) =>
        brush.View = Matrix4x4.CreateTranslation(Vector3.TransformNormal(new(0, -pose.Y * Lip, 0), Object.Matrix)) * brush.View;

    void IGraphicGroup.End(Brush brush) => brush.View = outer;
}
