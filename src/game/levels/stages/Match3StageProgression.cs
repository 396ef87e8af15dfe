using Match3Base;

namespace Lunvik.Levels;

/// <summary>All stages in the order in which they are played.</summary>
public sealed class Match3StageProgression : Asset
{
    public List<StageConfig> Stages = [];
}
