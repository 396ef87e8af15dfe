using System.Numerics;
using ZKMatch3Base;

namespace Match3Base;

static partial class Match3Scene
{
    const string Spotlight = SpotlightVisual.SPOTLIGHT_SORTING_LAYER_NAME;

    /// <summary>The guide through the first levels. It darkens board and surroundings, and speaks.</summary>
    static SceneObject Tutorial(SceneObject board, SceneObject panel, SceneObject bar, SceneObject corner)
    {
        var plain = Sprite.Draw("plain", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8" data-edges="2"><rect width="8" height="8" fill="#fff"/></svg>""");
        var fade = new SpriteRenderer { Sprite = plain, Size = new(200), SortingLayer = Spotlight, Masking = Masking.Outside };
        var frame = new SpriteRenderer { SortingLayer = Spotlight, Order = 1 };
        var opening = new SpriteMask { SortingLayer = Spotlight, Size = BoardOutline.Size };
        var hand = Hand();
        board.Add(new SceneObject("Spotlight")
        {
            new SceneObject("Fade") { fade },
            new SceneObject("Masks") { opening, new SceneObject("Frame") { frame }, hand },
        });

        var arrow = Kit.Picture("icons/point", 160).Named("Arrow").Shown(false).With(_ => new Nodding());
        var description = ToolDescription.Build();
        panel.Add(description);
        var visual = new SpotlightVisual
        {
            Fade = fade, Opening = opening, Frame = frame, Hand = hand.Get<SpotlightHand>()!, Arrow = arrow, Description = description.Get<CanvasGroup>()!,
            Surroundings = [Veiled(panel), Veiled(corner)],
            Tools = bar.Children.Select(static tool => tool.Get<InGameBoosterButton>()!).ToDictionary(
                static button => ((Match3DestroyTileBooster)button.Booster).BoosterDestructionBoosterType,
                static button => (button, Veiled(button.Object))),
        };
        // Hazel speaks, so her window stays light.
        Veiled(panel.Below("Hazel"));
        return new SceneObject("Tutorial")
        {
            Rect.Filling(), visual, new SpotlightTouchCounter(),
            new Match3TutorialController { tutorialBoxPrefab = Template.At("Match3/TutorialBox")! },
            new Match3Spotlight { SpotlightVisual = visual },
            arrow,
        };
    }

    static Veil Veiled(SceneObject part) => part.Add(new Veil());

    static SceneObject Hand()
    {
        // The finger's tip lies a little beside the middle of the piece.
        var picture = new SceneObject("Picture")
        {
            new SpriteRenderer { Sprite = Sprite.At("icons/glove"), Size = new(1.7f), Pivot = new(42 / 128f, 116 / 128f), SortingLayer = Spotlight, Order = 10 },
        }.Placed(.28f, -.18f);
        picture.LocalAngles = new(0, 0, 46);
        var glove = new SceneObject("Glove") { picture };
        var arrow = new SceneObject("Arrow") { new SpriteRenderer { Sprite = Sprite.At("icons/point"), Size = new(.8f), SortingLayer = Spotlight, Order = 5 } };
        var hand = new SceneObject("Hand") { glove, arrow, new SpotlightHand { Glove = glove, Arrow = arrow } };
        hand.Active = false;
        return hand;
    }
}

/// <summary>Nods towards what it points at.</summary>
sealed class Nodding : Component
{
    const float Seconds = .7f, Way = 14;

    Vector2? rest;

    protected override void OnEnabled() => rest = null;

    protected override void OnUpdate()
    {
        rest ??= Object.Rect.AnchoredPosition;
        float part = (float)(Time.UnscaledTotal / Seconds % 1);
        var down = Vector3.Transform(-Vector3.UnitY, Object.LocalRotation);
        Object.Rect.AnchoredPosition = rest.Value + new Vector2(down.X, down.Y) * (Way * MathF.Sin(part * MathF.PI));
    }
}
