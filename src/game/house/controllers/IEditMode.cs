namespace Lunvik.House;

/// <summary>The house can be looked at, or decorated: then pins stand over its places.</summary>
public interface IEditMode
{
    void EnterEditMode();
    void ExitEditMode();
    void ChangeSlotVisibility(bool visible);
}
