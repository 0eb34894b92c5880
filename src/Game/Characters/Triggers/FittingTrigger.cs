namespace Marrowvale.Game.Characters;

/// <summary>A trigger on the head that moves and scales itself, so that what it wears fits this head.</summary>
public abstract class FittingTrigger : CharacterTrigger
{
    protected Vec3 m_InitialPosition;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialPosition = Node.LocalPosition;
    }

    public void ResetTransform() => new ControllPointResult { Position = m_InitialPosition }.Pass(Node);

    public abstract void Positionate(Mount mount);

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        ResetTransform();
        Positionate(mount);
    }

    public override void UnMount(Mount mount, bool force)
    {
        base.UnMount(mount, false);
        KeepingInPlace(mount, ResetTransform);
    }

    /// <summary>The wearer's markers of one kind, without those of things that it holds.</summary>
    private protected List<T> MarkersOfWearer<T>()
        where T : class
    {
        var markers = new List<T>();
        GetParentObject()?.RunChildsObjectScope<T>(markers.Add);
        return markers;
    }

    /// <summary>Takes a fit that was measured in the trigger's own space at rest, and keeps its depth.</summary>
    private protected void TakePose(PairFit fit, float scale) =>
        new ControllPointResult
        {
            Position = m_InitialPosition + fit.PositionAt(scale).WithZ(0),
            Rotation = fit.Rotation,
            Scale = new Vec3(scale, scale, 1),
        }.Pass(Node);

    // A thing that is thrown off still hangs here, and would jump with the trigger before it falls.
    private static void KeepingInPlace(Mount mount, Action move)
    {
        var position = mount.Node.Position;
        move();
        mount.Node.Position = position;
    }
}
