namespace ZKQuorl;

/// <summary>Makes the cells of its grid a part of what is seen of it.</summary>
public sealed class CorrectGridCellByResolution : Component
{
    /// <summary>0 leaves that side as it is.</summary>
    public float xViewPortPercentage { get; init; }
    public float yViewPortPercentage { get; init; }
    public required Rect viewport { get; init; }

    protected override void OnStarted() => AdjustCellSize();

    public void AdjustCellSize()
    {
        if (Object.Get<Engine.Grid>() is not { } grid) return;
        grid.Cell = new(
            xViewPortPercentage == 0 ? grid.Cell.X : viewport.Width * xViewPortPercentage,
            yViewPortPercentage == 0 ? grid.Cell.Y : viewport.Height * yViewPortPercentage);
    }
}
