namespace Engine;

/// <summary>A number that differs a little each time. It draws from the chance for looks, never from the rules'.</summary>
public readonly record struct Spread(float Low, float High)
{
    public float Pick() => Low == High ? Low : Random.Looks.Range(Low, High);

    public static Spread operator +(Spread spread, float by) => new(spread.Low + by, spread.High + by);

    public static implicit operator Spread(float always) => new(always, always);
    public static implicit operator Spread((float Low, float High) ends) => new(ends.Low, ends.High);
}
