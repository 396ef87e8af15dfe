namespace Match3Base;

/// <summary>Tells the level score which special pieces were used, and which together.</summary>
public sealed class SpecialPiecesCombosTracker(IEventManager events)
{
    public void AddSpecialsComboToCount(DestroyMethod destroyMethod1, DestroyMethod destroyMethod2)
    {
        if (destroyMethod1 == DestroyMethod.Default) (destroyMethod1, destroyMethod2) = (destroyMethod2, destroyMethod1);
        if (destroyMethod1 == DestroyMethod.Default) return;
        events.DispatchEvent(new ActivateSpecialPiecesComboEvent { DestroyMethod1 = destroyMethod1, DestroyMethod2 = destroyMethod2 });
    }
}
