namespace Match3Base;

/// <summary>Draws pieces by weight. For one draw a missing colour and a repeated one can be made likelier.</summary>
public sealed class DynamicWeightedRandomPiece
{
    const int None = -1;

    readonly int[] ids, weights;
    readonly int weightSum;
    readonly float missingShare;

    /// <summary>The order of the weights belongs to the result of a seed.</summary>
    public DynamicWeightedRandomPiece(Dictionary<int, int> weights, int minDropProbability)
    {
        ids = [.. weights.Keys];
        this.weights = [.. weights.Values];
        weightSum = this.weights.Sum();
        missingShare = minDropProbability / 100f;
    }

    public int GetDefaultRandomPieceId(int seed) => GetItem(None, None, seed);

    /// <summary>0 when nothing could be drawn.</summary>
    public int GetItem(int missingPieceId, int doubledPieceId, int seed)
    {
        if (seed != None) Random.Seed(seed);
        var (missing, doubled) = (Array.IndexOf(ids, missingPieceId), Array.IndexOf(ids, doubledPieceId));
        var (missingWeight, doubledWeight, sum) = Weigh(missingPieceId, doubledPieceId, missing, doubled);

        int left = Random.Range(0, sum);
        for (int i = 0; i < ids.Length; i++)
        {
            int weight = i == missing ? missingWeight : i == doubled ? doubledWeight : weights[i];
            if (weight > left) return ids[i];
            left -= weight;
        }
        return 0;
    }

    /// <summary>The doubled piece gets half of all, the missing one its share.</summary>
    (int Missing, int Doubled, int Sum) Weigh(int missingId, int doubledId, int missing, int doubled)
    {
        if (missingId == None && doubledId == None) return (0, 0, weightSum);
        float others = weightSum - (missing >= 0 ? weights[missing] : 0) - (doubled >= 0 ? weights[doubled] : 0);
        float share = missingShare, odds = share / (1 - share);
        int doubledWeight = doubledId == None ? 0 : Nearest(missingId == None ? others : (others * odds + others) * .5f / (.5f - .5f * odds));
        int missingWeight = missingId == None ? 0 : Nearest(share * (others + doubledWeight) / (1 - share));
        return (missingWeight, doubledWeight, (int)others + doubledWeight + missingWeight);
    }

    static int Nearest(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);
}
