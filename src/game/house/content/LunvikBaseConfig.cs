namespace Lunvik.House;

/// <summary>Something authored that saved games know by its identifier.</summary>
public abstract class LunvikBaseConfig : Asset
{
    /// <summary>Its asset's name, unless the file gives another.</summary>
    public string Id { get => field is "" ? Name : field; set; } = "";

    public override int GetHashCode() => Id.GetHashCode();
}
