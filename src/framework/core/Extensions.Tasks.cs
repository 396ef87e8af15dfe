/*
 * Turns tasks into promises that settle through the main thread. ToPromise returns a pending
 * promise at once and hangs a continuation on the task; when the task ends, the continuation
 * passes a step to MainThread.Run, which first tries to reject the promise and otherwise resolves
 * it. The rejecting overloads share TryReject, so success, failure and cancellation are told apart
 * in one place.
 */
namespace ZKQuorl;

public static partial class Extensions
{
    /// <summary>Settles on the main thread, whatever thread the task ends on.</summary>
    public static Promise ToPromise(this Task task, string? taskDescription = null)
    {
        var promise = new Promise();
        WhenOver(task, () =>
        {
            if (!task.TryRejectPromise(taskDescription, promise)) promise.Resolve();
        });
        return promise;
    }

    public static Promise<T> ToPromise<T>(this Task<T> task, string? taskDescription = null)
    {
        var promise = new Promise<T>();
        WhenOver(task, () =>
        {
            // Result neither waits nor throws here: the task is over, and TryRejectPromise gives
            // false only when it completed successfully.
            if (!task.TryRejectPromise(taskDescription, promise)) promise.Resolve(task.Result);
        });
        return promise;
    }

    /// <summary>
    /// No continuation options are set, so this runs after success, failure and cancellation alike.
    /// The default scheduler keeps it independent of the caller's own.
    /// </summary>
    static void WhenOver(Task task, Action settle) => task.ContinueWith(_ => MainThread.Run(settle), TaskScheduler.Default);

    /// <summary>False when the task went well.</summary>
    public static bool TryRejectPromise(this Task task, string? taskDescription, Promise equivalentPromise) =>
        TryReject(task, taskDescription, equivalentPromise.Reject);

    public static bool TryRejectPromise<T>(this Task task, string? taskDescription, Promise<T> equivalentPromise) =>
        TryReject(task, taskDescription, equivalentPromise.Reject);

    static bool TryReject(Task task, string? taskDescription, Action<Exception> reject)
    {
        if (task.IsCompletedSuccessfully)
        {
            ZKDebug.Log("Task completed. Converting to promise.");
            return false;
        }
        var name = string.IsNullOrEmpty(taskDescription) ? "The task" : $"The task [{taskDescription}]";
        // A cancelled task holds no exception, so one is made. A failed one holds a list, of which
        // only the first goes on: with failures A and B, the promise gets A. The last case also
        // takes a task that has not ended yet.
        reject(task switch
        {
            { IsCanceled: true } => new ZKException(name + " has been cancelled", ZKStatusCode.OPERATION_CANCELLED),
            { Exception.InnerExceptions: [var first, ..] } => first,
            _ => Failure(name + " failed with an inconsistent state"),
        });
        return true;
    }

    /// <summary>
    /// A null promise is skipped, so callers need no check of their own.
    /// </summary>
    public static void Reject(this Promise? promise, string errorMessage) => promise?.Reject(Failure(errorMessage));
    public static void Reject<T>(this Promise<T>? promise, string errorMessage) => promise?.Reject(Failure(errorMessage));

    static ZKException Failure(string message) => new(message, ZKStatusCode.ERROR_OPERATION);
}
