using Lunvik.House;
using Lunvik.Persistence;
using Lunvik.Start;

namespace Lunvik.QA;

/// <summary>Takes the player to any level.</summary>
public sealed class ProgressionQATool : Component
{
    public required Text Match3StageText { get; init; }
    public required TextField NumberOfMatch3StagesToChange { get; init; }
    public required Button IncreaseMatch3StagesButton { get; init; }
    public required Button DecreaseMatch3StagesButton { get; init; }
    public required IMatch3System Levels { get; init; }

    protected override void OnStarted()
    {
        NumberOfMatch3StagesToChange.Changed += GoToTyped;
        IncreaseMatch3StagesButton.Clicked += () => ChangeMatch3LevelTo(Levels.GetMatch3Level() + 1);
        DecreaseMatch3StagesButton.Clicked += () =>
        {
            if (Levels.GetMatch3Level() > 0) ChangeMatch3LevelTo(Levels.GetMatch3Level() - 1);
        };
    }

    protected override void OnEnabled()
    {
        ZKDebug.Log(new LunvikGameInformation().GetGameInformation());
        Match3StageText.Value = $"{Levels.GetMatch3Level()}";
    }

    void GoToTyped(string number)
    {
        if (int.TryParse(number, out int level) && level >= 1) ChangeMatch3LevelTo(level - 1);
    }

    void ChangeMatch3LevelTo(int level)
    {
        Levels.SetMatch3Level(level);
        Scenes.Find<HousePregameButton>()?.SetMatch3LevelText(level + 1);
        Match3StageText.Value = $"{level + 1}";
    }

    /// <summary>The player begins anew.</summary>
    public static void EraseDataButtonClick() => NewBeginning.WithoutFiles();

    [Template("QATools/House/Level")]
    static SceneObject Build()
    {
        var (level, wanted, plus, minus) = (Plain.Words("", 38, Plain.Mint, Weight.Display, 90), Plain.Field("", 160, 72, "number"), QALook.Plus(), QALook.Minus());
        var (skip, erase) = (QALook.Key("Skip it", 240), QALook.Key("Erase", 240, Plain.Red));
        skip.Get<Button>()!.Clicked += QATutorial.SkipTutorial;
        erase.Get<Button>()!.Clicked += EraseDataButtonClick;
        return QALook.Tool(
            QALook.Line("Level", level, wanted, plus, minus),
            QALook.Line("Introduction", skip),
            QALook.Line("All progress", erase)).With(_ => new ProgressionQATool
        {
            Match3StageText = level.Get<Text>()!, NumberOfMatch3StagesToChange = wanted.Get<TextField>()!,
            IncreaseMatch3StagesButton = plus.Get<Button>()!, DecreaseMatch3StagesButton = minus.Get<Button>()!, Levels = GameServices.GetService<IMatch3System>()!,
        });
    }
}

/// <summary>For testers who know how the game begins.</summary>
static class QATutorial
{
    /// <summary>Opens the first house with the introduction behind the player. From the house itself no trigger leads there.</summary>
    public static void SkipTutorial() =>
        SceneAnew.Open(ZKMachinaStates.HOUSE, new HouseSceneParams { HouseId = "1" }, prepare: GameStatus.Instance.OnboardingSystem.SkipIntroTutorial);
}
