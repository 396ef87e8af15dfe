using System.Numerics;

namespace Content.Tests;

/// <summary>Splits a stretch of sound into its pitches. The length is a power of two.</summary>
static class Fourier
{
    public static void Transform(Complex[] x)
    {
        int n = x.Length;
        for (int i = 1, j = 0; i < n; i++)
        {
            int bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (x[i], x[j]) = (x[j], x[i]);
        }
        for (int size = 2; size <= n; size <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / size);
            for (int i = 0; i < n; i += size)
            {
                Complex w = 1;
                for (int j = 0; j < size / 2; j++, w *= turn)
                {
                    Complex a = x[i + j], b = x[i + j + size / 2] * w;
                    x[i + j] = a + b;
                    x[i + j + size / 2] = a - b;
                }
            }
        }
    }
}
