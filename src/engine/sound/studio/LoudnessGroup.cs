namespace Engine;

/// <summary>Sounds that should be equally loud, how loud that is in dB, and where their peaks are softened.</summary>
public sealed record LoudnessGroup(string Name, double Loudness, double Ceiling)
{
    /// <summary>How far a sound may lie from its group.</summary>
    public const double Range = 3;

    public static readonly LoudnessGroup Touch = new("touch", -23, -7);

    static readonly LoudnessGroup[] all = [Touch, new("match", -19, -5.5), new("power", -17, -4.5), new("reward", -18, -5), new("sting", -16, -3), new("music", -23, -2)];

    public bool IsMusic => Name == "music";

    public static LoudnessGroup Named(string name) =>
        all.FirstOrDefault(g => g.Name == name) ?? throw new FormatException($"no group '{name}': take {string.Join(", ", all.Select(g => g.Name))}");
}
