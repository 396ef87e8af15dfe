using System.Numerics;

namespace Match3Base;

/// <summary>Hazel says what the tool in hand is for. The board stays free: her words lie on the side panel, or where that lies down, at the lower edge.</summary>
sealed class ToolDescription : Component
{
    const float Broad = 1.45f;

    public required SceneObject Beside { get; init; }
    public required SceneObject Below { get; init; }

    public string Term
    {
        set
        {
            foreach (var words in Object.AllInChildren<LocalisedText>(inactive: true)) words.Term = value;
        }
    }

    protected override void OnEnabled()
    {
        bool isBroad = Screen.Width >= Broad * Screen.Height;
        (Beside.Active, Below.Active) = (isBroad, !isBroad);
    }

    public static SceneObject Build()
    {
        var beside = Words(362, 440, new(181, -34), 48).Hold(Anchor.Left, 24, -142);
        var below = Words(1080, 150, new(540, 75), 46).Hold(Anchor.Bottom, 90, 40);
        return new SceneObject("Description") { Rect.Filling(), new CanvasGroup { Alpha = 0, BlocksTouches = false }, new ToolDescription { Beside = beside, Below = below }, beside, below }.Shown(false);
    }

    static SceneObject Words(float width, float height, Vector2 tip, float letters) =>
        Kit.Box("Words", width, height, Kit.Bubble(width, height, tip).At(0, 0), Kit.Sentence("", letters, width - 60).Sized(width - 60, height - 30).Hold(Anchor.Middle));
}
