using System.Numerics;

namespace Match3Base;

/// <summary>One goal of a level: its picture, how many of it, and where there is room its name.</summary>
public sealed class StageGoalUI : Component
{
    public required Image goalImage { get; init; }
    public required Text Amount { get; init; }

    /// <summary>0 stands for the goal's name, 1 for the amount.</summary>
    public LocalisedText? goalLocalizationText { get; init; }

    public void Init(string goalTypeLocaleKey, string goalLocaleKey, Sprite? goalIcon, SceneObject parent, int goalAmount)
    {
        Object.SetParent(parent);
        Object.LocalScale = Vector3.One;
        goalImage.Sprite = goalIcon;
        Amount.Value = goalAmount > 0 ? "{0}".FormatInvariant(goalAmount) : "";
        if (goalLocalizationText is not { } text) return;
        text.Term = goalTypeLocaleKey;
        text["0"] = Localisation.Text(goalLocaleKey);
        if (goalAmount > 0) text["1"] = goalAmount;
    }

    [Template("Match3/PopupGoal")]
    static SceneObject ForPopup() => Kit.Goal("goals/treasure", "0", 112, 54)
        .With(g => new StageGoalUI { goalImage = g.Get<Image>()!, Amount = g.Text("Amount") });

    [Template("Match3/BannerGoal")]
    static SceneObject ForBanner() => Kit.Box("Goal", 270, 210,
            Kit.Goal("goals/treasure", "0", 144, 80).Hold(Anchor.Top, -4),
            Kit.Sentence("startBanner_objective01_amount", 38, 370).Named("Name").Sized(370, 56).Hold(Anchor.Bottom, 16))
        .With(g => new StageGoalUI { goalImage = g.Image("Goal"), Amount = g.Text("Amount"), goalLocalizationText = g.LocalisedText("Name") });
}
