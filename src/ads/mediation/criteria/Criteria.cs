namespace ZKQuorl.Ads.Mediation;

static class Criteria
{
    /// <summary>Asks them all, also when one says no: the reports tell every answer. One that fails says no, too.</summary>
    public static bool AllAgree<T, TType>(this IEnumerable<T> criteria, object asker, Func<T, TType> typeOf, Func<T, bool> ask,
        out IReadOnlyDictionary<TType, bool> answers)
        where TType : notnull
    {
        bool all = true;
        Dictionary<TType, bool> given = [];
        foreach (var criterion in criteria)
        {
            var type = typeOf(criterion);
            try { given[type] = ask(criterion); }
            catch (Exception e)
            {
                given[type] = false;
                asker.LogError("Checking criterion {0} caused an exception with the following message: {1}", type, e.Message);
            }
            all &= given[type];
        }
        answers = given;
        return all;
    }
}
