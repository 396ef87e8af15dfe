namespace ZKQuorl;

/// <summary>A clock that can be replaced where it is handed in.</summary>
public interface ITimeService
{
    DateTime UtcNow();
}

public sealed class NativeTimeService : ITimeService
{
    public static ITimeService Instance { get; } = new NativeTimeService();

    public DateTime UtcNow() => Time.UtcNow;
}
