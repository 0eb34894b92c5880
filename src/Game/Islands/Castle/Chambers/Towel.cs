/*
 * Swaps a towel between a folded and an opened look, and dries wet targets as it is rubbed on
 * them. Pressing opens it and releasing folds it, while TowelSnapper chooses the look again from
 * the holder it snaps to. The base class is told to look for WetEffect, which the casts in the
 * interaction methods depend on.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A towel, which unfolds in the hand and dries whoever it is rubbed on.</summary>
public class Towel : LoopSoundWhileDraggingWithInteractionTargets
{
    public Node m_OpenedTransform = null!;
    public Node m_ClosedTransform = null!;

    public override void Init()
    {
        base.Init();
        SetType(typeof(WetEffect));
        SetVisualPacked(true);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetVisualPacked(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SetVisualPacked(true);
    }

    public override void InteractionUpdate(Component o, InteractionTimeEntity e, float val)
    {
        var wet = (WetEffect)o;
        if (!wet.IsContinuesOn())
        {
            base.InteractionUpdate(o, e, val);
        }

        if (!wet.m_On)
        {
            // Adding ordinary frame times to the lowest float leaves it unchanged, so a dry
            // target's time cannot climb from here.
            e.m_Time = float.MinValue;
        }
    }

    public override bool InteractionMustBeFinished(Component o, InteractionTimeEntity e)
    {
        // Only a target that is still wet is cleaned, but the answer is true in either case.
        if (o is WetEffect { m_On: true } wet)
        {
            wet.Cleaned();
        }

        return true;
    }

    public void SetVisualPacked(bool folded)
    {
        SetTransformActive(folded, m_ClosedTransform);
        SetTransformActive(!folded, m_OpenedTransform);
    }

    public void SetTransformActive(bool active, Node look)
    {
        look.SetActive(active);
        // When a look is being hidden, its node is already inactive here, so inactive bodies must
        // be included or they would be missed.
        foreach (var body in look.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            body.EnableBy(active, this.HashKey());
        }
    }
}

/// <summary>A towel hangs open on a hook (kabliukas), and lies folded anywhere else.</summary>
public class TowelSnapper : Snapper
{
    public const string HookMark = "SHTransKabliukas";

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        // The comparison yields the folded flag: false on the hook, true on any other holder.
        Run<Towel>(towel => towel.SetVisualPacked(snapperHolder.GetSnapperHolderTransformName() != HookMark));
    }
}
