namespace Match3Base;

// What the framework's services will offer under the same names; this file goes when they do.

public enum ZKCreditType
{
    HC, SC, in_remove_equal, in_remove_single, in_remove_cross,
    pre_row_column, pre_double_area_2, pre_area_2_remove_equal, Lives, infinity_lives, inspiration,
}

public interface ICredits
{
    double GetCreditValue(string creditName);
    void AddCredits(string creditName, double value, string source);
    void SubtractCredits(string creditName, double value, string source);
}

public interface IAnalytics
{
    void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters);
}

public readonly struct AnalyticsParameter(string key, object value)
{
    public AnalyticsParameter(string key, string? value) : this(key, (object)(value ?? "null")) { }
    public AnalyticsParameter(string key, double value) : this(key, (object)value) { }
    public AnalyticsParameter(string key, bool value) : this(key, value ? 1d : 0d) { }

    public readonly string parameterKey = key;
    public readonly object parameterValue = value;

    public override string ToString() => FormattableString.Invariant($"{parameterKey}={parameterValue}");
}
