namespace ZKQuorl.Services;

/// <summary>Keeps files of the player who is logged in.</summary>
public interface ICloudStorage
{
    const long LargestFile = 100 << 20;

    Promise<ZKCloudStorageMetadata> UploadFile(string filePath, byte[] uploadData, ZKCloudStorageMetadataChange? customFileMetadata);
    Promise<byte[]> DownloadFile(string fileName, long maxAllowedFileSize = LargestFile);
}

public static class CloudStorageFactory
{
    public static ICloudStorage Create(IAuthProvider authProvider) => new FirebaseCloudStorage(authProvider);
}

sealed class FirebaseCloudStorage(IAuthProvider authProvider) : ICloudStorage
{
    const string NO_USER_LOGGED = "There is no user logged in.",
        UPLOAD_SUCCESSFUL = "Upload of the file {0} was successful.",
        DOWNLOAD_SUCCESSFUL = "Download of the file {0} was successful.";

    // An answer that takes longer never comes, and no save is uploaded while one is awaited.
    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(1);

    public Promise<ZKCloudStorageMetadata> UploadFile(string filePath, byte[] uploadData, ZKCloudStorageMetadataChange? customFileMetadata)
    {
        filePath.ThrowIfNull(nameof(filePath));
        uploadData.ThrowIfNull(nameof(uploadData));
        var upload = new Promise<ZKCloudStorageMetadata>();
        if (FindFiles(upload) is not { } files) return upload;
        Asking.Await(() => files.Put(filePath, uploadData, customFileMetadata), longestWait).Then(stored => Asking.Await(() => files.GetAddress(filePath), longestWait).Then(
            address => Finish(stored, address),
            // The file is stored also without an address.
            _ => Finish(stored, null)), error => Fail(upload, $"Failed to update the file {filePath} through bytes. Error: {error.Message}"));
        return upload;

        void Finish(ZKCloudStorageMetadata stored, string? address)
        {
            this.Log(UPLOAD_SUCCESSFUL, filePath);
            upload.Resolve(new(stored.Name, stored.ContentType, address, stored.SizeBytes, stored.CustomMetadata is { Count: > 0 } custom ? custom : null));
        }
    }

    public Promise<byte[]> DownloadFile(string fileName, long maxAllowedFileSize)
    {
        fileName.ThrowIfNull("filePath");
        var download = new Promise<byte[]>();
        if (FindFiles(download) is not { } files) return download;
        Asking.Await(() => files.Get(fileName, maxAllowedFileSize), longestWait).Then(content =>
        {
            this.Log(DOWNLOAD_SUCCESSFUL, fileName);
            download.Resolve(content);
        }, error =>
        {
            this.LogError(error.Message);
            download.Reject(Convert(error));
        });
        return download;
    }

    static Exception Convert(Exception error) => error is not CloudFilesException { Code: var code } ? error : new ZKException(error.Message, code switch
    {
        CloudFilesException.NotFound => ZKStatusCode.FILE_NOT_FOUND,
        CloudFilesException.Cancelled => ZKStatusCode.OPERATION_CANCELLED,
        _ => ZKStatusCode.ERROR_OPERATION,
    });

    ICloudFiles? FindFiles<T>(Promise<T> promise)
    {
        if (authProvider.GetGameUserId() == "") Fail(promise, NO_USER_LOGGED);
        else if (OutsideServices.CloudFiles is { } files) return files;
        else Fail(promise, "There is no cloud storage.");
        return null;
    }

    void Fail<T>(Promise<T> promise, string message)
    {
        this.LogError(message);
        promise.Reject(message);
    }
}
