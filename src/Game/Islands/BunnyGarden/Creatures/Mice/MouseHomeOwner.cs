namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Whose a mouse home is.</summary>
public enum MouseHomeOwner
{
    MouseGardens = 0,
    MouseCastle = 1,
}
