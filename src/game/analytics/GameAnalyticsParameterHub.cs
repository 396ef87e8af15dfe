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

public sealed class GameAnalyticsParameterHub : IGameAnalyticsParameterHub
{
    const string Taken = "[GameAnalyticsParameterHub] Key already registered. Key={0}", Missing = "[GameAnalyticsParameterHub] Key not found. Key={0}";

    readonly Dictionary<string, Func<object?>> parametersActions = [];

    public bool RegisterParameterAction(string key, Func<object?> function)
    {
        if (parametersActions.TryAdd(key, function)) return true;
        ZKDebug.Log(string.Format(Taken, key));
        return false;
    }

    public bool UnregisterParameterAction(string key)
    {
        if (parametersActions.Remove(key)) return true;
        ZKDebug.Log(string.Format(Missing, key));
        return false;
    }

    public object? GetKeyValue(string key)
    {
        if (parametersActions.TryGetValue(key, out var function)) return function();
        ZKDebug.Log(string.Format(Missing, key));
        return null;
    }

    public void FillMultipleAnalyticsParameters(IReadOnlyList<string>? keys, List<AnalyticsParameter> analyticsParameters)
    {
        if (keys is null) return;
        analyticsParameters.ThrowIfNull(nameof(analyticsParameters));
        foreach (string key in keys)
            switch (GetKeyValue(key))
            {
                case int number: analyticsParameters.Add(new(key, number)); break;
                case double number: analyticsParameters.Add(new(key, number)); break;
                case string text: analyticsParameters.Add(new(key, text)); break;
            }
    }
}
