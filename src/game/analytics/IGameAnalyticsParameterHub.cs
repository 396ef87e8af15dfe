using ZKQuorl.Services;

namespace Lunvik.Analytics;

/// <summary>Knows by name the values that many events share, and asks for each only when it is sent.</summary>
public interface IGameAnalyticsParameterHub
{
    /// <summary>False when the name is taken: the first provider stays.</summary>
    bool RegisterParameterAction(string key, Func<object?> function);
    bool UnregisterParameterAction(string key);
    /// <summary>Asking may count: the house numbers its stories by it.</summary>
    object? GetKeyValue(string key);
    /// <summary>Whole numbers, doubles and texts are added; what has no value or is anything else stays out.</summary>
    void FillMultipleAnalyticsParameters(IReadOnlyList<string>? keys, List<AnalyticsParameter> analyticsParameters);
}
