namespace Lunvik.Economy;

/// <summary>The houses in the order in which they are played.</summary>
public sealed class HouseUnlockOrderConfig : Asset
{
    public List<string> houseUnlockOrder = [];
}
