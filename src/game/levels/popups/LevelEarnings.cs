using Lunvik.HUD;
using Match3Base;

namespace Lunvik.Levels;

/// <summary>What a level has paid. It is counted, then coins carry it to the player's others. All of it is owned from the start.</summary>
public sealed class LevelEarnings : Component
{
    const float CountSeconds = .9f, FlySeconds = .5f, Apart = .1f;
    const int MostCoins = 5, WorthOfCoin = 50;

    OneShotSound? counting;
    int earnings;
    float levelReward;

    public required Text Total { get; init; }
    public required Text Stage { get; init; }
    public required Text Bonus { get; init; }
    public required SceneObject Coin { get; init; }

    /// <summary>What came on top because the level was hard. It slips into the level's own while the last coin flies.</summary>
    public required SceneObject HardReward { get; init; }

    static int Balance => GameStatus.Instance.CreditsSystem.GetCreditAmount(ZKCreditType.SC);

    // The counter of the display is found also while it slides away.
    static SceneObject? Purse => HUDController.Instance.GetHUDElementById(HUDConstants.EARNINGS)?.Object;

    public void Show(PostBonusParams won)
    {
        earnings = won.totalEarnings;
        levelReward = won.StageReward + won.HardReward;
        Stage.Value = Numbers(won.StageReward);
        Bonus.Value = Numbers(earnings - won.StageReward - won.HardReward);
        HardReward.Active = won.HardReward > 0;
        HardReward.Text("Amount").Value = "+" + Numbers(won.HardReward);
        ShowBalance(Balance - earnings);
    }

    /// <summary>The caller plays it.</summary>
    public Sequence Count() => Sequence.Of(Tween.Value(0f, earnings, CountSeconds, v => Total.Value = Numbers(v)).OnStart(BeginSound)).Append(EndSound);

    /// <summary>The caller plays it.</summary>
    public Sequence Carry()
    {
        int coins = Math.Min(MostCoins, (earnings + WorthOfCoin - 1) / WorthOfCoin), before = Balance - earnings;
        var shower = Sequence.Of();
        for (int i = 1; i <= coins; i++)
        {
            int after = before + earnings * i / coins;
            shower.Insert((i - 1) * Apart, () => Fly(after));
        }
        return shower.Insert((coins - 1) * Apart, SlipIn).Append(FlySeconds + Apart).Append(Settle);
    }

    void Fly(int after)
    {
        ZKApp.Audio.PlaySound("sfx_results_get_sc");
        if (Purse?.Get<HUDElementAnimation>() is { } purse) purse.GetAnimationToHolder(Coin.Position, FlySeconds).Completed += () =>
        {
            ZKApp.Audio.PlaySound("sfx_results_get_sc_hud");
            ShowBalance(after);
        };
    }

    void SlipIn() => Sequence.Together(HardReward.MoveTo(Stage.Object.Position, FlySeconds + Apart).Ease(Ease.InQuad), HardReward.ScaleTo(.4f, FlySeconds + Apart).Ease(Ease.InQuad))
        .For(HardReward).Unscaled().Play();

    /// <summary>Shows everything as if all coins had arrived.</summary>
    public void Settle()
    {
        EndSound();
        Total.Value = Numbers(earnings);
        HardReward.Active = false;
        Stage.Value = Numbers(levelReward);
        Purse?.Get<HUDElementAnimation>()?.KillTweens();
        ShowBalance(Balance);
    }

    void BeginSound() => counting = Object.Add(new OneShotSound { AudioKey = "sfx_results_partial_count_loop" });

    void EndSound()
    {
        counting?.Destroy();
        counting = null;
    }

    static void ShowBalance(int amount) => Purse?.GetInChildren<CurrencyDisplay>(inactive: true)?.SetValue(amount);

    static string Numbers(float amount) => "{0:0}".FormatInvariant(amount);

    public static SceneObject Build()
    {
        var coin = Kit.Picture("icons/coin", 136);
        var extra = Kit.HardTag("+0").Hold(Anchor.Middle, -106, 42);
        coin.With(extra);
        return Kit.Box("Earnings", 630, 226,
                Kit.Row(20, coin, Kit.Number("0", 124, edgeWidth: .13f).Named("Total")).Hold(Anchor.Top),
                Kit.Sum("won_level").Named("Stage").At(0, 152),
                Kit.Sum("won_bonus").Named("Bonus").At(322, 152))
            .With(e => new LevelEarnings
            {
                Total = e.Text("Total"),
                Stage = e.Below("Stage").Text("Amount"),
                Bonus = e.Below("Bonus").Text("Amount"),
                Coin = coin,
                HardReward = extra,
            });
    }
}
