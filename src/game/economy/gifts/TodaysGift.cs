using System.Numerics;
using Lunvik.Economy;

namespace Lunvik.DailyRewards;

/// <summary>A box drops in and opens, and the gift of the day jumps out of it.</summary>
public sealed class TodaysGift : Component
{
    public const float Width = 700, Height = 342;
    const float Box = 268, Thing = 156, Letters = 98, DigitWidth = 64;
    const float Wait = .35f, DropSeconds = .3f, OpenSeconds = .3f, JumpSeconds = .4f, CountSeconds = .5f;

    public required int Amount { get; init; }
    public required SceneObject Gift { get; init; }
    public required SceneObject Prize { get; init; }
    public required Text Number { get; init; }
    public required Image Icon { get; init; }

    protected override void OnStarted()
    {
        var lid = Gift.Image("Lid");
        float rest = Gift.Rect.AnchoredPosition.Y;
        Prize.LocalScale = default;
        Number.Value = "0";
        Sequence.Of(
                Gift.Rect.SlideYTo(rest, DropSeconds).From(rest + Height + Box).Ease(Ease.InQuad),
                Gift.ScaleTo(new Vector3(1.1f, .9f, 1), .07f), Gift.ScaleTo(1, .2f).Ease(Ease.OutBack))
            .Insert(0, Gift.ScaleTo(1, DropSeconds / 2).From(0))
            .Append(static () => ZKApp.Audio.PlaySound("sfx_interface_levelup_cards"))
            .Append(lid.Object.Rect.SlideTo(new(-230, 90), OpenSeconds).Ease(Ease.OutQuad))
            .Join(lid.Object.TurnTo(new(0, 0, 50), OpenSeconds))
            .Join(lid.FadeTo(0, OpenSeconds).Ease(Ease.InQuad))
            .Join(Prize.ScaleTo(1, JumpSeconds).Ease(Ease.OutBack))
            .Join(Prize.Rect.SlideYTo(Prize.Rect.AnchoredPosition.Y, JumpSeconds).From(-Height * .7f).Ease(Ease.OutQuad))
            .Append(Tween.Value(0, Amount, CountSeconds, count => Number.Value = ((int)count).ToString(Localisation.Culture)))
            .Prepend(Wait).For(Object).Unscaled().Play();
    }

    public static SceneObject Of(RewardBase reward, bool isBest)
    {
        var gift = Kit.Gift(isBest ? "gold" : "blue", Box).Hold(Anchor.Bottom, 0, -2);
        var icon = RewardCellView.Icon(reward, Thing);
        string amount = reward.Amount.ToString(Localisation.Culture);
        var number = Kit.Number(amount, Letters, Paint.Gold).Aligned(Anchor.Left).Fitting(amount.Length * DigitWidth + 20).Named("Amount");
        var prize = Kit.Row(14, icon, number).Round(Width / 2, 88);
        return Kit.Box("Today", Width, Height, gift, prize).Hold(Anchor.Middle)
            .With(_ => new TodaysGift { Amount = reward.Amount, Gift = gift, Prize = prize, Number = number.Get<Text>()!, Icon = icon.Get<Image>()! });
    }
}
