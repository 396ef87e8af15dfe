namespace Match3Base;

/// <summary>The tools stand one below the other, or side by side.</summary>
sealed class ToolRow : Component
{
    const float Below = 188, Beside = 200, Width = 168, Height = 172;

    public void Arrange(bool upright)
    {
        int last = Object.Children.Count - 1;
        Object.Sized(Width + (upright ? 0 : last * Beside), Height + (upright ? last * Below : 0));
        for (int i = 0; i <= last; i++) Object.Children[i].At(upright ? 0 : i * Beside, upright ? i * Below : 0);
    }
}
