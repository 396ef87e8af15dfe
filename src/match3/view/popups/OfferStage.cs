namespace Match3Base;

/// <summary>The popup for a single thing: it stands on a stage, a sentence says what it does, and one button answers.</summary>
static class OfferStage
{
    public static SceneObject Popup(string title, SceneObject picture, SceneObject? beside, SceneObject button)
    {
        var stage = Kit.Stage(716, 270, picture).At(62, 156);
        if (beside is not null) stage.Add(beside);
        stage.Add(new SpriteWithHolder { SpriteImage = picture.Get<Image>()!, HolderImage = stage.Get<Image>() });
        return Kit.Popup(title, 840, 778, stage,
            Kit.Sentence("", 48, 700).Named("Says").Sized(700, 130).At(70, 432),
            button.Hold(Anchor.Bottom, 0, 60));
    }
}
