using System.Numerics;

namespace Tools.Editor;

/// <summary>The treasures that can be hidden, each turned and mirrored as it will lie.</summary>
public sealed class TreasureTilesPanel : EditorPart<TreasureTilesPanel>
{
    readonly ToggleGroup group = new();

    public required Func<TreasureConfig, SceneObject> tileButton { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Add(group);
    }

    protected override void OnStarted()
    {
        foreach (var treasure in TileEditorManager.instance.treasureConfig.treasures) Object.Add(tileButton(treasure));
    }

    public void DeselectAll()
    {
        TileEditorManager.instance.ForgetTreasure();
        group.TurnAllOff();
    }
}

/// <summary>One treasure to choose.</summary>
public sealed class TreasureTileButton : Component
{
    GridPositionF _currentDimension = new();

    public required Text size { get; init; }
    public required Button rotate { get; init; }
    public required Button flip { get; init; }
    public required SceneObject sprite { get; init; }
    public required TreasureConfig treasureConfig { get; init; }

    Toggle Toggle => Object.Get<Toggle>()!;

    protected override void OnStarted()
    {
        Toggle.Group = Object.GetInParents<ToggleGroup>();
        Toggle.Changed += _ => SelectTreasure();
        rotate.Clicked += RotateSprite;
        flip.Clicked += FlipSprite;
        _currentDimension = new(treasureConfig.dimension.x, treasureConfig.dimension.y);
        ShowSize();
    }

    void ShowSize() => size.Value = $"{_currentDimension.X}x{_currentDimension.Y}";

    public void RotateSprite()
    {
        sprite.LocalAngles -= new Vector3(0, 0, 90);
        _currentDimension = new(_currentDimension.y, _currentDimension.x);
        ShowSize();
    }

    public void FlipSprite() => sprite.LocalScale *= new Vector3(-1, 1, 1);

    public void SelectTreasure()
    {
        if (Toggle.IsOn) TileEditorManager.instance.SelectTreasure(this);
        TileEditorManager.instance.DeleselectAllBrush();
    }

    public GridPositionF GetDimension() => _currentDimension;
    public bool isFlipped() => sprite.LocalScale.X < 0;

    /// <summary>Whole degrees from 0 up to 360.</summary>
    public int GetRotation() => (int)MathF.Round((sprite.LocalAngles.Z % 360 + 360) % 360) % 360;
}
