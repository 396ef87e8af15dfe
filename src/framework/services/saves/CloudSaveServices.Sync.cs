namespace ZKQuorl.Services;

public sealed partial class CloudSaveServices
{
    const string CancelledByUser = "User chose to cancel the conflict resolution", Newer = "Remote save is not compatible with this version";

    public Promise<SaveFile> DownloadFromFolder(string folderPath)
    {
        if (!ServicesAreEnabled) return Promise<SaveFile>.Rejected(Disabled());
        var download = new Promise<SaveFile>();
        if (userId == "")
        {
            string message = NO_USER.FormatInvariant("download");
            this.LogError(message);
            download.Reject(message);
            return download;
        }
        string owner = userId, path = folderPath + owner;
        Download().Then(download.Resolve, first =>
        {
            // It may only have been cut off on its way.
            if (first is InvalidDataException) Download().Then(download.Resolve, download.Reject);
            else download.Reject(first);
        });
        return download;

        Promise<SaveFile> Download()
        {
            this.Log("Will start downloading save file: " + path);
            return cloudStorage.DownloadFile(path, ICloudStorage.LargestFile).Then(content =>
                owner == userId ? Read(content) : throw new ZKException("The save belongs to another player", ZKStatusCode.ERROR_OPERATION));
        }
    }

    SaveFile Read(byte[] content)
    {
        try
        {
            var save = fileEncoder.Decode(content);
            if (saveArchive.CheckCompatibility(save.Header)) save.ThrowIfDamaged();
            // Its upload may have seemed to fail, and it will still be there when the next one does.
            if (Knows(save.Header)) Remember(LAST_SAVE, save.Header);
            return save;
        }
        catch (Exception e) when (e is FormatException or EndOfStreamException or InvalidOperationException or ArgumentException)
        {
            this.LogError(e.Message);
            throw new InvalidDataException("Remote save was not in a valid format");
        }
    }

    public Promise<SaveFile> Sync(bool autoTrigger = false)
    {
        var sync = new Promise<SaveFile>();
        DownloadFromFolder(SAVE_FILE_CLOUD_DIRECTORY_PATH).Then(
            remote => MainThread.Run(() => OrFail(() => Choose(sync, remote, autoTrigger))),
            error => MainThread.Run(() => OrFail(() => GoOnWithout(sync, error, autoTrigger))));
        return sync;

        // This machine's save can't always be made, and somebody waits for an answer.
        void OrFail(Action step) => Promise.Resolved().Then(step).Catch(error => Fail(sync, error, autoTrigger));
    }

    void GoOnWithout(Promise<SaveFile> sync, Exception error, bool autoTrigger)
    {
        if (error is ZKException { ErrorCode: ZKStatusCode.FILE_NOT_FOUND })
        {
            this.Log("There is no previously save on the remote.");
            KeepLocal(sync, new(CloudSaveConflictSolution.Local, false), autoTrigger);
        }
        else if (error is NotSupportedException) sync.Reject(new NotSupportedException(Newer));
        else Fail(sync, error, autoTrigger);
    }

    void KeepLocal(Promise<SaveFile> sync, CloudSaveConflictResult result, bool autoTrigger)
    {
        sync.Resolve(saveArchive.CreateSave());
        this.Log("Keeping Local Save.");
        new ZKCloudSaveRestoreSuccessAnalytics(saveArchive.GetCurrentSaveId(), autoTrigger, result).Submit();
    }

    void Fail(Promise<SaveFile> sync, Exception error, bool autoTrigger)
    {
        this.LogError(error.Message);
        sync.Reject(error);
        new ZKCloudSaveRestoreFailedAnalytics(error.Message, autoTrigger).Submit();
    }

    void Choose(Promise<SaveFile> sync, SaveFile remote, bool autoTrigger)
    {
        this.Log("Cloud Save file downloaded successfully.");
        var local = saveArchive.CreateSave();
        if (saveArchive.CheckCompatibility(remote.Header)) saveManager.ResolveSaveConflict(local.Header, remote.Header)
            .Then(result => Follow(result, sync, remote, autoTrigger)).Catch(error => Fail(sync, error, autoTrigger));
        else sync.Reject(new NotSupportedException(Newer));
    }

    void Follow(CloudSaveConflictResult result, Promise<SaveFile> sync, SaveFile remote, bool autoTrigger)
    {
        switch (result.Solution)
        {
            case CloudSaveConflictSolution.Remote:
                this.Log("Restoring Remote Save");
                saveArchive.RestoreSave(remote);
                this.Log("Save restored successfully");
                Remember(LAST_SAVE, remote.Header);
                sync.Resolve(remote);
                new ZKCloudSaveRestoreSuccessAnalytics(remote.Header.CloudSaveID, autoTrigger, result).Submit();
                break;
            case CloudSaveConflictSolution.Local:
                this.Log("Attempt to keep Local Save.");
                Upload(autoTrigger).Then(() =>
                {
                    this.Log("Save uploaded sucessfully");
                    KeepLocal(sync, result, autoTrigger);
                }, error =>
                {
                    this.LogError("Failed to upload local save.");
                    Fail(sync, error, autoTrigger);
                }).Catch(error => Fail(sync, error, autoTrigger));
                break;
            case CloudSaveConflictSolution.Cancel:
                this.Log(CancelledByUser);
                sync.Reject(CancelledByUser);
                new ZKCloudSaveRestoreSuccessAnalytics("", autoTrigger, result).Submit();
                break;
            default: throw new ArgumentException($"There is no solution {result.Solution}");
        }
    }
}
