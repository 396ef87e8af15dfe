namespace Tools.Editor;

/// <summary>When and how a stage helps a player who falls behind.</summary>
public sealed class BalanceParametersManager : Component
{
    static readonly PerWorld<BalanceParametersManager?> live = new(static () => null);
    public static BalanceParametersManager instance => live.Value!;

    public required Toggle MissingFruitToggle { get; init; }
    public required Toggle DoubleFruitToggle { get; init; }
    public required TextField DelayMoves { get; init; }
    public required TextField MovesThrehold { get; init; }
    public required TextField MinimumDropProbability { get; init; }

    public bool MissingFruitEnabled { get => MissingFruitToggle.IsOn; set => MissingFruitToggle.IsOn = value; }
    public bool DoubleFruitEnabled { get => DoubleFruitToggle.IsOn; set => DoubleFruitToggle.IsOn = value; }

    protected override void OnCreated() => live.Value = this;

    public void SetDelayMoves(int value) => Show(DelayMoves, value, nameof(DelayMoves));
    public void SetMovesThrehold(int value) => Show(MovesThrehold, value, nameof(MovesThrehold));
    public void SetMinimumDropProbability(int value) => Show(MinimumDropProbability, value, nameof(MinimumDropProbability));

    static void Show(TextField field, int value, string name)
    {
        field.Value = $"{value}";
        ZKDebug.Log($"Number of {name}: {value}");
    }
}
