using ZKQuorl.Services;

namespace ZKQuorl;

public interface IScreenAnalytics;

/// <summary>Hands the analytics on to whoever reports screens.</summary>
public sealed class ScreenAnalytics(IAnalytics analytics) : IScreenAnalytics
{
    public IAnalytics Analytics { get; } = analytics;
}
