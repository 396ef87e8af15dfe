/*
 * Supplies the survey's settings from the remote configuration to SurveyOfferController, and as a
 * SurveyInfo to the popup. SurveyRemoteConfigValues holds the values as received, and
 * SurveyRemoteConfig reads them with a fallback for each: while there are none, the survey is
 * inactive, the minimums are zero and the texts and rewards are empty.
 */
using Lunvik.Economy;

namespace Lunvik.Survey;

public sealed class SurveyRemoteConfigValues
{
    public bool IsActive;
    public int MinMatch3Stage, MinDecoratedSlots;
    public string SurveyId = "", SurveyUrl = "";
    public bool IsRewardNoticeActive;
    public List<List<RewardPrizesRemoteConfigEntry>> SurveyRewardList = [];
}

/// <summary>The questionnaire that is open.</summary>
public sealed class SurveyInfo : Asset
{
    public required string SurveyId { get; init; }
    public required string SurveyUrl { get; init; }
    public required bool IsRewardNoticeActive { get; init; }
    /// <summary>Only the first of these sets is given.</summary>
    public required List<List<RewardPrizesRemoteConfigEntry>> SurveyRewardList { get; init; }
}

public interface ISurveyRemoteConfig
{
    bool IsSurveyActive();
    int GetMinMatch3StageToUnlock();
    int GetMinDecoratedSlotsToUnlock();
    SurveyInfo GetSurveyInfo();
}

/// <summary>Without values there is none.</summary>
public sealed class SurveyRemoteConfig() : RemoteConfigBase<SurveyRemoteConfigValues>(LunvikConstants.SURVEY_REMOTE_CONFIG), ISurveyRemoteConfig
{
    /// <summary>
    /// Built at the first GetSurveyInfo and kept, so that call should wait until the values are
    /// there. The other getters read the current values each time.
    /// </summary>
    SurveyInfo? cachedSurveyInfo;

    public bool IsSurveyActive() => remoteValues?.IsActive == true;
    public int GetMinMatch3StageToUnlock() => remoteValues?.MinMatch3Stage ?? 0;
    public int GetMinDecoratedSlotsToUnlock() => remoteValues?.MinDecoratedSlots ?? 0;

    public SurveyInfo GetSurveyInfo() => cachedSurveyInfo ??= new()
    {
        SurveyId = remoteValues?.SurveyId ?? "", SurveyUrl = remoteValues?.SurveyUrl ?? "",
        IsRewardNoticeActive = remoteValues?.IsRewardNoticeActive == true, SurveyRewardList = remoteValues?.SurveyRewardList ?? [],
    };
}
