using Lunvik.Persistence;
using ZKQuorl.Services;

namespace Lunvik.QA;

/// <summary>Gives and takes what the player spends.</summary>
public sealed class CurrencyQATools : Component
{
    public const string QA_SOURCE = "QA";
    const float Typed = 170;

    public required Button AddLifeButton { get; init; }
    public required Button RemoveLifeButton { get; init; }
    public required Button AddSCButton { get; init; }
    public required Button RemoveSCButton { get; init; }
    public required TextField SCAmountFild { get; init; }
    public required Button AddHcButtonButton { get; init; }
    public required Button RemoveHCButton { get; init; }
    public required TextField HCAmountFild { get; init; }
    public required Button AddInspirationButton { get; init; }
    public required Button RemoveInspirationButton { get; init; }
    public required TextField InspirationAmountFild { get; init; }

    protected override void OnStarted()
    {
        AddLifeButton.Clicked += static () => GameStatus.Instance.LivesSystem.AddLives(1, QA_SOURCE);
        RemoveLifeButton.Clicked += static () => GameStatus.Instance.LivesSystem.RemoveLife(QA_SOURCE);
        Offer(ZKCreditType.SC, SCAmountFild, AddSCButton, RemoveSCButton);
        Offer(ZKCreditType.HC, HCAmountFild, AddHcButtonButton, RemoveHCButton);
        Offer(ZKCreditType.inspiration, InspirationAmountFild, AddInspirationButton, RemoveInspirationButton);
    }

    static void Offer(ZKCreditType credit, TextField amount, Button add, Button remove)
    {
        add.Clicked += () => GameStatus.Instance.CreditsSystem.AddCredits(credit, int.Parse(amount.Value), QA_SOURCE);
        remove.Clicked += () => GameStatus.Instance.CreditsSystem.SubtractCredits(credit, int.Parse(amount.Value), QA_SOURCE);
    }

    [Template("QATools/House/Money")]
    static SceneObject Build()
    {
        var tool = QALook.Tool(
            QALook.Line("icons/heart", "Lives", QALook.Balance(ZKCreditType.Lives), Kit.Box("OneAtATime", Typed, 0), QALook.Plus(), QALook.Minus()),
            QALook.Line("icons/coin", "Coins", QALook.Balance(ZKCreditType.SC), Amount("1000"), QALook.Plus(), QALook.Minus()),
            QALook.Line("icons/gem", "Gems", QALook.Balance(ZKCreditType.HC), Amount("50"), QALook.Plus(), QALook.Minus()),
            QALook.Line("icons/idea", "Ideas", QALook.Balance(ZKCreditType.inspiration), Amount("10"), QALook.Plus(), QALook.Minus()));
        return tool.With(_ => new CurrencyQATools
        {
            AddLifeButton = Of("Lives", "+"), RemoveLifeButton = Of("Lives", "-"),
            AddSCButton = Of("Coins", "+"), RemoveSCButton = Of("Coins", "-"), SCAmountFild = Written("Coins"),
            AddHcButtonButton = Of("Gems", "+"), RemoveHCButton = Of("Gems", "-"), HCAmountFild = Written("Gems"),
            AddInspirationButton = Of("Ideas", "+"), RemoveInspirationButton = Of("Ideas", "-"), InspirationAmountFild = Written("Ideas"),
        });

        Button Of(string line, string key) => tool.Below(line).Button(key);
        TextField Written(string line) => tool.Below(line).GetInChildren<TextField>(true)!;
        static SceneObject Amount(string usual) => Plain.Field(usual, Typed, 72);
    }
}
