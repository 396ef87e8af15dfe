namespace Lunvik.Levels;

/// <summary>What has come to its end for now: the levels, or what there is to decorate.</summary>
public sealed class ContentOverParams : Asset
{
    public bool isMatch3 { get; init; }
}
