namespace Match3Base;

/// <summary>A ring of light that goes out from a counter on which something has landed.</summary>
sealed class CounterRing : Component
{
    const float Seconds = .45f, From = .4f, To = 1.2f;

    // Whatever lands does so after things have started: it would be seen whole for a frame.
    protected override void OnCreated()
    {
        // The number stays to be read.
        Object.ToBack();
        var ring = Get<Image>()!;
        Sequence.Together(Object.ScaleTo(To, Seconds).From(new(From)).Ease(Ease.OutQuad), ring.FadeTo(0, Seconds).Ease(Ease.InQuad))
            .For(Object).Unscaled().OnComplete(() => ZKApp.InstanceManager.Destroy(Object)).Play();
    }

    [Template("Match3/CounterRing")]
    static SceneObject Build() => Kit.Picture("effects/ripple", 190).With(_ => new CounterRing());
}
