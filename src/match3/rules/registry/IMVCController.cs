namespace Match3Base;

public interface IMVCController
{
    void Setup(MVCRoot root);
    void RegisterController();
}

/// <summary>A controller that belongs to the match's scene.</summary>
public abstract class SceneController : Component, IMVCController
{
    protected MVCRoot? mvcRoot;

    public void Setup(MVCRoot root)
    {
        mvcRoot = root;
        RegisterController();
    }

    public abstract void RegisterController();
}

/// <summary>A controller that is a plain object.</summary>
public abstract class ClassController : IMVCController
{
    protected MVCRoot? mvcRoot;

    public void Setup(MVCRoot root)
    {
        mvcRoot = root;
        RegisterController();
    }

    public abstract void RegisterController();
}
