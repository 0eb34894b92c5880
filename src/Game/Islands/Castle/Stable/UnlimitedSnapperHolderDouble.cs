/*
 * Sends the oldest guest walking to an exit, and walks stacked ones back in from there.
 * MoveToStack starts the way out, ScaleOutFinished puts the wrapper under the stack at zero scale,
 * and RestoreObjectFromStack brings a guest back to a spot at full size. Both ways end in a
 * callback.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A holder that is never full: the oldest guest leaves by an exit, and comes back by it when there is room.</summary>
public class UnlimitedSnapperHolderDouble : UnlimitedSnapperHolder
{
    private const float WalkSeconds = 0.8f;

    /// <summary>The exit.</summary>
    public Node m_ScaleOutParent = null!;

    public override void MoveToStack()
    {
        var wrapper = WrapOldest(m_ScaleOutParent);
        TweenAdaptive
            .Begin(wrapper)
            .Stop()
            .Position(m_ScaleOutParent.Position, WalkSeconds)
            .FinishMethod(() => ScaleOutFinished(wrapper))
            .Go();
        m_ScaleOuts.Add(wrapper);
        RestoreQueue();
    }

    public override void ScaleOutFinished(Node? o)
    {
        if (o != null)
        {
            o.SetParent(m_StackTranform);
            o.LocalPosition = Vec3.Zero;
            o.LocalAngles = Vec3.Zero;
            o.LocalScale = Vec3.Zero;
        }
        base.ScaleOutFinished(o);
        RestoreQueue();
    }

    public override void MoveChildTransforms(Node destination, Node source)
    {
        var depth = destination.LocalPosition.Z;
        destination.Position = source.Position;
        destination.Rotation = source.Rotation;
        destination.LocalScale = source.LocalScale;
        foreach (var child in source.ChildrenSnapshot())
        {
            child.SetParent(destination);
        }
        // The world position taken from the source overwrote the depth. It is put back last, when
        // the children are attached, so that they move to it together with their new parent.
        destination.LocalPosition = destination.LocalPosition.WithZ(depth);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        var snapper = source.Get<Snapper>()!;
        source.SetParent(m_SnapTransforms[index]);
        // Set after the parent and in world space, so the walk starts at the exit wherever the
        // spot lies.
        source.Position = m_ScaleOutParent.Position;
        source.LocalScale = Vec3.One;
        source.LocalAngles = snapper.GetRotationOffset(this);
        m_ScaleIns.Add(source);
        TweenAdaptive
            .Begin(source)
            .Stop()
            .LocalPosition(snapper.GetPositionOffset(this), WalkSeconds)
            .FinishMethod(ScaleInFinished)
            .Go();
    }
}
