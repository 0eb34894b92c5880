namespace Marrowvale.Game.Props;

/// <summary>The colour tables of the kits.</summary>
public enum CompositorObjectColorContainerType
{
    HouseColor = 0,
    HouseRandomizator = 1,
    DragonColor = 2,
    DragonColorAlternate = 3,
    DragonColorAlternate2 = 4,
    Undefined = 5,
}
