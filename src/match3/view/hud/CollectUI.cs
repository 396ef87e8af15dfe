using System.Numerics;

namespace Match3Base;

/// <summary>A picture with a number: what flies there is counted.</summary>
public class CollectUI : Component
{
    const float FadeSeconds = .5f;

    public required Text text { get; init; }
    public required Image image { get; init; }
    public required CanvasGroup canvasGroup { get; init; }

    public virtual void UpdateUI(int amount, Sprite? sprite)
    {
        if (sprite is not null) image.Sprite = sprite;
        text.Value = "{0}".FormatInvariant(amount);
    }

    public void SetVisible(bool enable)
    {
        Object.Active = true;
        canvasGroup.FadeTo(enable ? 1 : 0, FadeSeconds).From(enable ? 0 : 1).OnComplete(() => Object.Active = enable).Play();
    }

    public Vector3 GetImagePos() => image.Object.Position;

    [Template("Match3/HudGoal")]
    static SceneObject Goal() => Kit.Goal("goals/treasure", "0", 100, 50).With(_ => new CanvasGroup()).With(g => new CollectGoalUI
    {
        // A hundred stays on the card, too.
        text = g.Below("Amount").Fitting(76).Get<Text>()!, image = g.Get<Image>()!, canvasGroup = g.Get<CanvasGroup>()!, completeIcon = g.Below("Done"), collectFx = Template.At("Match3/CounterRing"),
    });
}
