/*
 * Holds the key texts on which separate classes must agree. Event classes write some of them into
 * their own values and hand others to the parameter hub, which finds a provider only by the exact
 * text, so whoever registers a value must use the same key. UserPropertyManager uses a further
 * group as names of player properties.
 */
namespace Lunvik.Analytics;

/// <summary>The names of values that several events carry, and of what is known of a player.</summary>
public static class AnalyticsConstants
{
    public const string HOUSE_UID = "house_uid", HOUSE_ORDER = "house_order", HOUSE_COMPLETION = "house_completion";
    public const string ROOM_UID = "room_uid", ROOM_ORDER = "room_order", ROOM_GLOBAL_ORDER = "room_global_order", ROOM_COMPLETION = "room_completion";
    public const string SLOT_UID = "slot_uid";

    /// <summary>
    /// The stage progression event asks the hub for these six, so they need registered providers to
    /// show up in it.
    /// </summary>
    public const string LAST_UNLOCKED_HOUSE_ID = "last_unlocked_house_id", LAST_UNLOCKED_HOUSE_ORDER = "last_unlocked_house_order";
    public const string LAST_UNLOCKED_HOUSE_COMPLETION = "last_unlocked_house_completion";
    public const string LAST_UNLOCKED_ROOM_ID = "last_unlocked_room_id", LAST_UNLOCKED_ROOM_GLOBAL_ORDER = "last_unlocked_room_global_order";
    public const string LAST_UNLOCKED_ROOM_COMPLETION = "last_unlocked_room_completion";

    /// <summary>
    /// The first two serve twice: as hub keys for events and as names of player properties. A new
    /// text here changes both.
    /// </summary>
    public const string CURRENT_SC = "current_sc", CURRENT_HC = "current_hc", CURRENT_LIVES = "lives";
    public const string STAGE_POSITION = "stage_position";
    /// <summary>
    /// The narrative events write the same text out themselves, so a change here doesn't reach
    /// them.
    /// </summary>
    public const string CURRENT_HOUSE_NARRATIVE_ORDER = "narrative_order";
    public const string MILLISECONDS_DISPLAYED = "milliseconds_displayed";

    public const string MATCH3_STAGE_POSITION_USER_PROPERTY = "m3_game_level";
    public const string MATCH3_BOOSTER_VALUES_USER_PROPERTY = "boosters_values";
    public const string LAST_UNLOCKED_HOUSE_USER_PROPERTY = "last_house_unlocked";
    public const string LAST_UNLOCKED_ROOM_USER_PROPERTY = "last_room_unlocked";
    public const string LAST_UNLOCKED_ROOM_SLOT_STATUS_USER_PROPERTY = "slots_status";
    public const string GLOBAL_REWARD_LEVEL_USER_PROPERTY = "deco_reward_lvl";
    public const string NEXT_REWARD_PENDING_SLOTS = "deco_reward_pending";
}
