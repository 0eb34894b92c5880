/*
 * Holds things in the dragon's paws in two ways: ColorDragonHands hangs a snapped thing below its
 * node, and ColorDragonHandsMount takes mounts that people hold in their hands. Both lock the
 * hands animator when they take something and unlock it when they let go. The trigger has its
 * animator only after PostCharacterCreate, which needs the assembled dragon above it.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's paws as a holder, from which a thing hangs upright.</summary>
public class ColorDragonHands : SnapperHolder
{
    private const float Drop = 0.4f;

    public ColorDragonHandsAnimator m_Animator = null!;

    public override void OnCreate()
    {
        m_SnapTransforms = [Node];
        base.OnCreate();
    }

    /// <summary>
    /// Undoes any turn from the nodes above, late in each frame, so that the held thing stays
    /// upright.
    /// </summary>
    public override void OnLateFrame() => Node.Angles = Vec3.Zero;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Animator.LockOnHold(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animator.LockOnHold(false);
    }

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var bottom = snapper.Get<ObjectBottom>()!;
        // The point to hang by lies Drop above the drawn top. With the ground at -1 and a height
        // of 2 it is 1.4, so the thing is set at -1.4 and its top ends 0.4 below the paws.
        var top = bottom.GetOffset(ObjectBottomType.Ground) + Vec3.Up * (bottom.m_DrawnHeight + Drop);
        var target = new StandardMountSnapPlacementModelParams(Node, -top, Vec3.Zero, Vec3.One, () => { });
        ForceState(snapper, PlacementStates.MountSnap, target);
        snapper.Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));
        return true;
    }
}

/// <summary>A dragon's paws as a trigger, for what people hold in one hand or in both.</summary>
public class ColorDragonHandsMount : CharacterTriggerBody
{
    private ColorDragonHandsAnimator? m_Animator;

    public void PostCharacterCreate()
    {
        var dragon = GetParentObject()!;
        dragon.Run<DynamicScaler>(scaler => scaler.AddPreservedScale(Node));
        Node.Parent!.Position = (dragon.FindInObjectScope("HandsMount") ?? Node.Parent).Position;
        m_Animator = dragon.Node.GetBelow<ColorDragonHandsAnimator>();
    }

    public override bool CanMount(Mount? mount)
    {
        if (!(mount is BodyMount thing ? CanFullAccept(thing) != BodyMountResult.Ignore : mount is ArmsUpMount))
        {
            return false;
        }

        if (GetParentCharacter() is not { } dragon)
        {
            Log.Error("HIDDEN. Color dragon can mount get parent object");
            return false;
        }

        var decisions = dragon.Get<BehaviourDecisionBase>();
        var snapped = decisions?.Get<SnappedDecisionType>();
        if (snapped is { m_On: false })
        {
            return true;
        }

        Log.Error($"HIDDEN. Color dragon can mount {decisions == null} {snapped is null}");
        return false;
    }

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        m_Animator?.LockOnHold(true);
    }

    public override void UnMount(Mount mount, bool force)
    {
        base.UnMount(mount, force);
        m_Animator?.LockOnHold(false);
    }

    /// <summary>
    /// Does nothing, in place of whatever the base class does for both hands.
    /// </summary>
    public override void BothHandsDecition(bool e) { }
}
