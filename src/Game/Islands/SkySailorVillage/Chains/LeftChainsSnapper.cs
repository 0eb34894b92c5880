/*
 * Lends the chest's click zone to the object it hangs from, by pointing the body's m_Root at that
 * parent while snapped and putting the remembered root back on release.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Hangs the chest on its chains, where it is shut and a touch on the lid lifts the whole chest.</summary>
public class LeftChainsSnapper : Snapper
{
    public PhysicsBody m_ClickZonePhysics = null!;
    public BathroomChestState m_Chest = null!;

    private Node? m_ClickZonePhysicsRoot;

    public override void Init()
    {
        base.Init();
        m_ClickZonePhysicsRoot ??= m_ClickZonePhysics.GetRoot();
    }

    public override bool CanBeSnapped(SnapperHolder sh) => sh is LeftChainSnapperHolder && base.CanBeSnapped(sh);

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        // Has to come before m_Root is overwritten. The ??= keeps the first root found, so a later
        // snap cannot store the parent's node in its place.
        m_ClickZonePhysicsRoot ??= m_ClickZonePhysics.GetRoot();
        m_ClickZonePhysics.m_Root = GetParentObject()!.Node;
        if (m_Chest.IsOpen())
        {
            m_Chest.Close();
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        m_ClickZonePhysics.m_Root = m_ClickZonePhysicsRoot;
        m_ClickZonePhysics.Refresh();
    }
}
