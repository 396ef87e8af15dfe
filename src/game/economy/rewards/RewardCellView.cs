/*
 * Builds the picture of a reward from what RewardBase tells about itself; RewardScreen lets these
 * cards jump.
 */
namespace Lunvik.Economy;

/// <summary>A reward on a card: blue for what helps in levels, gold for everything else.</summary>
static class RewardCellView
{
    const float Width = 336, Height = 448;

    public static SceneObject Card(RewardBase reward)
    {
        // The class decides, not the credit, so endless lives get the gold card like coins do.
        bool isBooster = reward is Match3BoosterReward;
        return Kit.Picture(isBooster ? "rewards/card-booster" : "rewards/card-credit", Width, Height).With(
            Icon(reward, 220).Hold(Anchor.Middle, 0, 36),
            Kit.Number(reward.GetAmountDescription(), 85, isBooster ? Paint.Navy : Paint.Gold).Fitting(Width - 110).Hold(Anchor.Bottom, 0, 28));
    }

    /// <summary>
    /// The square is a limit: KeepsShape is set for icons that aren't square.
    /// </summary>
    public static SceneObject Icon(RewardBase reward, float size) =>
        new("Icon") { new Rect { Size = new(size) }, new Image { Sprite = reward.GetIcon(), KeepsShape = true, TakesTouches = false } };
}
