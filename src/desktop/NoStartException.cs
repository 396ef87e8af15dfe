using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The game can't start on this machine. The player reads a text of the game's, and below it what the machine says.</summary>
public sealed class NoStartException(string term, params string[] details) : Exception(string.Join('\n', [Localisation.Text(term), .. details]))
{
    /// <summary>Tells it in a box, if that works, and on the console.</summary>
    public unsafe void Tell(string title)
    {
        Console.Error.WriteLine(Message);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Message, null);
    }
}
