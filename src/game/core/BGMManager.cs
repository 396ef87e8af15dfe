namespace Lunvik.Core;

public interface IBGMManager
{
    /// <summary>A second one under the same key is ignored.</summary>
    void AddBGMHandle(string key, ZKAudioHandle handle);
    void ResumeBGM(string key);
    void PauseBGM(string key);
    void StopBGM(string key);
    bool HasBGM(string key);
}

/// <summary>Knows the music that plays, so that others than who began it can halt it.</summary>
public sealed class BGMManager : IBGMManager
{
    readonly Dictionary<string, ZKAudioHandle> bgmMap = [];

    public void AddBGMHandle(string key, ZKAudioHandle handle)
    {
        if (!bgmMap.TryAdd(key, handle)) this.Log("[BGMManager] Failed AddBGMHandle. Key={0} already found.", key);
    }

    public void ResumeBGM(string key) => GetHandle(key)?.Resume();
    public void PauseBGM(string key) => GetHandle(key)?.Pause();

    public void StopBGM(string key)
    {
        var handle = GetHandle(key);
        bgmMap.Remove(key);
        // A restart has silenced the music already.
        if (handle is not null && !handle.IsStopped()) handle.Stop();
    }

    public bool HasBGM(string key) => bgmMap.ContainsKey(key);

    ZKAudioHandle? GetHandle(string key)
    {
        if (bgmMap.TryGetValue(key, out var handle)) return handle;
        this.Log("Handle not found");
        return null;
    }
}
