/*
 * Turns sideways swipes into a signed spinning speed, which drives both the animator and the
 * loudness of a looping sound. While the globe is held, ActionStay sets the speed directly; on
 * release, SlowDown takes it to zero over several frames and then stops the loop. Both go through
 * SetSpeed, so picture and sound agree.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A globe (gaublys) that spins with the finger, and runs down when it is let go.</summary>
public class GaublysSpinner : InteractableObject
{
    public const string SpeedParameter = "Speed";
    private const float SpeedPerSwipe = 3;
    private const float SlowingPerSecond = 4;
    private const float FadeSeconds = 0.5f;

    /// <summary>
    /// Must be above zero, as it bounds the speed both ways and divides it for the volume.
    /// </summary>
    public float m_MaxSpeed = 12;
    private float m_TargetSpeed;
    private StateAnimator m_Animator = null!;
    private AudioElement? m_Audio;

    public float m_CurrentSpeed { get; private set; }

    public override void Init() => m_Animator = Get<StateAnimator>()!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // A slowing routine left running would compete with the finger and finally stop the new
        // loop, as it reads m_Audio only when it ends.
        StopAllRoutines();
        m_Audio?.Stop();
        m_Audio = Node.PrepareLoop(CastleSounds.Floor3.GlobeSpin, new PauseStopTime(FadeSeconds), new Volume(0));
        m_Audio?.Pause(false);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        SetSpeed(Maths.Clamp(SpeedPerSwipe * Pointer.SidewaysSpeed, -m_MaxSpeed, m_MaxSpeed));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_TargetSpeed = 0;
        StartRoutine(SlowDown());
    }

    // A change of floor ends the slowing down, which would leave the globe humming for ever.
    public override void OnDeactivate()
    {
        m_CurrentSpeed = 0;
        m_Audio?.Stop();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Stop();
    }

    private IEnumerator SlowDown()
    {
        // The exact comparison relies on MoveTowards landing on the target. From speed 12, at 4
        // per second, that takes three seconds.
        while (m_CurrentSpeed != m_TargetSpeed)
        {
            SetSpeed(Maths.MoveTowards(m_CurrentSpeed, m_TargetSpeed, SlowingPerSecond * Clock.Delta));
            yield return null;
        }

        m_Audio?.Stop();
    }

    private void SetSpeed(float speed)
    {
        m_CurrentSpeed = speed;
        m_Animator.SetFloat(SpeedParameter, speed);
        // Direction does not matter to loudness: speed -6 with a limit of 12 gives volume 0.5.
        m_Audio?.SetParameter(new Volume(MathF.Abs(speed / m_MaxSpeed)));
    }
}
