using System.Text.Json;
using ZKQuorl;

namespace Local;

/// <summary>What a stand-in remembers from one start to the next, as a JSON file. Whatever is wrong with that, the game starts and goes on.</summary>
static class Notebook
{
    /// <summary>Null when there is nothing, or when a power cut has left only a part of it.</summary>
    public static T? Read<T>(string file) where T : class
    {
        T? kept = null;
        if (File.Exists(file)) Try(file, () => kept = JsonSerializer.Deserialize<T>(File.ReadAllText(file)));
        return kept;
    }

    public static void Write<T>(string file, T what) => Try(file, () => Replacement.WriteWhole(file, JsonSerializer.SerializeToUtf8Bytes(what)));

    static void Try(string file, Action action)
    {
        try { action(); }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { Log.Warning("It isn't remembered: " + e.Message, file); }
    }
}
