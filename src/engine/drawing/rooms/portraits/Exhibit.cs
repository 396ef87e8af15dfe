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
        foreach (var thing in things) thing.Model?.Prepare();
        yield return Wait.Until(() => things.TrueForAll(t => t.Model is null or { IsReady: true } or { HasFailed: true }));
        things.RemoveAll(t => t.Model is not { IsReady: true });
        foreach (var thing in things) shown.Add(new(thing.Model!.Mesh!, thing.Model.Use(thing.Model.Mesh!)));
        if (things.Count == 0) yield break;

        var lit = things.ConvertAll(t => new Lit(t.Model!.Mesh!, place(t)));
        var shades = lit.ConvertAll(l => (l.Mesh, l.Place));
        List<MeshRenderer> inside = things.FindAll(t => !t.IsSetting), setting = things.FindAll(t => t.IsSetting);
        var (rooms, outside) = (Around(inside, lit), Rooms.Outside(inside, setting));
        yield return Background.Run(() =>
        {
            Daylight.Shine(Of(inside, lit), Of(inside, shades), rooms);
            Daylight.Shine(Of(setting, lit), shades, outside);
            return lit.ConvertAll(l => l.ToBytes());
        }).Then(light =>
        {
            for (int i = 0; i < shown.Count; i++) shown[i].Show(light[i], 1);
        });
        // Patterns may still be on their way.
        yield return Wait.Until(() => things.TrueForAll(t => t.Model!.Mesh!.Fine.All(run => run.Pattern is null || t.PatternOn(run) is not null)));
    }

    List<T> Of<T>(List<MeshRenderer> some, List<T> all) => some.ConvertAll(t => all[things.IndexOf(t)]);

    Bounds Around(List<MeshRenderer> some, List<Lit> lit)
    {
        if (some.Count == 0) return default;
        var all = Of(some, lit).ConvertAll(l => l.Mesh.Bounds.Placed(l.Place));
        return all.Aggregate((a, b) => a.With(b));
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
