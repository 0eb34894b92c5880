/*
 * Plays the arms' clips but lets a lock hold them still. Requests made while locked are only
 * remembered, so that unlocking or reactivating can resume the latest of them.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Moves a dragon's arms, unless they are holding something.</summary>
public class ColorDragonHandsAnimator : ColorDragonSmallAnimator
{
    private bool m_Locked;
    private string m_LastNotHoldAnimation = "";

    public override void Play(string name)
    {
        name = SittingAs(CharacterAnimations.Idle, name);
        var holds = name == CharacterAnimations.Hold;
        m_LastNotHoldAnimation = holds ? m_LastNotHoldAnimation : name;
        if (holds || !m_Locked)
        {
            base.Play(name);
        }
    }

    public void LockOnHold(bool on)
    {
        m_Locked = on;
        // The base plays Hold as Idle and ignores a repeated name, so without this reset an unlock
        // back to Idle would be dropped.
        m_Animation = "";
        Play(on ? CharacterAnimations.Hold : m_LastNotHoldAnimation);
    }

    public override void OnActivate()
    {
        if (m_Locked)
        {
            Play(CharacterAnimations.Hold);
            return;
        }

        m_Animation = m_LastNotHoldAnimation;
        base.OnActivate();
    }
}
