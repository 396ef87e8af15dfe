namespace ZKQuorl;

/// <summary>Waits that go on while the game is closed: lives, offers, daily rewards. Times are UTC.</summary>
public interface IZKRealWorldClocks
{
    /// <summary>Replaces a clock of the same name.</summary>
    ZKClockInfo SetClock(string id, DateTime startTime, DateTime endTime);
    /// <summary>Starts now.</summary>
    ZKClockInfo SetClock(string id, double offsetInSeconds);
    ZKClockInfo? GetClock(string id);
    void RemoveClock(string id);
}

public sealed class ZKRealWorldClocks : IZKRealWorldClocks, IZKAppComponent
{
    const string PERSISTENT_KEY_NAME = "_ZKRealWorldClocks";

    Dictionary<string, ZKClockInfo> clocks = [];

    public static ZKRealWorldClocks Create()
    {
        var module = new ZKRealWorldClocks();
        module.Load();
        return module;
    }

    public ZKClockInfo SetClock(string id, DateTime startTime, DateTime endTime)
    {
        var clock = clocks[id] = new(id, startTime, endTime);
        Save();
        return clock;
    }

    public ZKClockInfo SetClock(string id, double offsetInSeconds)
    {
        var now = Time.UtcNow;
        return SetClock(id, now, now.AddSeconds(offsetInSeconds));
    }

    public ZKClockInfo? GetClock(string id) => clocks.GetValueOrDefault(id);

    public void RemoveClock(string id)
    {
        if (clocks.Remove(id)) Save();
        else this.Log("Cant remove unknown clock: {0}", id);
    }

    // It loads again after a save was restored: otherwise the old clocks would overwrite the restored ones.
    public void Initialize() => Load();
    public void Shutdown() => Save();
    public void ForcePersist() => Save();

    void Load() => clocks = ZKObjectSerializer.Instance.LoadAndDeserialize<Dictionary<string, ZKClockInfo>>(PERSISTENT_KEY_NAME)!;
    void Save() => ZKObjectSerializer.Instance.SerializeAndSave(PERSISTENT_KEY_NAME, clocks);
}
