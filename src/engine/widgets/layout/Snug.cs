namespace Engine;

/// <summary>Keeps its child in the middle, and shrinks it when it finds no room.</summary>
public sealed class Snug : Layout
{
    protected internal override void Arrange()
    {
        if (Object.Children.Count == 0) return;
        var child = Object.Children[0];
        var (rect, room) = (child.Rect, Object.Rect.Size);
        var size = rect.Wanted(float.PositiveInfinity);
        rect.Lay((room - size) / 2, size);
        child.LocalScale = new(MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y)));
    }
}
