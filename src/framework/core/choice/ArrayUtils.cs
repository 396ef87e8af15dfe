namespace ZKQuorl;

public static class ArrayUtils
{
    /// <summary>Every order is equally likely.</summary>
    public static void ShuffleArray<T>(IList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int j = Random.Range(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>As JSON, with single quotes.</summary>
    public static string ArrayToString<T>(IList<T> list) => Json.Write(list).Replace('"', '\'');

    /// <summary>Sorts downwards and never calls two keys equal, so a sorted map keeps both.</summary>
    public sealed class DuplicateKeyComparer<T> : IComparer<T> where T : IComparable<T>
    {
        public int Compare(T? x, T? y)
        {
            int order = -Comparer<T>.Default.Compare(x, y);
            return order == 0 ? 1 : order;
        }
    }
}
