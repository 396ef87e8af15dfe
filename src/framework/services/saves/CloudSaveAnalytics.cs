namespace ZKQuorl.Services;

sealed class ZKCloudSaveEnableStatus : ZKAnalyticsEvent
{
    public ZKCloudSaveEnableStatus(bool enabled) : base(1) => AddParameter("status", enabled ? "true" : "false");
    public override string EventName => "zk_cloud_save_enable_status";
}

/// <summary>Reports whether the player caused an upload or a restoration, or it happened by itself.</summary>
abstract class ZKCloudSaveAnalytics : ZKAnalyticsEvent
{
    protected ZKCloudSaveAnalytics(string name, string value, bool autoTrigger, int more = 0) : base(2 + more)
    {
        AddParameter(name, value);
        AddParameter("trigger", autoTrigger ? "auto" : "manual");
    }
}

sealed class ZKCloudSaveUploadSuccessAnalytics(string? cloudSaveId, bool autoTrigger) : ZKCloudSaveAnalytics("cloud_save_id", cloudSaveId ?? "null", autoTrigger)
{
    public override string EventName => "zk_cloud_save";
}

sealed class ZKCloudSaveUploadFailedAnalytics(string error, bool autoTrigger) : ZKCloudSaveAnalytics("error", error, autoTrigger)
{
    public override string EventName => "zk_cloud_save_failed";
}

sealed class ZKCloudSaveRestoreSuccessAnalytics : ZKCloudSaveAnalytics
{
    public ZKCloudSaveRestoreSuccessAnalytics(string? cloudSaveId, bool autoTrigger, CloudSaveConflictResult result) : base("cloud_save_id", cloudSaveId ?? "null", autoTrigger, 2)
    {
        AddParameter("save_chosen", result.Solution switch
        {
            CloudSaveConflictSolution.Cancel => "canceled",
            CloudSaveConflictSolution.Local => "local",
            CloudSaveConflictSolution.Remote => "cloud",
            _ => throw new ArgumentOutOfRangeException("solution"),
        });
        AddParameter("solution_source", result.SolutionByUser ? "user" : "game");
    }

    public override string EventName => "zk_cloud_restore";
}

sealed class ZKCloudSaveRestoreFailedAnalytics(string error, bool autoTrigger) : ZKCloudSaveAnalytics("error", error, autoTrigger)
{
    public override string EventName => "zk_cloud_restore_failed";
}
