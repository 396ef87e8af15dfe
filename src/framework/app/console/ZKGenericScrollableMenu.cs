namespace ZKQuorl;

/// <summary>Keeps a menu as high as its grid has children, a row each.</summary>
public sealed class ZKGenericScrollableMenu : Component
{
    int children = -1;

    protected override void OnStarted() => Fit();
    protected override void OnUpdate() => Fit();

    void Fit()
    {
        if (children == Object.Children.Count || Object.Get<Engine.Grid>() is not { } grid) return;
        children = Object.Children.Count;
        Object.Rect.SizeDelta = new(0, children * grid.Cell.Y);
    }
}
