namespace Engine;

/// <summary>Models that somebody has, and those that were shown last: the same house is often shown again, and then all of it is there.</summary>
sealed class Models
{
    readonly Dictionary<object, WeakReference<Model>> all = [];
    readonly List<Model> left = [], unseen = [];

    /// <summary>So many are being built: what they belong to is still to come.</summary>
    public int Building { get; set; }

    public Model Of(object key, Action<Solid> build, float texel, float fine)
    {
        if (all.TryGetValue(key, out var reference) && reference.TryGetTarget(out var model)) return model;
        all[key] = new(model = new(build, texel, fine));
        return model;
    }

    /// <summary>A thing that had it is gone.</summary>
    public void Leave(Model model, bool wasShown) => (wasShown ? left : unseen).Add(model);

    /// <summary>Lets them go: other things stand in the light now.</summary>
    public void Forget()
    {
        if (left.Count == 0) return;
        foreach (var model in left) model.Leave();
        left.Clear();
        unseen.Clear();
        foreach (var (key, model) in all)
            if (!model.TryGetTarget(out _)) all.Remove(key);
    }
}
