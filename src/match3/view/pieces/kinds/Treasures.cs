using System.Numerics;

namespace Match3Base;

/// <summary>What the cottage lost: it lies under the grass in a bed of earth.</summary>
static class Treasures
{
    [Templates]
    static IEnumerable<Template> All() => [Treasure("gnome", 1, 2), Treasure("gramophone", 2, 2), Treasure("clock", 2, 3)];

    static Template Treasure(string name, int width, int height) => new("Treasures/" + name, () => new(name)
    {
        new SpriteRenderer
        {
            Sprite = Sprite.At("treasures/" + name), Size = new Vector2(width, height) - new Vector2(.08f), Alpha = .72f,
            SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Treasure,
        },
    });
}
