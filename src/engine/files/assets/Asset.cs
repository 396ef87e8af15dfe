namespace Engine;

/// <summary>Something configured: one JSON file, shared by all who load it. Its file fills the public fields and plain properties.</summary>
public abstract class Asset
{
    /// <summary>Its file's name, unless the file gives another.</summary>
    public string Name { get; set; } = "";

    /// <summary>What it is loaded by; empty for one that was written in place inside another, and for a copy.</summary>
    public string Path { get; internal set; } = "";

    /// <summary>Its file has been read: whatever follows from that can be worked out.</summary>
    protected internal virtual void OnRead() { }

    public override string ToString() => Path != "" ? Path : Name != "" ? Name : GetType().Name;
}

public static class AssetCopies
{
    /// <summary>A private one to change at will. What it points to by path stays shared.</summary>
    public static T Copy<T>(this T asset) where T : Asset
    {
        var copy = (T)new DeepCopy(asset).Of(asset)!;
        copy.Path = "";
        return copy;
    }
}
