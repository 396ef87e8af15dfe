namespace Engine;

public sealed partial class World
{
    internal Layouts Layouts { get; } = new();
}
