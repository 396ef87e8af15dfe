namespace ZKQuorl;

public static class MathExtensions
{
    const double Share = 1e-6, Smallest = 8 * float.Epsilon;

    /// <summary>Equal but for the last digits.</summary>
    public static bool Approximately(double a, double b) => Math.Abs(b - a) < Math.Max(Share * Math.Max(Math.Abs(a), Math.Abs(b)), Smallest);

    public static bool Approximately(float a, float b) => Approximately((double)a, b);
}
