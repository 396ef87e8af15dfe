/*
 * Carries the outcome of framework operations as a status code with a message: in an exception, in
 * event arguments, or through a listener that is called for success or failure.
 */
namespace ZKQuorl;

/// <summary>
/// UNDEFINED comes first and is therefore zero, the value an ErrorEventArgs gets when it is made
/// without arguments.
/// </summary>
public enum ZKStatusCode { UNDEFINED, OK, ERROR_NO_INTERNET, ERROR_OPERATION, OPERATION_CANCELLED, FILE_NOT_FOUND }

/// <summary>What promises of the framework are rejected with.</summary>
public class ZKException(string message, ZKStatusCode errorCode, Exception? innerException = null) : Exception(message, innerException)
{
    public ZKStatusCode ErrorCode { get; } = errorCode;
}

public sealed class ErrorEventArgs(ZKStatusCode statusCode = default, string? errorMessage = null) : EventArgs
{
    public ZKStatusCode StatusCode { get; set; } = statusCode;
    public string? ErrorMessage { get; set; } = errorMessage;
}

/// <summary>
/// T only goes in, so a listener for a base class can stand in for one of a derived class.
/// </summary>
public interface IZKResultListener<in T>
{
    void OnSuccess(T result);
    void OnFail(ZKStatusCode errorCode, string errorMessage);
}

public sealed class ActionResultListener<T>(Action<T> successCallback, Action<ZKStatusCode, string> errorCallback) : IZKResultListener<T>
{
    /// <summary>
    /// Both callbacks are checked at construction, so the calls below need no null check.
    /// </summary>
    readonly Action<T> successCallback = successCallback ?? throw new ArgumentNullException(nameof(successCallback));
    readonly Action<ZKStatusCode, string> errorCallback = errorCallback ?? throw new ArgumentNullException(nameof(errorCallback));

    public void OnSuccess(T result) => successCallback(result);
    public void OnFail(ZKStatusCode errorCode, string errorMessage) => errorCallback(errorCode, errorMessage);
}
