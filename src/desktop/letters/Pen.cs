using System.Globalization;

namespace Desktop;

/// <summary>What makes a weight of the typeface out of its skeletons. The head of the typeface's file explains each number.</summary>
sealed record Pen(
    float Wide, float High, float Stretch, float Round, float Square, float Flare, float Dot, float Gap, float Space, float Lift)
{
    public static Pen Read(string[] words)
    {
        var numbers = new Dictionary<string, float>();
        for (int i = 2; i + 1 < words.Length; i += 2) numbers[words[i]] = Number(words[i + 1]);
        float At(string name) => numbers.TryGetValue(name, out float value) ? value : throw new InvalidDataException($"pen {words[1]} has no {name}");
        return new(At("wide"), At("high"), At("stretch"), At("round"), At("square"), At("flare"), At("dot"), At("gap"), At("space"), At("lift"));
    }

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
