using System.Globalization;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Lets the window come back where the player left it.</summary>
sealed unsafe class WindowPlace
{
    // How the last number of the file tells whether it filled the screen.
    const int Small = 0, Full = 1, Maximised = 2;
    // Nobody tells how high it will be before the window is there.
    const int TitleBar = 32;

    readonly string file;
    readonly int[] kept = [];

    public WindowPlace(string file)
    {
        this.file = file;
        try
        {
            if (!File.Exists(file)) return;
            int[] read = [.. File.ReadAllText(file).Split(' ').Select(n => int.Parse(n, CultureInfo.InvariantCulture))];
            if (read is not [var x, var y, var width and > 0, var height and > 0, var size]) return;
            (x, y, width, height) = OnScreen((x, y, width, height));
            kept = [x, y, width, height, size];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            Log.Warning($"The window's last place can't be read from {file}", null, e);
        }
    }

    public (int Width, int Height)? Size => kept is [_, _, var width, var height, _] ? (width, height) : null;

    public void Restore(SDL_Window* window)
    {
        if (kept is not [var x, var y, var width, var height, var size])
        {
            SDL_GetWindowPosition(window, &x, &y);
            SDL_GetWindowSize(window, &width, &height);
            size = Small;
        }
        var (left, top, wide, high) = OnScreen((x, y, width, height));
        SDL_SetWindowSize(window, wide, high);
        SDL_SetWindowPosition(window, left, top);
        if (size == Full) SDL_SetWindowFullscreen(window, true);
        if (size == Maximised) SDL_MaximizeWindow(window);
    }

    static (int X, int Y, int Width, int Height) OnScreen((int X, int Y, int Width, int Height) window)
    {
        var middle = new SDL_Point { x = window.X + window.Width / 2, y = window.Y + window.Height / 2 };
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetDisplayForPoint(&middle), &room) ? Fit(window, (room.x, room.y + TitleBar, room.w, room.h - TitleBar)) : window;
    }

    /// <summary>The screen it stood on may have become smaller, or be gone: all of it lies on the one that is there.</summary>
    internal static (int X, int Y, int Width, int Height) Fit((int X, int Y, int Width, int Height) window, (int X, int Y, int Width, int Height) screen)
    {
        var (width, height) = (Math.Min(window.Width, screen.Width), Math.Min(window.Height, screen.Height));
        return (Math.Clamp(window.X, screen.X, screen.X + screen.Width - width), Math.Clamp(window.Y, screen.Y, screen.Y + screen.Height - height), width, height);
    }

    public void Save(SDL_Window* window)
    {
        int size = Is(window, SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) ? Full : Is(window, SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? Maximised : Small;
        // Only after it is small again does it tell the place to come back to.
        if (size == Full) SDL_SetWindowFullscreen(window, false);
        SDL_SyncWindow(window);
        if (Is(window, SDL_WindowFlags.SDL_WINDOW_MAXIMIZED)) SDL_RestoreWindow(window);
        SDL_SyncWindow(window);
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, string.Join(' ', x, y, width, height, size));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"The window's place can't be kept in {file}", null, e); }
    }

    static bool Is(SDL_Window* window, SDL_WindowFlags state) => (SDL_GetWindowFlags(window) & state) != 0;
}
