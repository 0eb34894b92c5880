/*
 * Carries a gift to a character in two states. During Taking the clip runs while Update checks
 * that gift and receiver are still there; AnimationFinished then takes the gift in the mouth and
 * switches to Carrying, where the head moves until it arrives and MountObject puts the gift on. A
 * failed check or a refused mount goes to ExtraFinal, which ends the action. Subclasses must set
 * m_TakeAnimationName before Construct uses it.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon fetches a thing with a clip, carries it to a character and puts it on them.</summary>
public class SnakeDragonTakeAndGivePlacementModelBase : SnakeDragonCarryingPlacementModel
{
    private const int Taking = 0;
    private const int Carrying = 1;
    private const int StepsBetweenAims = 5;

    protected string m_TakeAnimationName = "";

    protected SnakeDragonTakeAndGivePlacementModelParams Errand =>
        (SnakeDragonTakeAndGivePlacementModelParams)m_Parameters!;

    private CharacterTrigger Trigger => (CharacterTrigger)Errand.GiveComponent;

    public override void Construct()
    {
        StartAnimation(m_TakeAnimationName, QuickFade);
        Neck.OpenJaw();
    }

    /// <summary>
    /// The single &amp; runs both checks even if the first says no, and each can end the action by
    /// itself.
    /// </summary>
    public override void Update()
    {
        if (m_AnimationState == Carrying)
        {
            Carry();
        }
        else if (m_AnimationState == Taking && IsObjectStillAvailable() & IsTargetStillAvailable())
        {
            base.Update();
        }
    }

    public override void AnimationFinished()
    {
        Neck.SetAnimationAsTarget(false);
        Neck.CloseJaw();
        // A subclass may create the gift only in this call, as SnakeDragonGiveFruitPlacementModel
        // does, so Errand.Object need not be set earlier.
        SnapObject();
        m_AnimationState = Carrying;
        CalcEndPosition();
    }

    public virtual Vec3 GetGivePosition() => Trigger.Node.Position;

    public virtual void SnapObject()
    {
        MeasureGrip(Errand.Object!);
        TakeInMouth(Errand.Object!);
    }

    public virtual void PlayExpresionForObject(DynamicObject thing) => React(thing, ExpressionType.Mad);

    /// <summary>A no also ends the action.</summary>
    public virtual bool IsObjectStillAvailable() =>
        FinalUnless(
            Errand.Object != null && Logic.m_SnakeLairReg.GetObjects().Values.Contains(Errand.Object.Node),
            drop: false
        );

    /// <inheritdoc cref="IsObjectStillAvailable"/>
    public virtual bool IsTargetStillAvailable() =>
        FinalUnless(Trigger != null && IsOnIsland(Trigger.GetParentCharacter()), drop: true);

    public virtual void MountObject()
    {
        // A finger may have taken the gift on the way.
        if (
            Errand.ObjectComponent is Mount gift
            && Dragon.IsInMouth(gift)
            && Trigger.CanMount(gift)
            && gift.CanBeMounted(Trigger)
        )
        {
            Trigger.Mount(gift);
            return;
        }

        ExtraFinal(true);
    }

    /// <summary>
    /// Aims the head so that the held gift, and not the head itself, comes to the give position.
    /// </summary>
    public void CalcEndPosition() => m_EndPosition = GetGivePosition() - MouthOffset + m_ObjectOffset;

    public void ExtraFinal(bool drop)
    {
        Neck.CloseJaw();
        // Lets go only of what is still in the mouth, so a gift that a finger has taken is left
        // alone.
        if (drop && Dragon.IsInMouth(Errand.Object))
        {
            Dragon.LetFall(Errand.Object!.Node);
        }

        End();
    }

    private void Carry()
    {
        // The receiver may move, so the aim is renewed every few steps.
        if (IsDue(StepsBetweenAims) && Trigger != null)
        {
            CalcEndPosition();
        }

        var arrived = MoveHead(HeadSpeed);
        // The receiver is checked on arrival and at intervals on the way, but the gift is mounted
        // only on arrival.
        if ((arrived || IsDue(StepsBetweenLooks)) && IsTargetStillAvailable() && arrived)
        {
            MountObject();
            End();
        }
    }

    private bool FinalUnless(bool available, bool drop)
    {
        if (!available)
        {
            ExtraFinal(drop);
        }

        return available;
    }
}
