using System.Text.Json;

namespace ZKQuorl;

public static class JsonUtils
{
    /// <summary>Null, and an error in the log, for text that can't be read as a T.</summary>
    public static T? DeserializeObject<T>(string json)
    {
        try { return Json.Read<T>(json); }
        catch (JsonException e)
        {
            ZKDebug.LogError(e.Message);
            return default;
        }
    }
}
