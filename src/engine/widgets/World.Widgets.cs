namespace Engine;

public sealed partial class World
{
    internal Layouts Layouts { get; } = new();
    internal LetterStock Letters { get; } = new();
    internal InputDevices Devices => devices ??= new(this);
    InputDevices? devices;
}
