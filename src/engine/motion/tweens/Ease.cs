namespace Engine;

/// <summary>How a motion gathers and loses speed. Unset means the usual one, which slows down towards the end.</summary>
public enum Ease
{
    Unset, Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    const float Overshoot = 1.70158f, Swing = .3f;

    // Each family is given by its way in; the way out is the same one turned round.
    static readonly Func<float, float>[] families =
    [
        t => 1 - MathF.Cos(t * MathF.PI / 2),
        t => t * t,
        t => t * t * t,
        t => t * t * t * t,
        t => t * t * t * t * t,
        t => (MathF.Pow(2, 10 * t) - 1) / 1023,
        t => 1 - MathF.Sqrt(1 - t * t),
        t => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - Swing / 4) * MathF.Tau / Swing),
        t => t * t * ((Overshoot + 1) * t - Overshoot),
        t => 1 - Fall(1 - t),
    ];

    static readonly Func<float, float>[] all = [.. Enum.GetValues<Ease>().Select(Make)];

    /// <summary>How far the motion has come at a part of its time, both from 0 to 1 (some eases swing beyond).</summary>
    public static float At(this Ease ease, float part) => all[(int)ease](part);

    internal static Func<float, float> Shape(this Ease ease) => all[(int)ease];

    static Func<float, float> Make(Ease ease)
    {
        if (ease == Ease.Unset) ease = Ease.OutQuad;
        if (ease == Ease.Linear) return static t => t;
        var (family, way) = Math.DivRem(ease - Ease.InSine, 3);
        var enter = families[family];
        Func<float, float> shape = way switch
        {
            0 => enter,
            1 => t => 1 - enter(1 - t),
            _ => t => t < .5f ? enter(2 * t) / 2 : 1 - enter(2 - 2 * t) / 2,
        };
        return t => t <= 0 ? 0 : t >= 1 ? 1 : shape(t);
    }

    /// <summary>A ball that is dropped and comes to rest.</summary>
    static float Fall(float t)
    {
        const float Speed = 7.5625f, Step = 2.75f;
        var (middle, height) = t switch
        {
            < 1 / Step => (0f, 0f),
            < 2 / Step => (1.5f, .75f),
            < 2.5f / Step => (2.25f, .9375f),
            _ => (2.625f, .984375f),
        };
        t -= middle / Step;
        return Speed * t * t + height;
    }
}
