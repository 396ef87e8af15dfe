/*
 * Lays out two cards side by side, one for each save, and fills in their times. ShowInformation
 * passes both headers through SetInformation and writes the results into the two texts that Build
 * found by name. The cards' buttons do nothing by themselves: the conflict view ties them to its
 * own methods.
 */
namespace ZKQuorl;

/// <summary>Shows when each of the two saves was made.</summary>
public sealed class DefaultCloudSaveResolveConflictPopup : Component
{
    public required Text LocalInformation { get; init; }
    public required Text RemoteInformation { get; init; }

    public void Show() => Object.Active = true;
    public void Hide() => Object.Active = false;

    /// <summary>
    /// A header with the default timestamp reads "?" instead of a date in the year 1. Any other is
    /// marked as UTC before it's converted, since ConvertTimeFromUtc throws on a local time: 14:00
    /// becomes 16:00 for a player two hours ahead.
    /// </summary>
    public void ShowInformation(ISaveFileHeader local, ISaveFileHeader remote) =>
        (LocalInformation.Value, RemoteInformation.Value) = (SetInformation(local), SetInformation(remote));

    /// <summary>The time on the player's own clock, as the player writes it.</summary>
    public string SetInformation(ISaveFileHeader header) => header.UtcTimestamp == default ? "?" :
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(header.UtcTimestamp, DateTimeKind.Utc), World.Current.Calendar.LocalTimeZone)
            .ToString("G", Localisation.Culture)
            // Some languages write a narrow one, which our typeface doesn't have.
            .Replace('\u202f', ' ');

    internal static SceneObject Build()
    {
        // The name goes to the button, and the conflict view looks its buttons up by it. Both
        // texts are called Time, so each must be looked up within its own card.
        SceneObject Save(string name, string title, string icon) => Kit.Card(CardLook.Plain, 420, 510,
            Kit.Label(title, 48).Fitting(380).Hold(Anchor.Top, 0, -30),
            Kit.Picture(icon, 160).Hold(Anchor.Top, 0, -100),
            Kit.Sentence("", 36, 380).Named("Time").Aligned(Anchor.Middle).Hold(Anchor.Top, 0, -276),
            Kit.Button("save_choose", Look.Green, 300, 112).Named(name).Hold(Anchor.Bottom, 0, 30));
        var (local, remote) = (Save("Local", "save_here", "icons/house"), Save("Remote", "save_online", "icons/map"));
        return Kit.Popup("save_conflict", Kit.Row(40, local, remote))
            .With(_ => new DefaultCloudSaveResolveConflictPopup { LocalInformation = local.Text("Time"), RemoteInformation = remote.Text("Time") });
    }
}
