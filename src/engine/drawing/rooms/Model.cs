using System.Collections;

namespace Engine;

/// <summary>A solid by the way it is built: made once, on another thread, when it's first wanted, and shared by all that show it.</summary>
public sealed class Model
{
    readonly Action<Solid> build;
    readonly float texel, fine;
    Promise<Mesh>? making;
    Shape? shape;
    int users;

    internal Model(Action<Solid> build, float texel, float fine) => (this.build, this.texel, this.fine) = (build, texel, fine);

    /// <summary>The same function gives the same model for as long as anybody has it.</summary>
    /// <param name="key">Stands for a function that is made anew each time, as those are which use what lies round them.</param>
    /// <param name="texel">Metres of surface for each texel of light on it: less gives sharper shadows.</param>
    /// <param name="fine">How many metres its form may differ from what was built.</param>
    public static Model Of(Action<Solid> build, float texel = .04f, float fine = .002f, object? key = null) =>
        World.Current.Picture.Rooms.Models.Of(key ?? build, build, texel, fine);

    internal Mesh? Mesh { get; private set; }

    public bool IsReady => Mesh is not null;

    /// <summary>It can't be built; that has been reported.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Has it built soon.</summary>
    public void Prepare()
    {
        if (making is not null) return;
        var models = World.Current.Picture.Rooms.Models;
        models.Building++;
        making = Background.Run(Build).Finally(() => models.Building--).Then(mesh => { Mesh = mesh; }, e =>
        {
            HasFailed = true;
            Log.Error("A solid can't be built", build.Method.Name, e);
        });
    }

    /// <summary>Has all of them built, and waits. Whoever shared one may clear it away meanwhile: then it's built once more.</summary>
    public static IEnumerator Built(List<Model?> models) => Wait.Until(() =>
    {
        foreach (var model in models) model?.Prepare();
        return models.TrueForAll(static m => m is null or { IsReady: true } or { HasFailed: true });
    });

    Mesh Build()
    {
        var solid = new Solid();
        build(solid);
        return MeshBuilder.Build(solid, texel, fine);
    }

    internal Shape Use()
    {
        users++;
        if (shape is not null) return shape;
        shape = World.Current.Graphics.Shape(Mesh!.Points, Mesh.Triangles);
        (Mesh.Points, Mesh.Triangles) = ([], []);
        return shape;
    }

    /// <summary>The last one who showed it clears it away. It's built anew when somebody wants it again.</summary>
    internal void Leave()
    {
        if (--users > 0) return;
        shape!.Dispose();
        (shape, Mesh, making) = (null, null, null);
    }
}
