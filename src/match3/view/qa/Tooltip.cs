namespace zkquorlmatch3;

/// <summary>Says in a box beside the mouse what lies under it.</summary>
public sealed class Tooltip : Component, IPointerEnter, IPointerExit
{
    const float Aside = 12, TitleHeight = 25;

    SceneObject? box;

    /// <summary>The object's name is its title.</summary>
    public bool UseSceneObjectNameAsTitle { get; init; }
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>From the mouse to the right and below, and the box's size.</summary>
    public Area Rectangle { get; init; } = new(0, 0, 100, 100);

    public bool hover { get; private set; }

    public void OnPointerEnter(Pointer pointer) => hover = true;
    public void OnPointerExit(Pointer pointer) => hover = false;

    protected override void OnLateUpdate() => OnDrawOverlay();

    void OnDrawOverlay()
    {
        if (!hover || Object.GetInParents<Canvas>() is not { } canvas)
        {
            if (box.Exists()) box.Destroy();
            box = null;
            return;
        }
        if (!box.Exists())
        {
            box = Build();
            box.SetParent(canvas.Object);
            box.Add(new Canvas { HasOwnOrder = true, Order = 1000 });
        }
        var mouse = Input.Mouse / canvas.Scale;
        box.Hold(Anchor.LowerLeft, mouse.X + Rectangle.X + Aside, mouse.Y - Rectangle.Y - Rectangle.Height);
    }

    SceneObject Build()
    {
        string title = UseSceneObjectNameAsTitle ? Object.Name : Title;
        // Without a description the title has the whole box.
        float high = Description == "" ? Rectangle.Height : TitleHeight;
        return Kit.Tray(Rectangle.Width, Rectangle.Height,
            Kit.Sentence(Description, 16, Rectangle.Width - 12).Named("Description").Sized(Rectangle.Width - 12, Rectangle.Height - TitleHeight).Hold(Anchor.Bottom),
            Kit.Label(title, 18).Named("Title").Hold(Anchor.Top, 0, -(high - 18 * 1.3f) / 2)).Named("Tooltip");
    }

    protected override void OnDisabled()
    {
        hover = false;
        OnDrawOverlay();
    }
}
