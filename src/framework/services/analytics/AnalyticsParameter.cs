using System.Globalization;

namespace ZKQuorl.Services;

public enum ParameterType { STRING = 0, DOUBLE = 1 }

/// <summary>One named text or number of an event. Whole numbers and yes or no travel as numbers, too.</summary>
public readonly struct AnalyticsParameter
{
    public readonly ParameterType parameterType;
    public readonly string parameterKey;
    public readonly object parameterValue;

    AnalyticsParameter(ParameterType type, string key, object value) =>
        (parameterType, parameterKey, parameterValue) = (type, key, value);

    public AnalyticsParameter(string key, string? value) : this(ParameterType.STRING, key, value ?? "null") { }
    public AnalyticsParameter(string key, double value) : this(ParameterType.DOUBLE, key, value) { }
    public AnalyticsParameter(string key, bool value) : this(key, value ? 1d : 0d) { }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{parameterKey}={parameterValue}");
}
