using System.Numerics;

namespace Lunvik.HUD;

/// <summary>Lets a copy of the element's icon fly to it from somewhere. The element bounces when it arrives.</summary>
public sealed class HUDElementAnimation : Component
{
    const float PunchSeconds = .15f;

    static readonly Vector3 punch = new(-.2f);

    readonly List<Sequence> flights = [];
    Tween? punching;
    Vector3 initialScale;

    public required Image Icon { get; init; }
    public Vector3 TargetOffset { get; init; }

    protected override void OnCreated() => initialScale = Object.LocalScale;

    public Sequence GetAnimationToHolder(Vector3 start, float duration)
    {
        var copy = Flying.Comet(Icon.Sprite!, Icon.Object.Rect.Width);
        copy.SetParent(ZKMachina.Instance.GetCurrentCanvas()!.Object);
        // The icon passes behind the number, unless the whole display lies behind the screen.
        if (Object.Parent!.Place == copy.Place - 1) copy.Place = Object.Parent.Place;
        copy.Position = start;
        var flight = copy.FlyTo(Icon.Object.Position + TargetOffset, duration).OnComplete(() => Arrive(copy));
        flights.Add(flight);
        return flight.Play();
    }

    void Arrive(SceneObject copy)
    {
        ZKApp.InstanceManager.Destroy(copy);
        flights.RemoveAll(static f => f.IsOver);
        // A bump that began in the middle of another would end at another size.
        punching?.Kill(complete: true);
        punching = Object.PunchScale(punch, PunchSeconds).Unscaled().Play();
    }

    /// <summary>Lets every icon that still flies arrive at once.</summary>
    public void KillTweens()
    {
        foreach (var flight in flights.ToArray()) flight.Kill(complete: true);
        flights.Clear();
        punching?.Kill(complete: true);
    }

    public void ResetScale() => Object.LocalScale = initialScale;
}
