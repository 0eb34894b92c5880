namespace Marrowvale.Game.Islands.GardenCreatures.Mice;

/// <summary>Whose a mouse home is.</summary>
public enum MouseHomeOwner
{
    MouseGardens = 0,
    MouseCastle = 1,
}
