using Match3Base;

namespace Lunvik.Home;

/// <summary>How far the player has come through the levels, counted from 1.</summary>
public interface ILevelProgress
{
    int Level { get; }

    /// <summary>The one to be played next.</summary>
    StageConfig? Stage { get; }

    /// <summary>Winning an old level again changes nothing.</summary>
    void Win(int level);
}

/// <summary>Keeps the level on this machine. After the last stage it stays there.</summary>
sealed class RememberedProgress : ILevelProgress
{
    const string Key = "HomeLevel", Stages = "Match3/Configs/Stages/Stage";

    public int Level => Math.Max(1, Preferences.Get(Key, 1));
    public StageConfig? Stage => Resources.Load<StageConfig>(Stages + Level);

    public void Win(int level)
    {
        if (level == Level && Resources.Load<StageConfig>(Stages + (level + 1)) is not null) Preferences.Set(Key, level + 1);
    }
}
