/*
 * Flies a butterfly to one tree in range, picked at random. ChooseTarget makes a temporary node in
 * the crown to aim at, Land puts the butterfly exactly there, and Destruct hangs it on the tree
 * and removes the node. With no tree in range there is no target.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly flies to a place in the crown of a tree.</summary>
public class ButterflyMarkerPlacementModel : BeeFlowerPlacementModel
{
    private const float TreeRange = 1.01f;

    private ButterflyTreeMarker? m_LastParent;
    private Node? m_SceneObject;

    protected override float LandingDistance => 0.05f;

    protected override string RestingState => ButterflyBehaviourModel.MarkerIdle;

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void Destruct()
    {
        base.Destruct();
        if (m_LastParent != null && !m_Parent.IsDoomed)
        {
            GetTransform().SetParent(m_LastParent.Node);
        }
        m_SceneObject?.Destroy();
    }

    protected override Node? ChooseTarget()
    {
        var here = GetTransform().Position.XY;
        m_LastParent = ButterflyManager.Instance.OrNull()?.GetMarkerInRange(here, TreeRange);
        if (m_LastParent is not { } crown)
        {
            return null;
        }
        // A butterfly already over the crown keeps its spot and takes on only the crown's depth.
        var place = crown.Collides(here) ? here : crown.GetRandomPoint();
        return m_SceneObject = new Node("PointB", crown.Node) { Position = place.WithZ(crown.Node.Position.Z) };
    }

    protected override void Land()
    {
        m_Position = m_PrevPosition = m_Target.Position;
        Update();
        base.Land();
    }
}
