using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The game's window on this machine.</summary>
public sealed unsafe class Window : IPlatform, IDisposable
{
    const int FirstWidth = 1280, FirstHeight = 720;
    const double UsualRate = 60;

    readonly SDL_Window* handle;
    readonly SDL_GLContextState* context;
    readonly WindowPlace? place;
    readonly Events events;
    bool isShown;

    /// <param name="size">With a size it is drawn unseen, without any display.</param>
    public Window(string title, string dataFolder, (int Width, int Height)? size = null)
    {
        DataFolder = dataFolder;
        if (size is not null) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoStartException("start_no_display", SDL_GetError() ?? "");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        // macOS gives 3.3 only to those who want nothing older.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, 2);
        // Solid things have targets of their own.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);

        place = size is null ? new WindowPlace(Path.Combine(dataFolder, "window.txt")) : null;
        var (width, height) = size ?? place!.Size ?? (FirstWidth, FirstHeight);
        handle = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        context = handle is null ? null : SDL_GL_CreateContext(handle);
        if (context is null)
        {
            var missing = new NoStartException("start_no_graphics", SDL_GetError() ?? "");
            Dispose();
            throw missing;
        }
        if (place is not null)
        {
            SDL_SetWindowMinimumSize(handle, 480, 360);
            SDL_GL_SetSwapInterval(1);
        }
        events = new(handle);
        Measure();
    }

    public string DataFolder { get; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    public Insets SafeInsets { get; private set; }
    public bool IsOpen => !events.Quit;

    /// <summary>Nobody can see it: it's minimised, or others cover it.</summary>
    public bool IsHidden => isShown && (SDL_GetWindowFlags(handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>The machine has lost its picture since the last call of <see cref="Read"/>.</summary>
    public bool WantsPicture => events.Exposed;

    /// <summary>Seconds between two pictures on its display.</summary>
    public double FrameSeconds
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
            return 1 / (mode is not null && mode->refresh_rate > 1 ? mode->refresh_rate : UsualRate);
        }
    }

    public static string SystemLanguage => System.Globalization.CultureInfo.InstalledUICulture.Name is not "" and var name ? name : "en";
    public string Language => SystemLanguage;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool Typing
    {
        set { if (value) SDL_StartTextInput(handle); else SDL_StopTextInput(handle); }
    }

    /// <summary>Drawn unseen, it opens nothing.</summary>
    public bool Open(string address) =>
        place is not null && Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" && SDL_OpenURL(address);

    /// <summary>In a box, unless it's drawn unseen.</summary>
    public void Tell(string message)
    {
        Log.Warning(message);
        if (place is not null) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING, SDL_GetWindowTitle(handle), message, isShown ? handle : null);
    }

    public static nint Find(string function) => SDL_GL_GetProcAddress(function);

    /// <summary>What happened since the last call. The list is the same each time.</summary>
    public IReadOnlyList<InputEvent> Read()
    {
        Measure();
        var read = events.Read(Height);
        Measure();
        return read;
    }

    public void Resize(int width, int height)
    {
        SDL_SetWindowSize(handle, width, height);
        Measure();
    }

    /// <summary>Shows what has been drawn. The first time the window opens, with its picture in it.</summary>
    public void Show()
    {
        if (!isShown)
        {
            place?.Restore(handle);
            SDL_ShowWindow(handle);
        }
        isShown = true;
        SDL_GL_SwapWindow(handle);
    }

    /// <summary>Sleeps until something happens to it, and no longer than that.</summary>
    public static void Rest(double seconds) => SDL_WaitEventTimeout(null, (int)(seconds * 1000));

    /// <summary>What stands for it in the task bar.</summary>
    public void SetIcon(Pixels icon)
    {
        fixed (byte* pixels = icon.Rgba)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(handle, &width, &height);
        (Width, Height) = (width, height);
        SDL_Rect safe;
        if (!SDL_GetWindowSafeArea(handle, &safe)) return;
        int wide, high;
        SDL_GetWindowSize(handle, &wide, &high);
        float density = SDL_GetWindowPixelDensity(handle);
        SafeInsets = new(safe.x * density, safe.y * density, (wide - safe.x - safe.w) * density, (high - safe.y - safe.h) * density);
    }

    public void Dispose()
    {
        if (context is not null)
        {
            if (isShown) place?.Save(handle);
            SDL_GL_DestroyContext(context);
        }
        if (handle is not null) SDL_DestroyWindow(handle);
        SDL_Quit();
    }
}
