namespace Engine;

/// <summary>What all solid things of a world share.</summary>
sealed class Rooms(World world)
{
    public Models Models { get; } = new();
    public RoomLight Light => field ??= new(world, Models);
    public Patterns Patterns { get; } = new(world);
    public Portraits Portraits { get; } = new(world);

    /// <summary>Those that are active.</summary>
    public List<Showcase> Showcases { get; } = [];

    public StagePace Pace => field ??= new(world.Graphics.HasCard);

    /// <summary>For things that haven't been lit yet: a bright day without shadows.</summary>
    public Texture PlainLight => field ??= Plain();

    Texture Plain()
    {
        var texture = world.Graphics.Texture(1, 1);
        texture.Write(0, 0, new([185, 175, 0, 255], 1, 1));
        return texture;
    }

    /// <summary>Building a house leaves much behind that would otherwise be kept for long.</summary>
    public static void Tidy() => GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
}
