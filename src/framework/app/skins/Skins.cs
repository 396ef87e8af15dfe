namespace ZKQuorl;

/// <summary>How one thing looks under a skin. Of several for the same thing, the highest priority counts.</summary>
public abstract class BaseSkin
{
    public string skinnableId = "";
    public int priority = 1;

    public virtual bool Validate(out string errorMessage)
    {
        errorMessage = skinnableId == "" ? "missing skinnableId" : "";
        return errorMessage == "";
    }
}

public sealed class ImageSkin : BaseSkin
{
    public Colour color;
    public Sprite? sprite;
}

public sealed class MaterialSkin : BaseSkin
{
    /// <summary>How the picture takes light and colour.</summary>
    public Ink? material;
}

public sealed class TextSkin : BaseSkin
{
    public string localeKey = "";
    public Colour color = Colour.White;
}

public sealed class PrefabSkin : BaseSkin
{
    public Template? prefab;
}

public sealed class LayoutSkin : BaseSkin
{
    public float x, y, width, height;
}

public sealed class RawImageSkin : BaseSkin
{
    public Colour color;
    /// <summary>Such pictures exist only while the game runs, so no file names one.</summary>
    public Patch? texture;
}

public sealed class AudioSkin : BaseSkin
{
    public string AudioKey = "";
}

public sealed class AnimatorSkin : BaseSkin
{
    /// <summary>A template that carries the state machine to take over.</summary>
    public Template? animatorController;
}
