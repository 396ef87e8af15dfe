using ZKMatch3Base;

namespace Match3Base;

// The tools beside the board: which one is lit, and what it does.
public sealed partial class SpotlightVisual
{
    const float descriptionTime = .3f;

    DestructionBoosterType? litTool;

    public required Dictionary<DestructionBoosterType, (InGameBoosterButton Button, Veil Veil)> Tools { get; init; }

    /// <summary>Points to the tool that is to be taken.</summary>
    public required SceneObject Arrow { get; init; }

    /// <summary>Says what to do with the tool in hand.</summary>
    public required CanvasGroup Description { get; init; }

    public void ShowBoosterSpotlight(DestructionBoosterType boosterType)
    {
        HideBoosterButtonSpotlight();
        litTool = boosterType;
        var tool = Tools[boosterType].Button;
        tool.SpotlightMask.Active = true;
        if (!tool.Toggle.IsOn) ShowBoosterArrow(boosterType);
        Shade(shade);
    }

    public void ShowBoosterArrow(DestructionBoosterType boosterType)
    {
        Arrow.SetParent(Tools[boosterType].Button.Object);
        Arrow.Active = true;
        // Tools in a row leave no room at their sides.
        bool isRow = Screen.Width < Screen.Height;
        Arrow.Hold(isRow ? Anchor.Top : Anchor.Left, isRow ? 0 : -110, isRow ? 110 : 0);
        Arrow.Rect.Pivot = Anchor.Middle;
        Arrow.LocalAngles = new(0, 0, isRow ? 0 : 90);
    }

    public void HideBoosterButtonSpotlight()
    {
        litTool = null;
        foreach (var (button, _) in Tools.Values) button.SpotlightMask.Active = false;
        Arrow.Active = false;
        Shade(shade);
    }

    /// <summary>The board opens for the tool in hand.</summary>
    public void ShowMatch3Masks()
    {
        Arrow.Active = false;
        SetBoardMaskActive(true);
    }

    public void ShowBoosterDescription(Match3BoosterBase booster)
    {
        Description.Get<ToolDescription>()!.Term = booster.TutorialDescriptionLocaleKey;
        Description.Object.Active = true;
        Tween.KillOf(Description);
        Description.FadeTo(1, descriptionTime).Play();
    }

    public void HideBoosterDescriptions()
    {
        if (!Description.Object.Active) return;
        Tween.KillOf(Description);
        Description.FadeTo(0, descriptionTime).Unscaled().OnComplete(() => Description.Object.Active = false).Play();
    }
}
