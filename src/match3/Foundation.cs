namespace Match3Base;

// What the layers below will offer under the same names; this file goes when they do.

public abstract class ZKEvent;

public delegate void EventDelegate<in T>(T? happened) where T : ZKEvent;

public interface IEventManager
{
    void AddEventListener<T>(EventDelegate<T> listener) where T : ZKEvent;
    void RemoveEventListener<T>(EventDelegate<T> listener) where T : ZKEvent;
    void DispatchEvent(ZKEvent happened);
    void DispatchEvent<T>() where T : ZKEvent;
    bool HasListeners<T>() where T : ZKEvent;
    void Clear();
}

public enum ZKCreditType
{
    HC, SC, in_remove_equal, in_remove_single, in_remove_cross,
    pre_row_column, pre_double_area_2, pre_area_2_remove_equal, Lives, infinity_lives, inspiration,
}

public sealed class MultiIntArray(int width, int height)
{
    readonly int[] values = new int[width * height];

    public MultiIntArray(MultiIntArray other) : this(other.Width, other.Height) => other.values.CopyTo(values, 0);

    public int Width => width;
    public int Height => height;
    public int this[int x, int y] { get => values[x + y * width]; set => values[x + y * width] = value; }
}

public sealed class MultiBoolArray(int width, int height)
{
    readonly bool[] values = new bool[width * height];

    public int Width => width;
    public int Height => height;
    public bool this[int x, int y] { get => values[x + y * width]; set => values[x + y * width] = value; }
}

public static class HashUtils
{
    public static string GetSha256Hash(string text) =>
        Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(text)));
}
