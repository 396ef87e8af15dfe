using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>Solid things away from all rooms, lit as if there was nothing else.</summary>
sealed class Exhibit(List<MeshRenderer> things) : IDisposable
{
    readonly List<ShownMesh> shown = [];

    /// <summary>Those that could be built, once the rest is ready.</summary>
    public List<MeshRenderer> Things => things;

    /// <param name="place">Where a thing stands while the light is worked out.</param>
    public IEnumerator Prepare(Func<MeshRenderer, Matrix4x4> place)
    {
        yield return Model.Built(things.ConvertAll(static t => t.Model));
        things.RemoveAll(t => t.Model is not { IsReady: true });
        foreach (var thing in things) shown.Add(new(thing.Model!));
        if (things.Count == 0) yield break;

        var all = things.ConvertAll(t => new Standing(t.Model!.Mesh!, place(t), t.IsSetting));
        yield return Background.Run(() => Daylight.On(all, all)).Then(light =>
        {
            for (int i = 0; i < shown.Count; i++) shown[i].Show(light[i], 1);
        });
        // Patterns may still be on their way.
        yield return Wait.Until(() => things.TrueForAll(t => t.Model!.Mesh!.Fine.All(run => run.Pattern is null || t.PatternOn(run) is not null)));
    }

    /// <summary>Adds them to what will be drawn.</summary>
    public void AddTo(List<StagePart> parts, Func<MeshRenderer, Matrix4x4> place)
    {
        for (int i = 0; i < shown.Count; i++) shown[i].AddTo(parts, things[i], place(things[i]), coarse: false);
    }

    public void Dispose()
    {
        for (int i = 0; i < shown.Count; i++)
        {
            shown[i].Dispose();
            things[i].Model!.Leave();
        }
        shown.Clear();
    }
}
