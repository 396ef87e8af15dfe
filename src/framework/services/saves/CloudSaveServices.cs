namespace ZKQuorl.Services;

/// <summary>Keeps the player's save in the cloud, so that it follows them to another machine. It rests until somebody enables it.</summary>
public interface ICloudSaveServices
{
    bool ServicesAreEnabled { get; }
    bool IsAutoSaveEnabled { get; }
    void EnableServices();
    void DisableServices();
    void SetUserId(string? userId);
    void EnableAutoSave(float autoSaveIntervalInSeconds);
    void DisableAutoSave();
    Promise Upload(bool autoTrigger = false);
    /// <summary>Has the game choose between this save and the one in the cloud, and gives the one that counts from now on.</summary>
    Promise<SaveFile> Sync(bool autoTrigger = false);
    Promise<SaveFile> DownloadFromFolder(string folderPath);
}

public static class CloudSaveFactory
{
    public static ICloudSaveServices Create(IGameSaveManager saveManager, ICloudStorage cloudStorage, ISaveArchive saveArchive, ISaveFileEncoder fileEncoder) =>
        new CloudSaveServices(saveManager, cloudStorage, saveArchive, fileEncoder, ZKObjectSerializer.Instance);
}

public sealed partial class CloudSaveServices(
    IGameSaveManager saveManager, ICloudStorage cloudStorage, ISaveArchive saveArchive, ISaveFileEncoder fileEncoder, IZKObjectSerializer objectSerializer) : ICloudSaveServices
{
    const string SAVE_FILE_CLOUD_DIRECTORY_PATH = "cloud-save-quorl/", GAME_METADATA_NAME = "game-metadata", HEADER_METADATA_NAME = "header", LAST_SAVE = "zk_lastCloudSave", SAVE_BEING_SENT = "zk_cloudSaveBeingSent",
        NO_USER = "Cannot {0} save files without setting user id. Call SetUserId with a valid user id.";

    readonly IGameSaveManager saveManager = saveManager ?? throw new ArgumentNullException(nameof(saveManager));
    readonly ICloudStorage cloudStorage = cloudStorage ?? throw new ArgumentNullException(nameof(cloudStorage));
    readonly ISaveArchive saveArchive = saveArchive ?? throw new ArgumentNullException(nameof(saveArchive));
    readonly ISaveFileEncoder fileEncoder = fileEncoder ?? throw new ArgumentNullException(nameof(fileEncoder));
    readonly IZKObjectSerializer objectSerializer = objectSerializer ?? throw new ArgumentNullException(nameof(objectSerializer));

    ZKStopWatch? autoSaveTimer;
    string userId = "";

    public bool ServicesAreEnabled { get; private set; }
    public bool IsAutoSaveEnabled => ServicesAreEnabled && autoSaveTimer is not null;

    public void SetUserId(string? userId)
    {
        this.userId = userId ?? "";
        if (this.userId == "") StopAutoSave();
        else StartAutoSave();
    }

    public void EnableServices()
    {
        if (ServicesAreEnabled) return;
        new ZKCloudSaveEnableStatus(true).Submit();
        ServicesAreEnabled = true;
        this.Log("Services have been enabled");
        StartAutoSave();
    }

    public void DisableServices()
    {
        if (!ServicesAreEnabled) return;
        new ZKCloudSaveEnableStatus(false).Submit();
        StopAutoSave();
        ServicesAreEnabled = false;
        this.Log("Services have been disabled");
    }

    /// <summary>Counts from the end of one upload to the next.</summary>
    public void EnableAutoSave(float autoSaveIntervalInSeconds)
    {
        if (IsAutoSaveEnabled)
        {
            this.LogError("Auto-save was already enabled and it was requested to re-enable with {0} seconds", autoSaveIntervalInSeconds);
            DisableAutoSave();
        }
        this.Log("Enabling auto save");
        EnableServices();
        autoSaveTimer = ZKTimer.RunWithDelay(autoSaveIntervalInSeconds, UploadUnlessForeign);
        autoSaveTimer.Stop();
        this.Log("Auto save has been enabled");
        StartAutoSave();
    }

    /// <summary>Somebody may have played on at another machine, or nobody can read what lies there. Then auto-save ends, and the next <see cref="Sync"/> has the game choose.</summary>
    void UploadUnlessForeign()
    {
        StopAutoSave();
        DownloadFromFolder(SAVE_FILE_CLOUD_DIRECTORY_PATH).Then(remote =>
        {
            if (Knows(remote.Header)) Upload(autoTrigger: true).Catch(static _ => { });
            else DisableAutoSave();
        }, error =>
        {
            if (error is ZKException { ErrorCode: ZKStatusCode.FILE_NOT_FOUND }) Upload(autoTrigger: true).Catch(static _ => { });
            else if (error is InvalidDataException or NotSupportedException) DisableAutoSave();
            else StartAutoSave();
        });
    }

    public void DisableAutoSave()
    {
        this.Log("Disabling auto save");
        StopAutoSave();
        autoSaveTimer = null;
        this.Log("Auto save has been disabled");
    }

    void StartAutoSave()
    {
        if (!ServicesAreEnabled || userId == "" || autoSaveTimer is not { IsActive: false }) return;
        autoSaveTimer.Start();
        this.Log("Auto save started");
    }

    void StopAutoSave()
    {
        if (!ServicesAreEnabled || autoSaveTimer is not { IsActive: true }) return;
        autoSaveTimer.Stop();
        this.Log("Auto save stopped");
    }

    public Promise Upload(bool autoTrigger = false)
    {
        if (!ServicesAreEnabled) return Promise.Rejected(Disabled());
        var upload = new Promise();
        if (userId == "")
        {
            string message = NO_USER.FormatInvariant("upload");
            this.LogError(message);
            upload.Reject(message);
            return upload;
        }
        StopAutoSave();
        // A save that can't be made has failed like one that can't be sent: the next one may go well.
        Promise.Resolved().Then(SendSave).Then(sent =>
        {
            this.Log("Save file updated successfully");
            Remember(LAST_SAVE, sent);
            StartAutoSave();
            upload.Resolve();
            new ZKCloudSaveUploadSuccessAnalytics(sent.CloudSaveID, autoTrigger).Submit();
        }, error =>
        {
            this.LogError(error.Message);
            StartAutoSave();
            upload.Reject(error.Message);
            new ZKCloudSaveUploadFailedAnalytics(error.Message, autoTrigger).Submit();
        });
        return upload;
    }

    Promise<SaveFileHeader> SendSave()
    {
        this.Log("Creating save file");
        var save = saveArchive.CreateSave();
        var about = new ZKCloudStorageMetadataChange("", "", "", "", new()
        {
            [GAME_METADATA_NAME] = save.Header.GameInformationText ?? "", [HEADER_METADATA_NAME] = objectSerializer.SerializeToJson(save.Header),
        });
        this.Log("Updating save file to cloud");
        // Whoever quits now won't hear whether it arrived.
        Remember(SAVE_BEING_SENT, save.Header);
        return cloudStorage.UploadFile(SAVE_FILE_CLOUD_DIRECTORY_PATH + userId, fileEncoder.Encode(save), about).Then(_ => save.Header);
    }

    /// <summary>This machine has sent or taken the cloud's save itself, so nothing has happened elsewhere since.</summary>
    public static bool Knows(ISaveFileHeader remote) =>
        remote.UtcTimestamp.Ticks is > 0 and var time && (Preferences.Get(LAST_SAVE, 0L) == time || Preferences.Get(SAVE_BEING_SENT, 0L) == time);

    static void Remember(string key, SaveFileHeader header) => Preferences.Set(key, header.UtcTimestamp.Ticks);

    static ZKException Disabled() => new("The cloud save services are disabled.", ZKStatusCode.OPERATION_CANCELLED);
}
