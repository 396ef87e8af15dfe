namespace Tools.Editor;

/// <summary>When and how a stage helps a player who falls behind.</summary>
public sealed class BalanceParametersManager : EditorPart<BalanceParametersManager>
{
    public required Toggle MissingFruitToggle { get; init; }
    public required Toggle DoubleFruitToggle { get; init; }
    public required TextField DelayMoves { get; init; }
    public required TextField MovesThrehold { get; init; }
    public required TextField MinimumDropProbability { get; init; }

    public bool MissingFruitEnabled { get => MissingFruitToggle.IsOn; set => MissingFruitToggle.IsOn = value; }
    public bool DoubleFruitEnabled { get => DoubleFruitToggle.IsOn; set => DoubleFruitToggle.IsOn = value; }

    public void SetDelayMoves(int value) => Show(DelayMoves, value, nameof(DelayMoves));
    public void SetMovesThrehold(int value) => Show(MovesThrehold, value, nameof(MovesThrehold));
    public void SetMinimumDropProbability(int value) => Show(MinimumDropProbability, value, nameof(MinimumDropProbability));

    static void Show(TextField field, int value, string name)
    {
        field.Value = $"{value}";
        ZKDebug.Log($"Number of {name}: {value}");
    }
}
