using System.Numerics;

namespace Engine;

/// <summary>What knows how large it wants to be: a text, a row of other things.</summary>
public interface IMeasured
{
    /// <param name="room">As wide as it may be.</param>
    Vector2 Measure(float room);
}

/// <summary>Puts its children in place whenever one of them comes, goes or changes its size. Derive from it for arrangements of your own.</summary>
public abstract class Layout : Component
{
    /// <summary>Called before a frame is drawn and only when something changed; layouts below come afterwards.</summary>
    protected internal abstract void Arrange();

    /// <summary>Something else changed that counts for it.</summary>
    public void Changed()
    {
        if (IsRunning) World.Current.Layouts.Mark(Object);
    }

    protected internal override void OnEnabled() => Changed();

    /// <summary>Brings all layouts up to date at once, for those who must know places before the frame is drawn.</summary>
    public static void Now() => World.Current.Layouts.Settle();
}
