/*
 * Tweens a clamp to a place it is given, or a hook back to where it was created. Both moves
 * replace a running tween and, on finishing, ask the parent clutch system to stop the movement
 * sound. A hook closes or opens only after it arrives, but opens before it withdraws.
 */
namespace Marrowvale.Game.Kits;

/// <summary>One clamp of the ship station: a prop that stays under the ship, or a hook that lets a finished one go.</summary>
public class ShipCompositorClutch : AdvancedBehaviour_Old
{
    private const float Haste = 3;

    /// <summary>Units a second.</summary>
    public float m_Speed = 2;
    public bool m_Hooks;

    private Vec3 m_InitialPosirion;

    public override void OnCreate() => m_InitialPosirion = Node.LocalPosition;

    public void SetPositionInstant(Vec3 p) => Node.Position = p;

    public void SetPosition(Vec3 p, bool hooked, bool fast)
    {
        // Only the XY distance counts: 3 units at speed 2 take 1.5 seconds, or 0.5 when fast.
        var seconds = Vec2.Distance(Node.Position.XY, p.XY) / m_Speed / (fast ? Haste : 1);
        TweenAdaptive.Begin(Node).Stop().Position(p, seconds).FinishMethod(Arrived).Go();

        void Arrived()
        {
            StopAudio();
            if (m_Hooks)
            {
                ShowOpen(!hooked);
            }
        }
    }

    public void SetToInitial()
    {
        // Props have no way back and stay where they are.
        if (!m_Hooks)
        {
            return;
        }

        ShowOpen(true);
        var seconds = Vec2.Distance(Node.LocalPosition.XY, m_InitialPosirion.XY) / m_Speed;
        TweenAdaptive.Begin(Node).Stop().LocalPosition(m_InitialPosirion, seconds).FinishMethod(StopAudio).Go();
    }

    private void ShowOpen(bool open) => RunChilds<ShipCompositorClutchOnOff>(look => look.SetOn(open));

    private void StopAudio() => RunParent<ShipCompositorClutchSystem>(system => system.StopMovementAudio());
}
