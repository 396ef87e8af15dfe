namespace Engine;

/// <summary>Keeps its child in the middle, and so large that nothing of its own room stays bare.</summary>
public sealed class Cover : Layout
{
    protected internal override void Arrange()
    {
        if (Object.Children.Count == 0) return;
        var (rect, room) = (Object.Children[0].Rect, Object.Rect.Size);
        var size = rect.Wanted(float.PositiveInfinity);
        size *= MathF.Max(room.X / size.X, room.Y / size.Y);
        rect.Lay((room - size) / 2, size);
    }
}
