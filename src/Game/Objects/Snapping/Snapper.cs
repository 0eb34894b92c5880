namespace Marrowvale.Game.Objects;

/// <summary>Lets a movable thing be put into a holder's spot, and taken out again with a touch.</summary>
public class Snapper : InteractableObjectWithParameters
{
    private const float SearchRadius = 2;

    private static readonly DataSnapper DefaultParameters = new();

    [Transient]
    public SnapperHolder? m_SnapperHolderParent;

    private Vec3? _hungAt;
    private Vec2 _touchedAt;

    public DataSnapper Parameters => GetConvertedParameters<DataSnapper>() ?? DefaultParameters;

    /// <summary>Where it was held, if the finger that has just let go of it only tapped.</summary>
    public Vec3? TappedAt { get; private set; }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        _touchedAt = mousePosition.XY;
        _hungAt = m_SnapperHolderParent == null ? null : Node.Position;
        if (m_SnapperHolderParent != null)
        {
            m_SnapperHolderParent.Release(this);
            m_SnapperHolderParent = null;
        }

        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        var isTap = Vec2.Distance(mousePosition.XY, _touchedAt) <= StandardDraggingPlacementModel.StillWithin;
        TappedAt = isTap ? _hungAt : null;

        var candidates = HolderBodiesTouched(mousePosition.XY);
        RemoveBlocked(candidates, mousePosition.XY);
        foreach (var body in candidates.OrderBy(body => Vec2.Distance(Node.Position.XY, body.Node.Position.XY)))
        {
            OfferFirstWillingHolder(body.GetRoot());
        }

