using System.Numerics;

namespace Engine;

/// <summary>A button gives way under the finger and springs back.</summary>
public sealed class PressMotion : Component, IPointerDown, IPointerUp
{
    const float Down = .06f, Up = .14f, Pressed = .95f;

    Vector3 rest = Vector3.One;
    Tween? moving;

    public void OnPointerDown(Pointer pointer)
    {
        if (!pointer.IsMain || Get<Control>() is { IsUsable: false }) return;
        if (moving is not { IsPlaying: true }) rest = Object.LocalScale;
        Play(rest * Pressed, Down, Ease.OutQuad);
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (moving is not null) Play(rest, Up, Ease.OutBack);
    }

    void Play(Vector3 to, float seconds, Ease ease)
    {
        moving?.Kill();
        moving = Object.ScaleTo(to, seconds).Ease(ease).Unscaled().Play();
    }

    protected override void OnDisabled()
    {
        if (moving is not { IsOver: false }) return;
        moving.Kill();
        Object.LocalScale = rest;
    }
}
