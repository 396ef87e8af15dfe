using Match3Base;

namespace ZKMatch3Base;

/// <summary>Something the player owns, or buys, that helps in a level.</summary>
public abstract class Match3BoosterBase : Asset
{
    /// <summary>The level, as shown to the player, from which it can be had.</summary>
    public int UnlockLevel;

    public Sprite? Icon;

    /// <summary>What is seen where it strikes.</summary>
    public Template? FX;

    /// <summary>The credit that counts how many the player owns.</summary>
    public ZKCreditType Credit;

    public int PackPrice;
    public int PackAmount;
    public string DescriptionLocaleKey = "";
    public string TutorialDescriptionLocaleKey = "";
}

/// <summary>Used in a level on one cell.</summary>
public sealed class Match3DestroyTileBooster : Match3BoosterBase
{
    public DestructionBoosterType BoosterDestructionBoosterType;
    public MatchDestroy? boosterDestroy;
    public int DelayInTicks;
}

/// <summary>Chosen before a level, and on the board from the first move.</summary>
public sealed class Match3StageBoosters : Match3BoosterBase
{
    public StageBoosterType StageBooster;
}
