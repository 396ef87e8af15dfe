namespace Lunvik.Persistence;

/// <summary>Things that are bought or given once each. The purse and the list of them lie in two files: if only the purse could be written, it knows the last one.</summary>
public sealed class PaidOnce<T>(string key, Predicate<T> isNoted, Action<T> note)
{
    /// <summary>Notes what only the purse knows. False while that can't be written.</summary>
    public bool Finish() => !ZKPlayerPrefs.Instance.TryGet<T>(key, out var last) || Note(last!);

    bool Note(T what)
    {
        if (!isNoted(what)) note(what);
        return isNoted(what);
    }

    /// <summary>False when nothing has been paid, as what it is for was noted before, or can't be kept.</summary>
    public bool Pay(ICreditsSystem credits, T what, Action pay)
    {
        if (!Finish() || isNoted(what)) return false;
        bool isPaid = credits.SaveOrTakeBack(() =>
        {
            pay();
            ZKPlayerPrefs.Set(key, what);
        });
        if (isPaid) Note(what);
        return isPaid;
    }
}
