using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Turns the machine's events into the engine's. Every press arrives, however short.</summary>
sealed unsafe class Events(SDL_Window* window)
{
    readonly List<InputEvent> read = [];
    readonly Dictionary<ulong, int> fingers = [];

    public bool Quit { get; private set; }

    /// <summary>The window's picture was lost since the last reading.</summary>
    public bool Exposed { get; private set; }

    public List<InputEvent> Read(int height)
    {
        read.Clear();
        Exposed = false;
        float density = SDL_GetWindowPixelDensity(window);
        Vector2 At(float x, float y) => new(x * density, height - y * density);

        SDL_Event e;
        while (SDL_PollEvent(&e))
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    Quit = true;
                    read.Add(new(InputKind.Quit));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: Exposed = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: read.Add(new(InputKind.Focus)); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: read.Add(new(InputKind.Blur)); break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: read.Add(new(InputKind.Down, At(e.button.x, e.button.y), Button(e.button.Button))); break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: read.Add(new(InputKind.Up, At(e.button.x, e.button.y), Button(e.button.Button))); break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION: read.Add(new(InputKind.Move, At(e.motion.x, e.motion.y))); break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: read.Add(new(InputKind.Wheel, At(e.wheel.mouse_x, e.wheel.mouse_y), Amount: e.wheel.y)); break;
                case SDL_EventType.SDL_EVENT_FINGER_DOWN: Finger(InputKind.Down, e.tfinger, height); break;
                case SDL_EventType.SDL_EVENT_FINGER_MOTION: Finger(InputKind.Move, e.tfinger, height); break;
                case SDL_EventType.SDL_EVENT_FINGER_UP: Finger(InputKind.Up, e.tfinger, height); break;
                case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Finger(InputKind.Cancel, e.tfinger, height); break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT: read.Add(new(InputKind.Text, Text: e.text.GetText())); break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11:
                    if (!e.key.repeat) SwitchFullScreen();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN: Key(InputKind.KeyDown, e.key); break;
                case SDL_EventType.SDL_EVENT_KEY_UP: Key(InputKind.KeyUp, e.key); break;
            }
        return read;
    }

    void SwitchFullScreen() =>
        SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    static int Button(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_RIGHT => InputEvent.RightButton,
        SDLButton.SDL_BUTTON_MIDDLE => InputEvent.MiddleButton,
        _ => InputEvent.Mouse,
    };

    // The machine's numbers are long and differ for each touch: ours are 1, 2, 3.
    void Finger(InputKind kind, SDL_TouchFingerEvent e, int height)
    {
        ulong id = (ulong)e.fingerID;
        if (!fingers.TryGetValue(id, out int finger))
        {
            finger = 1;
            while (fingers.ContainsValue(finger)) finger++;
            fingers[id] = finger;
        }
        if (kind is InputKind.Up or InputKind.Cancel) fingers.Remove(id);
        int wide, high;
        SDL_GetWindowSizeInPixels(window, &wide, &high);
        read.Add(new(kind, new(e.x * wide, height - e.y * high), finger));
    }

    void Key(InputKind kind, SDL_KeyboardEvent e)
    {
        var key = Keys.Of(e.key);
        if (key != Engine.Key.None) read.Add(new(kind, Key: key, Amount: e.repeat ? 1 : 0));
    }
}
