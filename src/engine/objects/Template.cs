using System.Numerics;

namespace Engine;

/// <summary>Marks a function that builds a scene object, to be asked for by this path.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Marks a function that gives the templates of a whole family, each with its own path.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplatesAttribute : Attribute;

/// <summary>Something to make copies of. The same path gives the same template.</summary>
public sealed class Template(string path, Func<SceneObject> build)
{
    (World Home, SceneObject Thing)? sample;

    public string Path { get; } = path;
    public string Name { get; } = path[(path.LastIndexOf('/') + 1)..];

    /// <summary>A specimen that never comes alive, for code that reads the template's own pose, drawing or clip length.</summary>
    /// <remarks>Another world has another one: what its models waited for ended with the first.</remarks>
    public SceneObject Sample
    {
        get
        {
            if (sample?.Home != World.Current) sample = (World.Current, Build(Name));
            return sample.Value.Thing;
        }
    }

    public static Template? At(string path) => Marks.Templates.GetValueOrDefault(path);

    /// <summary>All whose paths begin like this.</summary>
    public static IEnumerable<Template> Below(string folder) => Marks.Templates.Values.Where(t => t.Path.StartsWith(folder, StringComparison.Ordinal));

    public SceneObject Copy(SceneObject? parent = null, bool keepWorldPose = false)
    {
        var copy = Build(Name + "(Clone)");
        if (!parent.Exists()) return Finish(copy);
        copy.SetParent(parent, keepWorldPose);
        return copy;
    }

    /// <summary>The place is the world's.</summary>
    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var copy = Build(Name + "(Clone)");
        (copy.LocalPosition, copy.LocalRotation) = (position, rotation);
        if (!parent.Exists()) return Finish(copy);
        copy.SetParent(parent, keepWorldPose: true);
        return copy;
    }

    // A copy made while another template or a scene is being built is a part of it and comes alive with it.
    static SceneObject Finish(SceneObject copy) => World.Current.Building ? copy : copy.Live();

    SceneObject Build(string name) => World.Current.Build(build).Named(name);

    public override string ToString() => Path;
}
