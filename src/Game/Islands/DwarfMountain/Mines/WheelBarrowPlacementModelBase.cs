/*
 * Moves a held cart along its track, with places given as a factor from 0 at the left end to 1 at
 * the right. Pressing records where the cart was gripped, ProcessMovement only updates the target,
 * and Update closes part of the gap and sets the sound. On release, Finalization passes the last
 * step on to the inertia model.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A cart under a finger, which it follows along its track a little late.</summary>
public class WheelBarrowPlacementModelBase : StandardStaticdraggingPlacementModel
{
    private const float RampPerSecond = 8;
    private const float ShareOfGapPerFrame = 0.2f;
    private const float SlowestHeard = 0.0005f;
    private const float LowestVolume = 0.2f;

    private float m_F;
    private float m_TargetF;
    private float m_Speed;
    private float m_LastDif;

    /// <summary>How far from the cart's own place the finger took hold.</summary>
    private float m_Dif;

    private WheelBarrowBehaviourModel Cart => (WheelBarrowBehaviourModel)m_Parent;

    public override void Construct()
    {
        m_Parent.LockBySession(DragParameters.LockSession);
        SetProcessing(true);
        FrameManager.Instance.Register(this.HashKey());
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        // So that a save under the finger lets go of the cart's other parts too.
        m_Down = true;
        m_LastPosition = worldPos;
        base.InputActionDown(worldPos, index);
        m_F = Cart.GetCurAnimationPosition();
        m_TargetF = Cart.GetFactorFromPosition(worldPos);
        // Gripping at 0.5 a cart that stands at 0.4 stores 0.1, which Update takes off again, so
        // the cart doesn't jump to the finger.
        m_Dif = m_TargetF - m_F;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        m_TargetF = Cart.GetFactorFromPosition(mousePosition);

    public override void Update()
    {
        // The pull grows from 0 to 1 in an eighth of a second, which softens the start.
        m_Speed = Maths.MoveTowards(m_Speed, 1, RampPerSecond * Clock.Delta);
        // With the target at 0.6, the grip at 0.1 and the cart at 0.4, the gap is 0.1 and a full
        // pull moves it by 0.02.
        m_LastDif = m_Speed * (m_TargetF - m_F - m_Dif) * ShareOfGapPerFrame;
        m_F += m_LastDif;
        Cart.SetAnimationPosition(Maths.Clamp01(m_F));

        var pace = MathF.Abs(m_LastDif);
        var volume = pace * WheelBarrowInertionPlacementModelBase.VolumePerPace;
        // A pace of 0.005 gives volume 0.5; slower movement stays at 0.2 until it falls below
        // SlowestHeard and the loop pauses.
        Cart.AudioPause(pace < SlowestHeard, Maths.Clamp(volume, LowestVolume, 1));
    }

    public override void Finalization()
    {
        base.Finalization();
        var rolling = m_Parent.CreatePlacementModel(WheelBarrowBehaviourModel.Inertion);
        (rolling as WheelBarrowInertionPlacementModelBase)?.SetDirection(m_LastDif);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance?.Unregister(this.HashKey());
    }
}
