namespace Lunvik.Levels;

/// <summary>What it costs to leave a level: nothing while lives are endless.</summary>
public sealed class LifeAtStake : Component
{
    protected override void OnCreated() => Object.Active = !GameStatus.Instance.LivesSystem.AreInfinityLivesActive();

    [Template("Levels/LifeAtStake")]
    static SceneObject Build() => Kit.Row(14, Kit.Picture("icons/heart", 92), Kit.Label("give_up_life", 50)).With(_ => new LifeAtStake());
}
