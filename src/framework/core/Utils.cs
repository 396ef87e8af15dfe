using System.Numerics;
using System.Text;

namespace ZKQuorl;

/// <summary>Small things that all of the framework uses.</summary>
public static partial class Utils
{
    /// <summary>A shared builder for the main thread: clear it, fill it, take the text, and call nobody meanwhile.</summary>
    public static readonly StringBuilder STRING_BUILDER = new(1000);

    public static Camera? camera => Camera.Main;

    /// <summary>Half of what a camera without perspective sees.</summary>
    public static Vector2 GetCameraExtents()
    {
        if (camera is { FieldOfView: 0 } flat) return new(flat.HalfHeight * flat.Aspect, flat.HalfHeight);
        Engine.Log.Error("Camera is not orthographic!");
        return Vector2.Zero;
    }

    public static Vector2 GetCameraBoundsMin() => CameraPlace - GetCameraExtents();
    public static Vector2 GetCameraBoundsMax() => CameraPlace + GetCameraExtents();

    static Vector2 CameraPlace => camera is { } main ? new(main.Object.Position.X, main.Object.Position.Y) : Vector2.Zero;

    /// <summary>The argument after a name on the command line. It logs all of them, so none may be a secret.</summary>
    public static string GetCmdArg(string name, string defaultValue)
    {
        var arguments = Environment.GetCommandLineArgs();
        for (int i = 0; i < arguments.Length; i++)
        {
            Engine.Log.Info($"args[{i}] {arguments[i]}");
            if (arguments[i] != name) continue;
            if (i + 1 < arguments.Length) return arguments[i + 1];
            break;
        }
        Engine.Log.Error($"Error getting cmd arg {name}");
        return defaultValue;
    }

    public static bool GetCmdFlag(string name) => Environment.GetCommandLineArgs().Contains(name);

    public static void DispatchEvent(Action? action) => action?.Invoke();

    public static void DebugLog(params object?[] objects) => Engine.Log.Info(string.Concat(objects.Select(o => $"{o} ")));

    /// <summary>From the top down.</summary>
    public static void DebugStack<T>(Stack<T> stack, string name) =>
        Engine.Log.Info(name + "\n" + string.Concat(stack.Select(element => $"{element}\n")));
}
