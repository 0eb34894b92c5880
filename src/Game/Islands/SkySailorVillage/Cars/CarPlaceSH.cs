namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The flying car's parking place, where it hovers at the end of a rope.</summary>
public class CarPlaceSH : SnapperHolder
{
    private const string HookName = "Hook";
    private const float RopeStep = 0.2f;

    /// <summary>Which way a parked car faces.</summary>
    public bool m_Flip;
    public Node m_RopeTransform = null!;

    /// <summary>Where the rope's end hangs without a car.</summary>
    public Node m_InitialTransform = null!;

    private bool m_Connect;
    private Node? m_Hook;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.RunChildsObjectScope<FlipObjectDragger>(dragger => dragger.SetFlip(m_Flip));
        snapper.Run<VikingsCarBehaviourModel>(car => car.SetFlyMode(true));
        m_Connect = true;
        m_Hook = null;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Connect = false;
        m_Hook = null;
    }

    public override void OnLateFrame()
    {
        var target = m_InitialTransform.Position;
        if (m_Connect && GetAnySnappedSnapper() is { } car && (m_Hook ??= car.FindInObjectScope(HookName)) is { } hook)
        {
            target = hook.Position.WithZ(target.Z);
        }

        m_RopeTransform.Position = Vec3.MoveTowards(m_RopeTransform.Position, target, RopeStep);
    }
}
