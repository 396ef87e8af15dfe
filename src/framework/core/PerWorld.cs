namespace ZKQuorl;

/// <summary>A static that belongs to the running <see cref="World"/>: the next world starts with a new one.</summary>
public sealed class PerWorld<T>(Func<T> make)
{
    // It is set after the value, so that another thread never finds one without the other.
    volatile World? home;
    T? value;

    public T Value
    {
        get
        {
            if (home != World.Current) Value = make();
            return value!;
        }
        set => (this.value, home) = (value, World.Current);
    }
}
