namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What the ground of a seed place looks like.</summary>
public enum SeedPlaceVisualsType
{
    Hole = 0,
    Grow = 1,
    Closed = 2,
}
