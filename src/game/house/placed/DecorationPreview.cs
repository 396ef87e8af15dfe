/*
 * Switches the trial highlight, directly on a single renderer, or on a room's floor or walls as
 * the category from the constructor says.
 */
namespace Lunvik.House;

/// <summary>Brightens what is only on trial.</summary>
public sealed class DecorationPreview(CategoryType decorationCategoryType)
{
    const float Highlight = .06f;

    public void TurnOnPreview(MeshRenderer renderer) => renderer.Highlight = Highlight;
    public void TurnOffPreview(MeshRenderer renderer) => renderer.Highlight = 0;

    public void TurnOnPreview(RoomView room) => Choose(static () => { }, room.TurnOnFloorPreview, room.TurnOnWallPreview);
    public void TurnOffPreview(RoomView room) => Choose(static () => { }, room.TurnOffFloorPreview, room.TurnOffWallPreview);

    /// <summary>
    /// The callers pass all three actions and just the chosen one runs. For a normal category that
    /// is the empty one; a category not listed throws.
    /// </summary>
    void Choose(Action thing, Action floor, Action wall) => (decorationCategoryType switch
    {
        CategoryType.NormalCategory => thing,
        CategoryType.FloorCategory => floor,
        CategoryType.WallCategory => wall,
        _ => throw new ArgumentOutOfRangeException(nameof(decorationCategoryType)),
    })();
}
