/*
 * Decides whether the paws may take a mount, and locks the hands animator while they hold it.
 * PostCharacterCreate has to run on the assembled dragon first, since it finds the animator and
 * moves the trigger's parent to the HandsMount marker.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's paws as a trigger, for what people hold in one hand or in both.</summary>
public class ColorDragonHandsMount : CharacterTriggerBody
{
    private ColorDragonHandsAnimator? m_Animator;

    public void PostCharacterCreate()
    {
        var dragon = GetParentObject()!;
        dragon.Run<DynamicScaler>(scaler => scaler.AddPreservedScale(Node));
        // Without a marker the parent keeps its own position.
        Node.Parent!.Position = (dragon.FindInObjectScope("HandsMount") ?? Node.Parent).Position;
        m_Animator = dragon.Node.GetBelow<ColorDragonHandsAnimator>();
    }

    public override bool CanMount(Mount? mount)
    {
        // Null fits neither kind of mount and is refused.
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
        // A missing decision is refused just like one that is on; the pattern matches only when it
        // exists and is off.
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

    public override void BothHandsDecition(bool e) { }
}
