using System.Numerics;

namespace Match3Base;

/// <summary>Hazel says what the tool in hand is for. The board stays free: her words lie on moves and goals.</summary>
sealed class ToolDescription : Component
{
    public required SceneObject OnUpright { get; init; }
    public required SceneObject OnLying { get; init; }

    public string Term
    {
        set
        {
            foreach (var words in Object.AllInChildren<LocalisedText>(inactive: true)) words.Term = value;
        }
    }

    protected override void OnEnabled()
    {
        Object.ToFront();
        ZKApp.ScreenSizeChangedEvent += Fit;
        Fit();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= Fit;

    void Fit()
    {
        OnUpright.Active = Match3Hud.IsBroad;
        OnLying.Active = !Match3Hud.IsBroad;
    }

    /// <summary>A part of the panel, to leave with it.</summary>
    public static SceneObject Build()
    {
        var upright = Words(362, 440, new(181, -34), 48).At(24, 462);
        var lying = Words(790, 190, new(-38, 95), 46).At(250, 14);
        return new SceneObject("Description")
        {
            Rect.Filling(), new Veil(), new CanvasGroup { Alpha = 0, BlocksTouches = false },
            new ToolDescription { OnUpright = upright, OnLying = lying },
            upright, lying,
        }.Shown(false);
    }

    static SceneObject Words(float width, float height, Vector2 tip, float letters) =>
        Kit.Box("Words", width, height, Kit.Bubble(width, height, tip).At(0, 0), Kit.Sentence("", letters, width - 60).Sized(width - 60, height - 30).Hold(Anchor.Middle));
}
