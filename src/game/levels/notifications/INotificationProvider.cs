using ZKQuorl.Services;

namespace Lunvik.Levels;

/// <summary>Knows what the player should be reminded of.</summary>
public interface INotificationProvider
{
    /// <summary>Asked whenever the game loses focus.</summary>
    List<ZKLocalNotification> OnApplicationLoseFocusNotificationsList();
}