        base.ActionUp(mousePosition);
    }

    public override void ResetState() => m_SnapperHolderParent = null;

    /// <param name="snapperHolder">The holder that takes the object.</param>
    /// <param name="parent">The spot.</param>
    /// <param name="effect">Whether sound and particles play when the object has arrived.</param>
    public virtual void OnSnapped(SnapperHolder snapperHolder, Node parent, bool effect) =>
        Enter(snapperHolder, parent, effect, " spanned to ");

    public virtual void OnFastSnapped(SnapperHolder snapperHolder, Node parent, bool effect) =>
        Enter(snapperHolder, parent, effect, " fast spanned to ");

    public virtual void SetPlacementOnSnaped(SnapperHolder snapperHolder, Node parent, bool effect)
    {
        var rotation = GetRotationOffset(snapperHolder);
        var position = GetPositionOffset(snapperHolder);
        ActionDelegate arrived = () =>
        {
            if (effect)
            {
                PlayEffects(snapperHolder);
                snapperHolder.PlayEffects(this);
            }
        };
        var target = new StandardSnapPlacementModelParams(parent, position, false, rotation, Vec3.One, arrived);
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Snap, "", target));
    }

    /// <summary>Pairs with a holder without moving, as after a load.</summary>
    public virtual void OnSnappedSilent(SnapperHolder snapperHolder) => m_SnapperHolderParent = snapperHolder;

    public virtual void OnReleased(SnapperHolder sh) => m_SnapperHolderParent = null;

    public virtual void PlayEffects(SnapperHolder snapperHolder) { }

    /// <summary>The local position in the spot that puts the mark which the holder names on the spot.</summary>
    public virtual Vec3 GetPositionOffset(SnapperHolder snapperHolder)
    {
        var markName = snapperHolder.GetSnapperHolderTransformName();
        return string.IsNullOrEmpty(markName)
            ? Parameters.m_Offset
            : Quat.FromAngles(GetRotationOffset(snapperHolder)) * OffsetToMark(markName);
    }

    public virtual Vec3 GetRotationOffset(SnapperHolder snapperHolder)
    {
        var markName = snapperHolder.GetSnapperHolderTransformName();
        var mark = string.IsNullOrEmpty(markName) ? null : Node.Find(markName);
        return mark?.LocalAngles ?? Parameters.m_Rotation;
    }

    public virtual bool CanBeSnapped(SnapperHolder sh) => m_SnapperHolderParent == null;

    public SnapperHolder? GetSnapperHolder() => m_SnapperHolderParent.OrNull();

    /// <summary>Whether a node, or any between it and the given ancestor, carries a <typeparamref name="T"/>.</summary>
    public bool IsParentTreeHasComponent<T>(Node parentTransform, Node goTransform)
        where T : class
    {
        for (var node = goTransform; node != null && node != parentTransform; node = node.Parent)
        {
            if (node.Has<T>())
            {
                return true;
            }
        }

        return false;
    }

    private void Enter(SnapperHolder holder, Node? parent, bool effect, string how)
    {
        Log.Info($"{Name}{how}{holder.Name}. Parent: {parent.OrNull()?.Name ?? "null"}");
        OnSnappedSilent(holder);
        if (!holder.SetPlacementOnSnap(this, parent!, effect))
        {
            SetPlacementOnSnaped(holder, parent!, effect);
        }
    }

    private Vec3 OffsetToMark(string markName)
    {
        // What it carries may have a mark of the same name.
        var mark = Misc.Subtree(Node, includeInactive: true)
            .FirstOrDefault(part => part.Name == markName && !IsParentTreeHasComponent<ObjectBase>(Node, part));
        if (mark != null)
        {
            // The mark's owner is this object. Going by local poses also works while it is shrunk to nothing.
            var point = Vec3.Zero;
            for (var part = mark; part != Node; part = part.Parent!)
            {
                point = part.LocalPosition + part.LocalRotation * (part.LocalScale * point);
            }

            return -point;
        }

        return markName == BottomSnapperHolder.BottomMark && TryGet<ObjectBottom>(out var bottom)
            ? -bottom.GetOffset(ObjectBottomType.Ground)
            : Parameters.m_Offset;
    }

    private List<PhysicsBody> HolderBodiesTouched(Vec2 finger)
    {
        var grid = PhysicsBroadphase.Instance;
        var zone = grid.AddSimulationZone(new(finger, SearchRadius, PhysicsBodyType.SnapperHolder));
        var touched = GetAllBelow<PhysicsBody>()
            .Where(own => own.IsEnabled() && own.m_BodyType == PhysicsBodyType.Snapper && own.GetRoot() == Node)
            .SelectMany(own => grid.GetCollisionsList(own, PhysicsBodyType.SnapperHolder))
            .ToList();
        grid.RemoveSimulationZone(zone);
        return touched;
    }

    /// <summary>Drops the holders that something in front hides, such as a shut cupboard door.</summary>
    private static void RemoveBlocked(List<PhysicsBody> candidates, Vec2 finger)
    {
        if (candidates.Count == 0)
        {
            return;
        }

        const PhysicsBodyType Blocker = PhysicsBodyType.InteractionBlockInvertDirection;
        var grid = PhysicsBroadphase.Instance;
        var zone = grid.AddSimulationZone(new(finger, SearchRadius, Blocker));
        candidates.RemoveAll(body =>
            grid.Ray(body.GetBoundingPosition(), Blocker).Any(cover => cover.Node.Position.Z <= body.Node.Position.Z)
        );
        grid.RemoveSimulationZone(zone);
    }

    private void OfferFirstWillingHolder(Node place)
    {
        var holder = place.GetAll<SnapperHolder>().FirstOrDefault(candidate => candidate.CanSnap(this));
        var spot = holder?.GetSnapTransform(holder.GetFreeSpotIndex(null));
        if (spot != null)
        {
            AddInteraction(this, spot, () => holder!.Snap(this), spot.Position.Z);
        }
    }
}

/// <summary>How a thing sits in a holder's spot when the holder names no mark.</summary>
public class DataSnapper : DataObject
{
    public Vec3 m_Offset;
    public Vec3 m_Rotation;
}

/// <summary>A snapper that holders can tell from all others as a bucket's.</summary>
public class BucketSnapper : Snapper;
