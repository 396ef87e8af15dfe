namespace ZKQuorl.Services;

public enum DependencyStatus
{
    Available = 0,
    UnavailableDisabled = 1,
    UnavailableInvalid = 2,
    UnavailableMissing = 3,
    UnavailablePermission = 4,
    UnavailableUpdateRequired = 5,
    UnavailableUpdating = 6,
    UnavailableOther = 7,
}

/// <summary>Finds out whether the cloud's client can run on this machine, and repairs what it can.</summary>
public interface ICloudCheck
{
    Task<DependencyStatus> CheckAndFix();
}
