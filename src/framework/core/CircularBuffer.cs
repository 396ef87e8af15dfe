using System.Collections;

namespace ZKQuorl;

/// <summary>Keeps the newest items, oldest first: when it is full, each new one takes the place of the oldest.</summary>
public sealed class CircularBuffer<T> : IEnumerable<T>
{
    readonly T[] data;
    int index;
    bool loop;

    public CircularBuffer(int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(capacity);
        data = new T[capacity];
    }

    public int Count => loop ? data.Length : index;
    internal int FirstElementIndex => loop ? index : 0;

    public bool IsEmpty() => Count == 0;

    public void Add(T element)
    {
        data[index++] = element;
        if (index < data.Length) return;
        index = 0;
        loop = true;
    }

    /// <summary>The places from <paramref name="start"/> up to but not including <paramref name="end"/>, read when they are asked for.</summary>
    public IEnumerable<T> GetInterval(int start, int end)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(start);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(end, Count);
        if (end < start) throw new ArgumentException("end must have greater index than start");
        return Read(start, end);
    }

    IEnumerable<T> Read(int start, int end)
    {
        for (int i = start; i < end; i++) yield return At(i);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (int i = 0; i < Count; i++) yield return At(i);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    T At(int place) => data[(place + FirstElementIndex) % data.Length];
}
