/*
 * Carries out the steps of the reveal. DiamondDrop forces each behaviour below m_DiamondRoot to
 * unmount towards m_DropPlace, and DiamondEnd lets RaftEmotions clear the board and release the
 * keeper's mood. The other two methods only play sounds.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Hands over the raft's diamond; the clip of the reveal calls it.</summary>
public class RaftDiamond : Component
{
    public Node m_DiamondRoot = null!;
    public Node m_DropPlace = null!;
    public RaftEmotions m_Emotions = null!;

    public void DiamondDrop()
    {
        foreach (var gem in m_DiamondRoot.GetAllBelow<BehaviourModelBase>())
        {
            gem.Force(
                PlacementStates.UnMountForced,
                new StandardForcedUnmountPlacementModelParams(m_DropPlace.Position)
            );
        }
    }

    public void DiamondEnd() => m_Emotions.DaemondEnd();

    public void Doors() => Node.PlaySound(CastleSounds.DrawerOpen);

    public void Magis() => Node.Parent!.PlaySound(RovidavSounds.Fanfaras);
}
