/*
 * Lets a released cart coast by adding m_Direction to its track factor in each Update, while
 * FixedUpdate shrinks that step. Either method ends the roll through Finalization, which silences
 * the cart and puts it into the Idle state.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A cart that rolls on after a push, until it has slowed down or reached an end.</summary>
public class WheelBarrowInertionPlacementModelBase : PlacementModelBase
{
    internal const float VolumePerPace = 100;

    private const float ShareOfPush = 0.7f;
    private const float KeptPerStep = 0.9f;
    private const float Standstill = 0.00001f;

    /// <summary>The change of the factor in a frame.</summary>
    public float m_Direction;

    private WheelBarrowBehaviourModel Cart => (WheelBarrowBehaviourModel)m_Parent;

    public override void Construct()
    {
        SetProcessing(true);
        FrameManager.Instance.Register(this.HashKey());
    }

    public override void Update()
    {
        var before = Cart.GetCurAnimationPosition();
        var after = Maths.Clamp01(before + m_Direction);
        Cart.SetAnimationPosition(after);
        Cart.AudioPause(false, MathF.Min(MathF.Abs(m_Direction) * VolumePerPace, 1));
        // At an end the clamp holds the cart still: 0.98 plus 0.05 gives 1, and the next frame
        // finds 1 again and finishes.
        if (after == before)
        {
            Finalization();
        }
    }

    public override void FixedUpdate()
    {
        // Slowing down in the fixed step keeps the decay independent of the frame rate: 0.05
        // becomes 0.045, then 0.0405.
        m_Direction *= KeptPerStep;
        if (MathF.Abs(m_Direction) < Standstill)
        {
            Finalization();
        }

        Cart.RefreshBodies();
    }

    public override void InstantFinalization() => Finalization();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance?.Unregister(this.HashKey());
    }

    /// <summary>
    /// Must be called before the first Update, since a direction of zero ends the roll at once.
    /// </summary>
    public void SetDirection(float direction) => m_Direction = direction * ShareOfPush;

    public void Finalization()
    {
        Cart.AudioPause(true, 0);
        m_Parent.CreatePlacementModel(WheelBarrowBehaviourModel.Idle);
    }
}
