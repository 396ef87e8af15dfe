namespace Engine;

/// <summary>A component that can be seen on a canvas. Parents are drawn before their children, children in order.</summary>
public interface IGraphic
{
    void Draw(Brush brush);
}

/// <summary>A component that changes how its object and all below it look: it fades or clips them.</summary>
public interface IGraphicGroup
{
    /// <summary>Before its own object is drawn.</summary>
    void Begin(Brush brush);

    /// <summary>After all below it have been drawn.</summary>
    void End(Brush brush);
}
