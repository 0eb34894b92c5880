/*
 * Keeps the node's animation components disabled until a contact report enables them, and disables
 * them again when a contact ends or the state is reset.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Plays its node's animation only while the node's animation body is in view.</summary>
public class AnimationTracker : InteractableObject
{
    private ClipPlayer? m_Animation;
    private StateAnimator? m_Animator;

    public override void Init()
    {
        base.Init();
        m_Animation = Get<ClipPlayer>();
        m_Animator = Get<StateAnimator>();
        // Playback waits for the first enter report; otherwise animations out of view would run
        // from the start.
        Play(false);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) => Play(true);

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) => Play(false);

    public override void ResetState() => Play(false);

    private void Play(bool playing)
    {
        if (m_Animation != null)
        {
            m_Animation.Enabled = playing;
        }

        if (m_Animator != null)
        {
            m_Animator.Enabled = playing;
        }
    }
}
