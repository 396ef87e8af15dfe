namespace Engine;

public sealed partial class World
{
    internal Layouts Layouts { get; } = new();
    internal LetterStock Letters { get; } = new();
    internal Hands Hands => hands ??= new(this);
    Hands? hands;
}
