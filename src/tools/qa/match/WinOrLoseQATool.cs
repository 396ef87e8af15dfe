namespace Lunvik.QA;

/// <summary>Ends the level as the tester wants it.</summary>
public sealed class WinOrLoseQATool : Component
{
    public void WinLevel() => ForceWinningCondition(true, false);
    public void WinInstantly() => ForceWinningCondition(true, true);
    public void LoseLevel() => ForceWinningCondition(false, false);

    void ForceWinningCondition(bool winningCondition, bool winInstantly)
    {
        Object.GetInParents<QAPanelsTool>()!.HideQAToolsContainer();
        Scenes.Find<Match3QAToolsController>(inactive: true)!.ForceWinningCondition(winningCondition, winInstantly);
    }

    [Template("QATools/Match/End")]
    static SceneObject Build()
    {
        var (win, now, lose) = (QALook.Key("Win", 240, Plain.Green), QALook.Key("Win", 240, Plain.Green), QALook.Key("Lose", 240, Plain.Red));
        var tool = new WinOrLoseQATool();
        win.Get<Button>()!.Clicked += tool.WinLevel;
        now.Get<Button>()!.Clicked += tool.WinInstantly;
        lose.Get<Button>()!.Clicked += tool.LoseLevel;
        return QALook.Tool(QALook.Line("With the moves that are left", win), QALook.Line("Without any moves left", now), QALook.Line("Out of moves", lose)).With(_ => tool);
    }
}
