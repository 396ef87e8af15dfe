using System.Numerics;
using Lunvik.Levels;

namespace Lunvik.Economy;

/// <summary>Shows how a campaign goes on. It fills the place that it is given.</summary>
public abstract class UIQuestCampaignItem : Component
{
    public abstract void Init(IQuestCampaign questCampaign, Match3GameInfoEntryPoint entryPoint);
}

/// <summary>A won level's stars have landed, at these places of the world.</summary>
public sealed class OnStarsAnimationFinishedEvent : ZKEvent
{
    public required List<Vector3> starsPositions { get; init; }
}
