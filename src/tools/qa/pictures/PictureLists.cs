namespace Lunvik.QA;

/// <summary>What the tools for pictures have in common: lists of languages and screens to choose from.</summary>
static class PictureLists
{
    const float Width = 400, Row = 52;

    public static SceneObject Make(string what, int rows, bool all = false)
    {
        var (every, list) = (QALook.Choice(Width), Kit.Column(0));
        var toggles = new ToggleList { ElementTypeName = what, LayoutTransform = list.Rect, AllElementsToggle = every.Get<ToggleElement>()!, ElementPrefab = Template.At("QATools/SmallToggle")! };
        every.Get<Toggle>()!.IsOn = all;
        return Kit.Box(what, Width, (rows + 1) * Row + 6, every.At(0, 0), list.At(0, Row + 6)).With(_ => toggles);
    }

    [Template("QATools/SmallToggle")]
    static SceneObject Small() => QALook.Choice(Width);

    public static void OfLanguages(ToggleList list) => list.Init([.. Localisation.Languages.Select(static l => l.Name)]);

    /// <summary>The first one is chosen already: one picture is usually enough.</summary>
    public static void OfResolutions(ToggleList list)
    {
        list.GetElementName = static entry => ((ScreenResolution)entry).FullDescription();
        list.Init(ScreenshotResolution.All);
        list.ListElements[0].Toggle.IsOn = true;
    }
}
