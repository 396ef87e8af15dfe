namespace Engine;

/// <summary>A number that is another one when any of its parts is.</summary>
public static class Fingerprint
{
    public static void Add(ref this ulong print, ulong part) => print = (print ^ part) * 0x9E3779B97F4A7C15 + (print >> 29);
}
