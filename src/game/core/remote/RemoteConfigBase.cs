namespace Lunvik.Core;

public interface IRemoteConfigBase<T> where T : class
{
    bool RemoteConfigLoadedSuccessfully();
    T? GetRemoteValues();
}

/// <summary>One value that can be changed from outside. It is read once: what arrives later counts for readers made later.</summary>
public abstract class RemoteConfigBase<T> : IRemoteConfigBase<T> where T : class
{
    protected readonly T? remoteValues;

    protected RemoteConfigBase(string remoteKey)
    {
        remoteValues = GameServices.GetService<IRemoteConfig>()?.GetValue<T>(remoteKey);
        if (remoteValues is null) this.LogError("Failed to load [{0}] remote config.", remoteKey);
    }

    public bool RemoteConfigLoadedSuccessfully() => remoteValues is not null;
    public T? GetRemoteValues() => remoteValues;
}
