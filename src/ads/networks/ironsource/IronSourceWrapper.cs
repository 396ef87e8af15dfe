/*
 * Holds the kit and instance id for both ironSource wrappers and forwards the game's pause event
 * to the kit. Their handlers ask IsMine first; after ShutdownEvent it answers false, so late
 * reports are ignored.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Has its ads from one instance of the kit, until the game ends.</summary>
public abstract class IronSourceWrapper : NetworkWrapper
{
    protected readonly IIronSourceKit kit;
    protected readonly string ironSourceInstanceId;
    bool isOver;

    protected IronSourceWrapper(IIronSourceKit kit, NetworkId networkInstanceId, string ironSourceInstanceId, IQuorlEventProxy quorlEventProxy)
        : base(networkInstanceId)
    {
        (this.kit, this.ironSourceInstanceId) = (kit, ironSourceInstanceId);
        quorlEventProxy.PauseEvent += kit.onApplicationPause;
        quorlEventProxy.ShutdownEvent += () => isOver = true;
    }

    protected bool IsMine(string instance) => !isOver && instance == ironSourceInstanceId;
}
