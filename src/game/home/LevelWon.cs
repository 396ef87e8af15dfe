using Lunvik.Levels;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Home;

/// <summary>After a won level: what it has brought, and the next one.</summary>
sealed class LevelWon : TweenPopupBase
{
    const float CountSeconds = .9f, Later = .35f;
    const string Tag = "next level";

    public required Text Earnings { get; init; }
    public required Button Next { get; init; }

    protected override void OnStarted()
    {
        Next.Clicked += GoOn;
        if (ScreenParams is PostBonusParams { totalEarnings: var all })
            Tween.Value(0f, all, CountSeconds, v => Earnings.Value = "{0:0}".FormatInvariant(v)).For(Object).Delay(Later).Unscaled().Play();
    }

    /// <summary>The way to the next level begins at home.</summary>
    static void GoOn()
    {
        ZKMachina.Instance.AddStateListener(ZKMachinaStates.HOME, StateCallback.OnEnter, OpenNext, Tag);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3ReturnFromMatch3);
    }

    static void OpenNext(ZKMachinaScreenBase? home)
    {
        ZKMachina.Instance.RemoveAllListeners(ZKMachinaStates.HOME, Tag);
        NextLevel.Open();
    }

    [Template("Screens/PostBonus")]
    static SceneObject Build()
    {
        var popup = Kit.Popup("won_title", 1080, 640,
            Kit.Hero("hazel", "proud", 280).At(62, 160),
            Kit.Row(20, Kit.Picture("icons/coin", 136), Kit.Number("0", 124, edgeWidth: .13f).Named("Earnings")).Hold(Anchor.Top, 160, -230),
            Kit.Button("won_next", height: 150).Named("Next").Hold(Anchor.Bottom, 0, 60)).WithCross();
        return Kit.Feast(popup.Below("Panel")).With(_ => new PopupMotion())
            .With(p => new LevelWon { Earnings = p.Text("Earnings"), Next = p.Button("Next") })
            .Leading("Close", ZKMachinaTriggers.Match3ReturnFromMatch3);
    }
}
