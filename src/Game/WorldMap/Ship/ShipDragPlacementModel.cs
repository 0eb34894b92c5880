/*
 * Drags the ship along X only, and never inland of its mooring. InputActionDown sets the points
 * from which the finger's steps are measured, so it comes before ProcessMovement, which moves the
 * ship at a capped speed and leaves sails, anchor and departure to ShipMoving. InstantFinalization
 * orders the ship back in.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>The ship under a finger: it can be pulled out to sea, and sets off by itself once it is far enough.</summary>
public class ShipDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float FastestPull = 15;
    private const float SetsOffBeyond = 1.5f;

    private Vec3 m_PositionTarget;
    private Vec3 m_LocalPosition;
    private Vec3 m_PrevPosition;

    private ShipDynamicBehaviourModel Helm => (ShipDynamicBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        m_PositionTarget = m_LocalPosition = GetTransform().LocalPosition;
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PrevPosition = m_StartDragPosition = worldPos;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        // Must run before m_PrevPosition is overwritten; a voyage takes this step, clamped, as its
        // first velocity.
        Helm.SetInertion(mousePosition.X - m_PrevPosition.X);
        var mooring = Helm.GetInitialLocalPosition().X;
        var wanted = m_LocalPosition.X + mousePosition.X - m_StartDragPosition.X;
        m_PrevPosition = mousePosition;
        // The start follows the finger on each call, so what the speed cap cuts off is dropped:
        // with a Delta of 1/60 the cap is 0.25, and a finger step of 0.4 loses 0.15.
        m_StartDragPosition = mousePosition.XY;

        m_PositionTarget = m_LocalPosition.WithX(
            Helm.IsRightDirection() ? MathF.Max(wanted, mooring) : MathF.Min(wanted, mooring)
        );
        GetTransform().LocalPosition = m_LocalPosition = Vec3.MoveTowards(
            m_LocalPosition,
            m_PositionTarget,
            FastestPull * Clock.Delta
        );

        var sailed = MathF.Abs(mooring - m_LocalPosition.X);
        RunChilds<ShipMoving>(ship => ship.Sailing(sailed > ShipVoyage.MooredWithin));
        if (sailed > SetsOffBeyond)
        {
            RunChilds<ShipMoving>(ship => ship.SailOut());
        }
    }

    public override void InstantFinalization()
    {
        Helm.SetInertion(0);
        Helm.Order(ShipDynamicBehaviourModel.SailIn, new ShipSailInPlacementModelParams());
    }
}
