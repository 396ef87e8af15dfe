namespace Engine;

/// <summary>Sounds that should be equally loud, how loud that is in dB, and where their peaks are softened.</summary>
public sealed record LoudnessGroup(string Name, double Loudness, double Ceiling)
{
    /// <summary>How far a sound may lie from its group.</summary>
    public const double Range = 3;

    public static readonly LoudnessGroup Touch = new("touch", -23, -7);

    static readonly LoudnessGroup[] all = [Touch, new("match", -18, -4.5), new("power", -15, -2.5), new("reward", -17, -4), new("sting", -15, -2), new("music", -25, -2)];

    public bool IsMusic => Name == "music";

    public static LoudnessGroup Named(string name) =>
        all.FirstOrDefault(g => g.Name == name) ?? throw new FormatException($"no group '{name}': take {string.Join(", ", all.Select(g => g.Name))}");
}
