using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a camera sees, from back to front.</summary>
sealed class Sorted
{
    readonly record struct Entry(Renderer Renderer, int Layer, int Order, float Depth, int Index);

    static readonly Comparison<Entry> backToFront = static (a, b) =>
        a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer)
        : a.Order != b.Order ? a.Order.CompareTo(b.Order)
        : a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth)
        : a.Index.CompareTo(b.Index);

    readonly List<Entry> entries = [];
    readonly List<SpriteMask> masks = [], present = [], wanted = [];
    Masking masking;

    public List<MeshRenderer> Meshes { get; } = [];
    public List<LampGlow> Lamps { get; } = [];

    public bool IsEmpty => entries.Count == 0;

    public void Clear()
    {
        entries.Clear();
        masks.Clear();
        Meshes.Clear();
        Lamps.Clear();
    }

    /// <summary>Takes in all that is active below an object, but nothing on canvases: those draw it themselves.</summary>
    public void Gather(SceneObject o, Vector3 eye, Vector3 forward, List<SceneObject> ignored)
    {
        if (!o.ActiveInTree || ignored.Contains(o)) return;
        foreach (var component in o.OwnComponents)
        {
            if (component.IsRunning && component is not Canvas { InWorld: false }) Add(component, eye, forward);
            if (component is Canvas) return;
        }
        for (int i = 0; i < o.Children.Count; i++) Gather(o.Children[i], eye, forward, ignored);
    }

    public void Add(Component component, Vector3 eye, Vector3 forward)
    {
        if (component is MeshRenderer mesh) Meshes.Add(mesh);
        else if (component is LampGlow lamp) Lamps.Add(lamp);
        else if (component is Renderer r) entries.Add(new(r, r.Layer, r.Order, Vector3.Dot(r.Object.Position - eye, forward), entries.Count));
        else if (component is SpriteMask mask) masks.Add(mask);
    }

    public void Draw(Brush brush)
    {
        var sorted = CollectionsMarshal.AsSpan(entries);
        sorted.Sort(backToFront);
        foreach (ref readonly var entry in sorted)
        {
            Mask(entry.Renderer, brush);
            if (entry.Renderer.Masking == Masking.Inside && present.Count == 0) continue;
            try { entry.Renderer.Draw(brush); }
            catch (Exception e) { Log.Error("It can't be drawn", entry.Renderer, e); }
        }
        Change(brush, Masking.None);
    }

    /// <summary>Neighbours in the order that follow the same masks share them.</summary>
    void Mask(Renderer renderer, Brush brush)
    {
        wanted.Clear();
        if (renderer.Masking != Masking.None)
            foreach (var mask in masks)
                if (mask.Covers(renderer)) wanted.Add(mask);
        if (wanted.Count == 0 ? present.Count == 0 : masking == renderer.Masking && Same(wanted, present)) return;
        Change(brush, renderer.Masking);
    }

    static bool Same(List<SpriteMask> a, List<SpriteMask> b) =>
        CollectionsMarshal.AsSpan(a).SequenceEqual(CollectionsMarshal.AsSpan(b));

    void Change(Brush brush, Masking to)
    {
        if (present.Count > 0) brush.Unmask();
        present.Clear();
        masking = to;
        if (to == Masking.None || wanted.Count == 0) return;
        present.AddRange(wanted);
        brush.BeginMask();
        foreach (var mask in present) mask.Draw(brush);
        brush.Mask(outside: to == Masking.Outside);
    }
}
