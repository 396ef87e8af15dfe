using System.Globalization;

namespace ZKQuorl;

/// <summary>What sets this machine apart from others.</summary>
public static class Device
{
    const string Key = "device_id";

    /// <summary>Made at the first start on this machine; it says nothing about the player.</summary>
    public static string UniqueIdentifier
    {
        get
        {
            if (Preferences.Get(Key, "") is { Length: > 0 } known) return known;
            string id = Guid.NewGuid().ToString("N");
            Preferences.Set(Key, id);
            return id;
        }
    }

    /// <summary>The system's language by its English name, such as "Portuguese".</summary>
    public static string Language
    {
        get
        {
            var culture = CultureInfo.GetCultureInfo(World.Current.Platform.Language);
            return (culture.IsNeutralCulture ? culture : culture.Parent).EnglishName;
        }
    }
}
