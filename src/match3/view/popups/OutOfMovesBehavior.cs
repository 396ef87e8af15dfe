namespace Match3Base;

/// <summary>What the game does when a player takes or leaves an offer of more moves.</summary>
public abstract class OutOfMovesBehavior : Asset
{
    public abstract void AcceptOffer(OutOfMovesBonusItem offer);
    public abstract void DeclineOffer();
}
