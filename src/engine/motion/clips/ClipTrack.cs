/*
 * Finds the keys on either side of a time, mixes their values by the eased share between them and
 * hands the result to a setter.
 */
namespace Engine;

abstract class ClipTrack(string part)
{
    public string Part { get; } = part;

    public abstract void Show(SceneObject o, float time);
}

sealed class ClipTrack<T>(string part, Action<SceneObject, T> set, (float Time, T To)[] keys, Func<float, float> ease) : ClipTrack(part)
{
    static readonly Blend<T>? blend = Blend<T>.Known;

    public override void Show(SceneObject o, float time) => set(o, At(time));

    T At(float time)
    {
        int after = 0;
        while (after < keys.Length && keys[after].Time <= time) after++;
        if (after == 0) return keys[0].To;
        // The last value stays after the last key; without a blend, values jump at each key.
        if (after == keys.Length || blend is null) return keys[after - 1].To;
        var (from, to) = (keys[after - 1], keys[after]);
        return blend.Mix(from.To, to.To, ease((time - from.Time) / (to.Time - from.Time)));
    }
}
