namespace Engine;

/// <summary>The keyboard as it is in this frame.</summary>
sealed class Keys
{
    static readonly int count = Enum.GetValues<Key>().Length;

    readonly bool[] down = new bool[count], wentDown = new bool[count];

    public bool IsDown(Key key) => down[(int)key];
    public bool WentDown(Key key) => wentDown[(int)key];

    public void BeginFrame() => Array.Clear(wentDown);

    /// <param name="taken">A text field keeps it to itself.</param>
    public void Press(Key key, bool taken)
    {
        // A key that is held repeats.
        if (!down[(int)key]) wentDown[(int)key] = !taken;
        down[(int)key] = true;
    }

    public void Release(Key key) => down[(int)key] = false;
    public void ReleaseAll() => Array.Clear(down);
}
