namespace Lunvik.House.Cottage;

/// <summary>Measures of the first cottage: three square rooms round a corner, in metres.</summary>
static class Plan
{
    public const float Room = 4.5f, WallHeight = 2.55f;
}
