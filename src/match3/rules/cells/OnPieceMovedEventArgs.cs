namespace Match3Base;

/// <summary>A swipe on a piece. The board answers whether it became a swap.</summary>
public sealed class OnPieceMovedEventArgs(Direction direction, Action<bool> result) : EventArgs
{
    public Direction Direction { get; } = direction;
    public Action<bool> Result { get; } = result;
}
