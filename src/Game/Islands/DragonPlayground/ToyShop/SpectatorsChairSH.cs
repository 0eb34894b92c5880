/*
 * Times a guest's cheer with two countdowns that run one after the other in the physics step.
 * HandsOn sets both, the end of the delay brings the cheering pose, and the end of the time brings
 * back the seat's own. With 0.5 and 3, the hands go up after half a second and down about three
 * seconds later.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A seat in the stands, whose guest throws up their hands at a goal.</summary>
public class SpectatorsChairSH : SnapperHolderAnimation
{
    public const string CheerPose = "ChairHands";

    public float m_Time;
    public float m_Delay;

    public void HandsOn() => HandsOn(Rng.Range(0f, 0.5f), Rng.Range(3f, 5f));

    public void HandsOn(float delay, float time)
    {
        m_Delay = delay;
        m_Time = time;
    }

    public override void OnPhysicsStep()
    {
        if (m_Delay > 0)
        {
            if ((m_Delay -= Clock.PhysicsDelta) <= 0)
            {
                Pose(CheerPose);
            }
        }
        else if (m_Time > 0 && (m_Time -= Clock.PhysicsDelta) <= 0)
        {
            Pose(GetStateName());
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        // Values below zero keep both countdowns from running.
        m_Time = m_Delay = float.MinValue;
    }

    private void Pose(string name) =>
        GetAnySnappedSnapper()?.Run<CharacterAnimator>(animator => animator.SetMainAnimation(name));
}
