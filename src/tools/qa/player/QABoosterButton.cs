using Lunvik.Persistence;
using ZKMatch3Base;

namespace Lunvik.QA;

/// <summary>One booster: how many the player has, and whether it is known yet.</summary>
public sealed class QABoosterButton : Component
{
    public required IMatch3System match3System { get; init; }
    public required Match3BoosterBase booster { get; init; }
    public required Text lockText { get; init; }

    string Credit => booster.Credit.ToString();

    protected override void OnEnabled()
    {
        ShowLock(match3System.IsBoosterLocked(booster));
        LogBoosterAmount();
    }

    public void Increase()
    {
        ZKApp.Credits.AddCredits(Credit, 1, CurrencyQATools.QA_SOURCE);
        LogBoosterAmount();
    }

    public void Decrease()
    {
        if (ZKApp.Credits.GetCreditValue(Credit) > 0) ZKApp.Credits.SubtractCredits(Credit, 1, CurrencyQATools.QA_SOURCE);
        LogBoosterAmount();
    }

    public void ToggleLock()
    {
        bool locks = !match3System.IsBoosterLocked(booster);
        if (locks)
        {
            match3System.LockBooster(booster);
            ZKApp.Credits.SetCredits(Credit, 0, CurrencyQATools.QA_SOURCE);
        }
        else match3System.UnlockBooster(booster);
        ShowLock(locks);
    }

    void ShowLock(bool isLocked) => lockText.Value = isLocked ? "locked" : "unlocked";
    void LogBoosterAmount() => ZKDebug.Log($"{booster.Name} ({booster.GetType().Name}) = {ZKApp.Credits.GetCreditValue(Credit)}");

    [Template("QATools/House/Boosters")]
    static SceneObject Build()
    {
        var boosters = Match3BoosterData.GetPreGameBoosters().Values.Concat<Match3BoosterBase>(Match3BoosterData.GetInGameBoosters().Values);
        return QALook.Tool([.. boosters.Select(Line)]);
    }

    static SceneObject Line(Match3BoosterBase booster)
    {
        var (locked, plus, minus) = (QALook.Key("unlocked", 190), QALook.Plus(96), QALook.Minus(96));
        var button = new QABoosterButton { match3System = GameServices.GetService<IMatch3System>()!, booster = booster, lockText = locked.GetInChildren<Text>(true)! };
        locked.Get<Button>()!.Clicked += button.ToggleLock;
        plus.Get<Button>()!.Clicked += button.Increase;
        minus.Get<Button>()!.Clicked += button.Decrease;
        var line = QALook.Line("boosters/mallet", booster.Name, QALook.Balance(booster.Credit, 60), locked, plus, minus);
        line.Image("mallet").Sprite = booster.Icon;
        return line.With(_ => button);
    }
}
