using System.Numerics;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.HUD;

/// <summary>Lets a copy of the element's icon fly to it from somewhere. The element gives way when it arrives.</summary>
public sealed class HUDElementAnimation : Component
{
    const float Sideways = .2f, PunchSeconds = .15f;

    static readonly Vector3 punch = new(-.2f);

    readonly List<Tween> punches = [];
    Vector3 initialScale;

    public required Image Icon { get; init; }
    public Vector3 TargetOffset { get; init; }

    protected override void OnCreated() => initialScale = Object.LocalScale;

    public Sequence GetAnimationToHolder(Vector3 start, float duration)
    {
        var icon = Icon.Object;
        var copy = new SceneObject(icon.Name) { new Rect { Size = icon.Rect.Size }, new Image { Sprite = Icon.Sprite, KeepsShape = true, TakesTouches = false } };
        copy.SetParent(ZKMachina.Instance.GetCurrentCanvas()!.Object);
        copy.Position = start;
        Vector3 target = icon.Position + TargetOffset, middle = (start + target) / 2;
        float aside = Vector3.Distance(start, target) * Sideways;
        middle.X += Random.Looks.Range(-aside, aside);
        return Sequence.Together(
                Sequence.Of(copy.ScaleTo(2, duration / 2), copy.ScaleTo(1, duration / 2)),
                copy.MoveAlong([start, middle, target], duration, curved: false).Ease(Ease.InQuad))
            .OnComplete(() => Arrive(copy)).Play();
    }

    void Arrive(SceneObject copy)
    {
        ZKApp.InstanceManager.Destroy(copy);
        // From the middle of a punch the next one would lead to another size.
        KillTweens();
        punches.Add(Object.PunchScale(punch, PunchSeconds).Play());
    }

    public void KillTweens()
    {
        foreach (var punch in punches) punch.Kill(complete: true);
        punches.Clear();
    }

    public void ResetScale() => Object.LocalScale = initialScale;
}
