/*
 * Lets any object write to ZKDebug under the name of its class. Apart from LogColor, the methods
 * build their text with GetFormattedMessage, take the name from NameOf and pass both to the
 * ZKDebug method of the same level. Errors may put a status code before the text.
 */
namespace ZKQuorl;

/// <summary>Logging in the name of any object: its class is the source.</summary>
public static partial class Extensions
{
    /// <summary>
    /// The array is passed on as the argument list itself, not wrapped in another one. A
    /// SourceTypes value right after the message selects the overload below, so it can't serve as
    /// the first format argument here.
    /// </summary>
    public static void Log(this object logSource, string logMessage, params object?[]? formatParams) =>
        logSource.Log(logMessage, SourceTypes.Undefined, formatParams);

    public static void Log(this object logSource, string logMessage, SourceTypes srcType, params object?[]? formatParams) =>
        ZKDebug.Log(GetFormattedMessage(logMessage, formatParams), NameOf(logSource), srcType);

    public static void LogInfo(this object logSource, string logMessage, SourceTypes srcType, params object?[]? formatParams) =>
        ZKDebug.LogInfo(GetFormattedMessage(logMessage, formatParams), NameOf(logSource), srcType);

    public static void LogWarning(this object logSource, string logMessage, params object?[]? formatParams) =>
        logSource.LogWarning(logMessage, SourceTypes.Undefined, formatParams);

    public static void LogWarning(this object logSource, string logMessage, SourceTypes srcType, params object?[]? formatParams) =>
        ZKDebug.LogWarning(GetFormattedMessage(logMessage, formatParams), NameOf(logSource), srcType);

    public static void LogError(this object logSource, string errorMessage, params object?[]? formatParams) =>
        ZKDebug.LogError(GetFormattedMessage(errorMessage, formatParams), NameOf(logSource));

    /// <summary>
    /// A ZKStatusCode after the message lands here and isn't a format argument: "Code {0}" with OK
    /// and nothing more gives "Error: OK. Code {0}". The code is written even when it is UNDEFINED.
    /// </summary>
    public static void LogError(this object logSource, string errorMessage, ZKStatusCode errorCode, params object?[]? formatParams) =>
        ZKDebug.LogError($"Error: {errorCode}. {GetFormattedMessage(errorMessage, formatParams)}", NameOf(logSource));

    public static void LogError(this object logSource, string errorMessage, ZKStatusCode errorCode, SourceTypes srcType, params object?[]? formatParams) =>
        ZKDebug.LogError(WithCode(errorMessage, errorCode, formatParams), NameOf(logSource), srcType);

    public static void LogCritical(this object logSource, string errorMessage, ZKStatusCode errorCode, SourceTypes srcType, params object?[]? formatParams) =>
        ZKDebug.LogCritical(WithCode(errorMessage, errorCode, formatParams), NameOf(logSource), srcType);

    /// <summary>
    /// The text goes out as it is, without formatting, so braces in it need no care.
    /// </summary>
    public static void LogColor(this object logSource, string logMessage, string hexColor, SourceTypes srcType = SourceTypes.Undefined) =>
        ZKDebug.LogColor(logMessage, hexColor, NameOf(logSource), srcType);

    /// <summary>
    /// UNDEFINED leaves the code out but keeps the space: "lost" becomes " lost", and with
    /// ERROR_OPERATION "Error: ERROR_OPERATION. lost".
    /// </summary>
    static string WithCode(string message, ZKStatusCode code, object?[]? formatParams) =>
        $"{(code == ZKStatusCode.UNDEFINED ? "" : $"Error: {code}.")} {GetFormattedMessage(message, formatParams)}";

    static string NameOf(object logSource)
    {
        // An extension method can be called on null; this stops it with an ArgumentNullException
        // before GetType would fail.
        ArgumentNullException.ThrowIfNull(logSource);
        // This is the class at run time, so a call written in a base class logs the derived name.
        return logSource.GetType().Name;
    }

    /// <summary>Without arguments, braces stay as they are.</summary>
    static string GetFormattedMessage(string message, object?[]? formatParams) =>
        formatParams is null or [] ? message : string.Format(message, formatParams);
}
