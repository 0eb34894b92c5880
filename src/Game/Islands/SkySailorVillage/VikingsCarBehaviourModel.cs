namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The flying car, which stays level however it is flung.</summary>
public class VikingsCarBehaviourModel : ScateboardBehaviourModel
{
    private bool m_CarIsActive;

    public override void OnActivate() => SetFlyMode(m_CarIsActive);

    public override void SetFlyMode(bool fly)
    {
        base.SetFlyMode(fly);
        m_CarIsActive = fly;
    }

    public override void UpdateRotatorRotation() { }

    public override void UpdateRotatorAngle() { }
}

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

/// <summary>The hook that the flying car puts out to hang at its parking place.</summary>
public class FlyCarSnapper : Snapper
{
    public SnapperHolder m_CharacterSnapper = null!;
    public Node m_Hook = null!;

    /// <summary>The cap on the hole that the hook comes out of.</summary>
    public Node m_HoleBlock = null!;

    public override void Init()
    {
        base.Init();
        SetHooked(m_SnapperHolderParent != null);
    }

    public override bool CanBeSnapped(SnapperHolder sh) =>
        m_CharacterSnapper.GetAnySnappedSnapper() == null ? base.CanBeSnapped(sh) : sh is CarPlaceSH;

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        SetHooked(true);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        SetHooked(false);
    }

    public void SetHooked(bool a)
    {
        m_Hook.SetActive(a);
        m_HoleBlock.SetActive(!a);
    }
}

/// <summary>The flying car's seat. Getting in or out leaves a parked car on its rope.</summary>
public class VikingsCarSnapperHolder : ScateboardSnapperHolder
{
    private SnapperHolder? Parking => Get<Snapper>()?.GetSnapperHolder();

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        EnableOwnBodies();
    }

    public override void SnapPlacement()
    {
        if (Parking is CarPlaceSH)
        {
            return;
        }

        // Any other holder would still count the car as its own after it has flown off.
        Parking?.Release(Get<Snapper>()!);
        base.SnapPlacement();
    }

    public override void OnRelease()
    {
        if (Parking == null)
        {
            Run<BehaviourModelBase>(car => car.CreatePlacementModel(PlacementStates.PostDrag));
        }

        EnableOwnBodies();
    }

    private void EnableOwnBodies() => RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(true, this.HashKey()));
}
