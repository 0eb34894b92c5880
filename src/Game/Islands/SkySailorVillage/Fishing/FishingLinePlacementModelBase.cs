/*
 * Moves the end atom of the fishing line for the states built on it, either by gliding towards a
 * target or by adding an animation offset to the starting position. Both ways go through
 * PlaceAtom, which takes hold of the atom, and Destruct lets it go. For depth, a state hands the
 * positioner to the surface found by FindLanding, and UpdatePositioner then copies its Z to the
 * movable nodes each frame. Subclasses must call the base Construct before anything else here.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What the hook's states share: they lead the end of the line themselves, and give it a depth in the water.</summary>
public class FishingLinePlacementModelBase : StandardDynamicPlacementModel
{
    private const float SpeedPerDistance = 3.5f;
    private const float LeastSpeed = 4;

    protected FishingLogic m_Logic = null!;
    protected VerletController m_Controller = null!;
    protected VerletAtom m_Atom = null!;
    protected Vec3 m_InitialPosition;
    protected Node? m_OldPositionerParent;

    private readonly List<PhysicsBody> _hookBodies = [];

    protected FishingLineDynamicBehaviour Line => (FishingLineDynamicBehaviour)m_Parent;

    public override void Construct()
    {
        m_Logic = m_Parent.Get<FishingLogic>()!;
        m_Controller = m_Parent.Get<VerletController>()!;
        m_Atom = m_Controller.m_A;
        m_InitialPosition = m_Atom.Node.Position;
    }

    public override void Destruct()
    {
        base.Destruct();
        m_Atom.Stable = m_Atom.TransformPositioning = false;
        SetProcessing(false);
        // A state that found no surface did not move the positioner, so there is no parent to
        // restore and no ordering to leave.
        if (m_OldPositionerParent == null || Line.GetPositioner() == null)
        {
            return;
        }

        Line.GetPositioner().UnregisterFromOrdering();
        Line.GetPositioner().Node.SetParent(m_OldPositionerParent);
        Line.SetDepth(0);
    }

    public void CopyAnimationPosition() => PlaceAtom(m_InitialPosition + Line.GetAnimationLocalPosition());

    public void ParentizePositioner(Node parent, Vec3 position)
    {
        var positioner = Line.GetPositioner();
        // Read before SetParent replaces it, since Destruct needs it to undo the move.
        m_OldPositionerParent = positioner.Node.Parent;
        positioner.Node.SetParent(parent);
        positioner.RegisterToOrdering();
        positioner.Node.LocalPosition = positioner.Node.LocalPosition.WithZ(0);
        positioner.SetGamePosition(position);
    }

    public void UpdatePositioner() => Line.SetDepth(Line.GetPositioner().Node.Position.Z);

    protected GravityManager.GravityFinalPosition FindLanding()
    {
        var node = GetTransform();
        var position = node.Position;
        node.Position = Line.GetCollider().Node.Position.WithZ(position.Z);
        var landing = GravityManager.Instance.GetGravityFallPosition(this, Line.GetMask());
        node.Position = position;
        return landing;
    }

    protected void TakeDepthOfWater()
    {
        // Without a collider the positioner stays where it is, and UpdatePositioner goes on
        // copying the Z it already has.
        if (FindLanding() is var landing && landing.Collider != null)
        {
            ParentizePositioner(landing.Parent, landing.Position);
        }
    }

    /// <summary>Moves the hook one frame's way, and says how far that was.</summary>
    protected float GlideTo(Vec3 target)
    {
        var from = m_Atom.Node.Position;
        var speed = MathF.Max(SpeedPerDistance * Vec2.Distance(from.XY, target.XY), LeastSpeed);
        var to = Vec2.MoveTowards(from.XY, target.XY, speed * Clock.Delta);
        // Only X and Y glide; Z is kept, because depth is set separately through SetDepth.
        PlaceAtom(to.WithZ(from.Z));
        return Vec2.Distance(from.XY, to);
    }

    protected void RefreshHookBodies()
    {
        _hookBodies.Clear();
        Line.GetHookTransform().CollectBelow(_hookBodies);
        _hookBodies.ForEach(static body => body.Refresh());
    }

    private void PlaceAtom(Vec3 position)
    {
        // Set again with every placement, so the atom follows its node from the first move until
        // Destruct.
        m_Atom.Stable = m_Atom.TransformPositioning = true;
        m_Atom.Node.Position = position;
        Line.GetCollider().Refresh();
    }
}
