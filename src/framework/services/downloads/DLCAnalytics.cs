/*
 * Turns the steps of a download into named events for IAnalytics, without keeping anything between
 * calls. DLCManager reports on metadata, DLCRequest on the content itself; a failed content
 * download sends both the error event and the download event.
 */
namespace ZKQuorl.Services;

/// <summary>Reports how downloads go.</summary>
public interface IDLCAnalytics
{
    void LogMetadataDownload(string dlcName, string dlcRequestId, TimeSpan downloadTime, string? errorCode, string? httpStatus);
    void LogContentError(string dlcName, string dlcRequestId, string? reason);
    /// <summary>
    /// DLCRequest passes -1 as lastProgress when a download fails before its first stall check.
    /// </summary>
    void LogContentDownload(string dlcName, float dlcSize, TimeSpan downloadTime, string? httpStatus, float lastProgress);
}

public sealed class DLCAnalytics(IAnalytics analytics) : IDLCAnalytics
{
    /// <summary>
    /// A null fails here, at construction, and not at the first event.
    /// </summary>
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    /// <summary>
    /// Times are sent in seconds with fractions: 1500 milliseconds become 1.5.
    /// </summary>
    public void LogMetadataDownload(string dlcName, string dlcRequestId, TimeSpan downloadTime, string? errorCode, string? httpStatus) =>
        analytics.SendEvent("zk_dlc_metadata_download",
            [new("dlc_name", dlcName), new("dlc_request_id", dlcRequestId), new("download_time", downloadTime.TotalSeconds), new("error_code", errorCode), new("http_status", httpStatus)]);

    public void LogContentError(string dlcName, string dlcRequestId, string? reason) =>
        analytics.SendEvent("zk_dlc_content_error", [new("dlc_name", dlcName), new("dlc_request_id", dlcRequestId), new("reason", reason)]);

    public void LogContentDownload(string dlcName, float dlcSize, TimeSpan downloadTime, string? httpStatus, float lastProgress) =>
        analytics.SendEvent("zk_dlc_content_download",
            [new("dlc_name", dlcName), new("dlc_size", dlcSize), new("download_time", downloadTime.TotalSeconds), new("http_status", httpStatus), new("last_progress", lastProgress)]);
}
