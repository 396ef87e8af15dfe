namespace ZKQuorl.Services;

/// <summary>A reminder that the player's machine shows later, also when the game is closed.</summary>
public sealed class ZKLocalNotification
{
    public int id;
    /// <summary>What it reminds of, as reported when it is tapped.</summary>
    public string type = "";
    public string title = "";
    public string message = "";
    public long secondsToTrigger;
    /// <summary>Local time, in ticks; set when it is sent.</summary>
    public long fireDate;
    public string soundName = "";

    public ZKLocalNotification() { }

    public ZKLocalNotification(int id, string title, string message, long secondsToTrigger, string type)
    {
        if (id < 0)
        {
            ZKDebug.LogError("[ZKLocalNotification] Cant create a notification with a negative id!");
            return;
        }
        this.id = id;
        this.title = title;
        this.message = message;
        this.secondsToTrigger = secondsToTrigger;
        this.type = type;
    }

    public override string ToString() =>
        $"[ZKLocalNotification: id={id}, type={type}, title={title}, message={message}, secondsToTrigger={secondsToTrigger}, fireDate={fireDate}, soundName={soundName}]";
}
