/*
 * When the app loses focus, makes one reminder for each offer that has started and is neither
 * bought nor over, from its saved start time. The controller sets Offers after construction; until
 * then there are none.
 */
using Lunvik.Levels;
using static Lunvik.SpecialProductOffer.SpecialProductOfferModel;

namespace Lunvik.SpecialProductOffer.LocalNotification;

/// <summary>Reminds the player of each offer that runs, shortly before its end.</summary>
public sealed class SpecialProductOfferNotificationProvider : INotificationProvider
{
    /// <summary>
    /// In seconds. With 600 left and a lead of 30 minutes, 600 - 1800 would lie in the past, so 5
    /// is taken.
    /// </summary>
    const int Soonest = 5;

    public SpecialProductOfferNotificationProvider(ILocalNotificationController? reminders) => reminders?.RegisterNotificationProvider(this);

    public IReadOnlyDictionary<string, SpecialProductOfferConfig> Offers { get; set; } = new Dictionary<string, SpecialProductOfferConfig>();

    public List<ZKLocalNotification> OnApplicationLoseFocusNotificationsList()
    {
        List<ZKLocalNotification> reminders = [];
        foreach (var (id, config) in Offers)
        {
            int left = TimesOf(id, config).OfferRemainingTimeInSec;
            if (!HasStarted(id) || IsOver(id) || left <= 0) continue;
            reminders.Add(new(1, Localisation.Text("game_name"), Localisation.Text("starter_bundle_expiring_notification"),
                Math.Max(left - config.offerEndNotificationTimeInMinutes * 60, Soonest), id));
        }
        return reminders;
    }
}
