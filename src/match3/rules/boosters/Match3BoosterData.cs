using Match3Base;

namespace ZKMatch3Base;

/// <summary>All boosters there are, by what they do and by the credit that counts them.</summary>
public static class Match3BoosterData
{
    public const string MATCH3_BOOSTER_BUNDLE_NAME = "boosters";
    public const string INVALID_BOOSTER_ERROR_MSG = "Booster {0} is neither a destroy booster or a stage booster.";
    public const string DUPLICATED_BOOSTER_CREDIT_TYPE_ERROR_MSG = "Two different booster share the same credit type {0}!";

    static readonly PerWorld<Registry> registry = new(() => new(BundleResources.LoadAllAssets<Match3BoosterBase>(MATCH3_BOOSTER_BUNDLE_NAME)));

    public static Match3DestroyTileBooster GetBooster(DestructionBoosterType kind) => registry.Value.InGame[kind];
    public static Match3StageBoosters GetBooster(StageBoosterType kind) => registry.Value.PreGame[kind];
    public static Match3BoosterBase GetBooster(ZKCreditType credit) => registry.Value.ByCredit[credit];

    /// <summary>How many the player owns.</summary>
    public static int GetBoosterAmount(DestructionBoosterType kind) => Owned(GetBooster(kind));
    public static int GetBoosterAmount(StageBoosterType kind) => Owned(GetBooster(kind));

    public static Dictionary<DestructionBoosterType, Match3DestroyTileBooster> GetInGameBoosters() => registry.Value.InGame;
    public static Dictionary<StageBoosterType, Match3StageBoosters> GetPreGameBoosters() => registry.Value.PreGame;

    static int Owned(Match3BoosterBase booster) =>
        (int)(GameServices.GetService<ICredits>()?.GetCreditValue(booster.Credit.ToString()) ?? 0);

    sealed class Registry
    {
        public readonly Dictionary<DestructionBoosterType, Match3DestroyTileBooster> InGame = [];
        public readonly Dictionary<StageBoosterType, Match3StageBoosters> PreGame = [];
        public readonly Dictionary<ZKCreditType, Match3BoosterBase> ByCredit = [];

        public Registry(Match3BoosterBase[] boosters)
        {
            foreach (var booster in boosters)
            {
                if (!ByCredit.TryAdd(booster.Credit, booster)) Log.Warning(string.Format(DUPLICATED_BOOSTER_CREDIT_TYPE_ERROR_MSG, booster.Credit));
                if (booster is Match3DestroyTileBooster tile) InGame.Add(tile.BoosterDestructionBoosterType, tile);
                else if (booster is Match3StageBoosters stage) PreGame.Add(stage.StageBooster, stage);
                else Log.Error(string.Format(INVALID_BOOSTER_ERROR_MSG, booster.Name));
            }
        }
    }
}
