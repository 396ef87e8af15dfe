using System.Numerics;

namespace Lunvik.Shop;

/// <summary>One of the shop's sections: cards in rows, as many as its window has room for, and all others beside them.</summary>
public abstract class ShopSection : Component
{
    const float Apart = 18;

    readonly List<SceneObject> cards = [];

    public abstract ShopSectionCategory Category { get; }

    /// <summary>What is seen of it at once.</summary>
    public required Vector2 Window { get; init; }

    /// <summary>Fills it with what is on sale now.</summary>
    public abstract void Setup();

    protected void Clear()
    {
        cards.ForEach(static old => ZKApp.InstanceManager.Destroy(old));
        cards.Clear();
    }

    protected T Put<T>(Template cell) where T : Component
    {
        var card = ZKApp.InstanceManager.InstantiateAs<T>(cell, Object)!;
        cards.Add(card.Object);
        return card;
    }

    protected void Arrange() => Object.Rect.Width = Arrange(cards, Window);

    /// <returns>How wide all of them are together.</returns>
    protected static float Arrange(IReadOnlyList<SceneObject> cards, Vector2 window)
    {
        if (cards is not [var first, ..]) return window.X;
        Vector2 step = first.Rect.Size + new Vector2(Apart), room = window + new Vector2(Apart);
        int columns = Math.Max(1, (int)(room.X / step.X)), mostRows = Math.Max(1, (int)(room.Y / step.Y));
        int rows = Math.Min((cards.Count + columns - 1) / columns, mostRows), inRow = Math.Max(columns, (cards.Count + rows - 1) / rows);
        var edge = (room - new Vector2(columns, rows) * step) / 2;
        float width = window.X;
        for (int i = 0; i < cards.Count; i++)
        {
            float x = edge.X + i % inRow * step.X;
            cards[i].At(x, edge.Y + i / inRow * step.Y);
            width = MathF.Max(width, x + step.X - Apart + edge.X);
        }
        return width;
    }
}
