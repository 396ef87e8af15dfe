namespace Engine;

/// <summary>The machine the game runs on: its window, its folders, its clipboard.</summary>
public interface IPlatform
{
    /// <summary>The window's size in pixels.</summary>
    int Width { get; }
    int Height { get; }

    /// <summary>Pixels that the machine keeps for itself: a notch, round corners.</summary>
    Insets SafeInsets { get; }

    /// <summary>Where this player's files go.</summary>
    string DataFolder { get; }

    /// <summary>The system's language, such as "pt-BR".</summary>
    string Language { get; }

    string Clipboard { get; set; }

    /// <summary>While it is on, keys arrive as typed text too.</summary>
    bool Typing { set; }

    /// <summary>Shows a web address in the player's own browser. False when there is none.</summary>
    bool Open(string address);

    /// <summary>Says something that can't wait for a screen of the game, and goes on when the player has read it.</summary>
    void Tell(string message);
}

public readonly record struct Insets(float Left, float Top, float Right, float Bottom);

/// <summary>A machine without a window, for tests and for levels that are played unseen.</summary>
public sealed class NoPlatform : IPlatform
{
    public int Width { get; set; } = 1920;
    public int Height { get; set; } = 1080;
    public Insets SafeInsets { get; set; }

    /// <summary>A new one unless given, and it goes with the program.</summary>
    public string DataFolder { get => field ??= Passing(); set; }

    public string Language { get; set; } = "en-US";
    public string Clipboard { get; set; } = "";
    public bool Typing { get; set; }
    public string? Opened { get; private set; }

    public string? Told { get; private set; }

    public void Tell(string message) => Told = message;

    public bool Open(string address)
    {
        Opened = address;
        return true;
    }

    static string Passing()
    {
        var folder = Directory.CreateTempSubdirectory("pricklepear").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try { Directory.Delete(folder, true); }
            catch (IOException) { }
        };
        return folder;
    }
}
