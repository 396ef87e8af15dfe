namespace Lunvik.House;

/// <summary>Something authored that saved games know by its identifier.</summary>
public abstract class LunvikBaseConfig : Asset
{
    public string Id = "";

    public override int GetHashCode() => Id.GetHashCode();
}

public interface IUnlockable
{
    bool IsLocked();
}
