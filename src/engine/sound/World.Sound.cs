namespace Engine;

public sealed partial class World
{
    internal Speakers Speakers { get; }
}
