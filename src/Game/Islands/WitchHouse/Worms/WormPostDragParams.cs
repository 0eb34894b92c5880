namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Where a released worm's head goes back to; the state finds that by itself.</summary>
public class WormPostDragParams : WormDragParams
{
    public Vec3 m_MovePosition;
}
