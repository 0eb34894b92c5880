namespace Marrowvale.Game.Islands.Castle;

/// <summary>The toilet's lid, which a touch opens or shuts while nobody sits there. On is open.</summary>
public class Toilet : Simple2StatesObject
{
    public const string OpenFlag = "Open";
    public const string FastOpenTrigger = "FastOpen";
    public const string FastCloseTrigger = "FastClose";
    private const float SilentSpeed = 1000;

    public StateAnimator m_Animator = null!;

    /// <summary>The body of the raised lid.</summary>
    public PhysicsBody m_ColliderTop = null!;
    public SnapperHolderAnimation m_SnapperHolder = null!;

    public bool IsOpen() => m_On;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SnapperHolder.GetAnySnappedSnapper() == null)
        {
            SetOn(!m_On);
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);

        // A load shuts the lid and then opens it within one frame: only the last word may count.
        m_Animator.ResetTrigger(on ? FastCloseTrigger : FastOpenTrigger);
        if (silent)
        {
            m_Animator.SetTrigger(on ? FastOpenTrigger : FastCloseTrigger);
        }
        else
        {
            Node.PlaySound(on ? CastleSounds.DoorsOpen : CastleSounds.DoorsClose);
        }

        m_Animator.SetBool(OpenFlag, on);
        m_Animator.Speed = silent ? SilentSpeed : 1;
        m_ColliderTop.EnableBy(on, this.HashKey());
    }
}
