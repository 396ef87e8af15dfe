using Lunvik.DailyRewards.Data;
using Lunvik.Economy;

namespace Lunvik.DailyRewards;

/// <summary>One more gift, which opens on the spot.</summary>
public sealed class DailyRewardsOfferItemView : Component
{
    public const float Height = 496;
    const float Width = 360, WindowWidth = 324, WindowHeight = 330, JumpSeconds = .35f;

    public required SceneObject Box { get; init; }
    public required Button ClaimButton { get; init; }
    public Text? PriceText { get; init; }

    public bool IsOpen => !ClaimButton.Object.Active;

    public void SetupView(IDailyRewardsRemoteConfig config) => PriceText!.Value = config.GetHCPrice().ToString(Localisation.Culture);

    public void OpenOffer(List<RewardBase> rewards)
    {
        ClaimButton.Object.Active = Box.Active = false;
        if (rewards is not [var reward, ..]) return;
        var icon = RewardCellView.Icon(reward, 170).Round(Width / 2, 183);
        var amount = Kit.Number(AmountOf(reward), 84).Fitting(WindowWidth).Named("Amount").Round(Width / 2, 414);
        SceneObject[] prize = [icon, amount, Kit.Picture("icons/check", 96).Round(Width - 74, 296)];
        Object.With(prize);
        foreach (var thing in prize) thing.ScaleTo(1, JumpSeconds).From(0).Ease(Ease.OutBack).Unscaled().Play();
        ZKApp.Audio.PlaySound("sfx_interface_levelup_cards");
    }

    static string AmountOf(RewardBase reward) =>
        reward is CreditReward { Credit: ZKCreditType.infinity_lives } ? $"{reward.Amount / 60}h{reward.Amount % 60}m" : reward.GetRawAmountDescription();

    public static SceneObject ForAd() => Build("AdOffer", Backdrop.Mint, Kit.Button("shop_watch", Look.Blue, 280, 110, "icons/film", 44).Named("Watch"), null);

    public static SceneObject ForGems()
    {
        var buy = Kit.Price("", "", Look.Blue, 280, 110).Named("BuyGift");
        return Build("GemOffer", Backdrop.Rose, buy, buy.Text("Price"));
    }

    static SceneObject Build(string name, Backdrop backdrop, SceneObject claim, Text? price)
    {
        var stage = Kit.Window(backdrop, WindowWidth, WindowHeight).At(18, 18);
        var box = GiftBox.Surprise().Round(Width / 2, 183);
        return Kit.Card(CardLook.Plain, Width, Height, stage, box, claim.Round(Width / 2, 418)).Named(name)
            .With(_ => new DailyRewardsOfferItemView { Box = box, ClaimButton = claim.Get<Button>()!, PriceText = price });
    }
}
