namespace Marrowvale.Game.WorldMap;

/// <summary>How the map's birds fly, in the units of their spot.</summary>
public static class BirdsSpotConstant
{
    public const float MinHeight = 0.175f;
    public const float MaxHeight = 1.3f;
    public const float MinDistance = 0.2f;
    public const float MaxDistance = 0.65f;
    public const float Scale = 0.095f;

    /// <summary>The time that each physics step of a leg adds to a bird's wandering curves.</summary>
    public const float Speed = 3;

    /// <summary>The strength of a bird's drift round the spot.</summary>
    public const float Speed2 = 0.35f;
}
