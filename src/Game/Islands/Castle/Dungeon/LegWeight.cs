/*
 * Keeps a leg weight's animation in line with whether it hangs free. A touch sets it directly, and
 * while the weight is worn OnPhysicsStep polls the wearer's placement. Mounting stores the
 * wearer's behaviour model and unmounting clears it, so the polling works only in between. Lift
 * alone writes m_State and plays the animation, which keeps the two together.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A ball and chain for the ankle, which rests on the ground and dangles when its wearer is lifted.</summary>
public class LegWeight : LegMount
{
    private const int FramesBetweenChecks = 5;

    /// <summary>From resting to lifted.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>Shown only while nobody wears it.</summary>
    public Node m_MountTransformOff = null!;
    public Node[] m_ScaleTransforms = [];

    private bool m_State;
    private BehaviourModelBase? m_CharacterBehaviouModel;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Lift(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Lift(false);
    }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        var wearer = trigger.GetParentCharacter();
        // Stays null without a parent character or behaviour model, and the polling is then off.
        m_CharacterBehaviouModel = wearer?.Get<BehaviourModelBase>();
        m_MountTransformOff.SetActive(false);
        wearer?.Decide<ChainedDecisionType>(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_CharacterBehaviouModel = null;
        m_MountTransformOff.SetActive(true);
        ct.GetParentCharacter()?.Decide<ChainedDecisionType>(false);
        Lift(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        Lift(false, fast: true);
    }

    /// <summary>
    /// Only x follows the width; y and z are set to 1, whatever scale the parts had before.
    /// </summary>
    public override void SetWidth(float width) =>
        Array.ForEach(m_ScaleTransforms, part => part.LocalScale = new(width, 1, 1));

    public override void OnPhysicsStep()
    {
        // Frames 10 and 15 are checked and 11 to 14 skipped, so a change may show a few frames
        // late.
        if (m_CharacterBehaviouModel == null || AdvancedTime.Instance.GetFrame() % FramesBetweenChecks != 0)
        {
            return;
        }

        var dangles = AreLegsInTheAir(m_CharacterBehaviouModel);
        // Calls Lift only on a change, so the animation is not started anew at each check. It also
        // lets the wearer's placement override a state set by touching the worn weight.
        if (dangles != m_State)
        {
            Lift(dangles);
        }
    }

    /// <summary>
    /// A dragged wearer always counts as lifted. One resting in a holder counts only if a snapper
    /// of its own sits in a SnapperHolderAnimation with m_LooseLegWeight set.
    /// </summary>
    private static bool AreLegsInTheAir(BehaviourModelBase wearer) =>
        wearer.GetCurModel() switch
        {
            StandardDraggingPlacementModel => true,
            CharacterIdleAfterMountOrSnapPlacementModel => wearer
                .GetAll<Snapper>()
                .Any(snapper => snapper.GetSnapperHolder() is SnapperHolderAnimation { m_LooseLegWeight: true }),
            _ => false,
        };

    private void Lift(bool lifted, bool fast = false)
    {
        m_State = lifted;
        m_Animation.Play(lifted, fast);
    }
}
