namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a snail, which crawls onto a log or stone nearby and hides when something drops near it.</summary>
public class SnailBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public const string HideInClip = "HideIn";
    public const string HideOutClip = "HideOut";
    public const float SecondsInShell = 5;

    private SnailHome[]? m_Homes;

    public SnailBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(SnailDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(SnailAfterDragIdlePlacementModel));
        Add(AnimalStates.Home, typeof(SnailHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(SnailHomeIdlePlacementModel));
    }

    /// <summary>Any home in whose range the snail is, drawn anew each time.</summary>
    public SnailHome? GetHome()
    {
        m_Homes ??= Stage.FindAll<SnailHome>(includeInactive: true);
        var near = Array.FindAll(m_Homes, home => home.IsInHomeRange(Node.Position.XY));
        return near.Length == 0 ? null : near[Rng.Range(0, 100_000) % near.Length];
    }
}

/// <summary>A log or stone with a track along its surface, for snails to sit on.</summary>
public class SnailHome : AutomaticsGardensHome
{
    /// <summary>The track runs to the right.</summary>
    public bool m_Flip;

    public bool GetFlip() => m_Flip;

    /// <summary>The angle of a snail that lies on the stretch from a track point to the next.</summary>
    public float LeanAfter(int index) =>
        90 - TrackHops.Heading(m_Track[index], m_Track[index + 1]) - (m_Flip ? 0 : 180);
}

/// <summary>A snail peeps out in the child's hand, and is back in its shell when it is put down.</summary>
public class SnailDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Animate(SnailBehaviourModel.HideInClip);
    }
}

/// <summary>A snail that has landed makes for a home in range; with none it sits, and hides from what drops nearby.</summary>
public class SnailAfterDragIdlePlacementModel : StandardIdlePlacementModel
{
    private DropWatch _watch = null!;

    // Seconds until it comes out.
    private float m_Time = SnailBehaviourModel.SecondsInShell;

    public override void Construct()
    {
        if (((SnailBehaviourModel)m_Parent).GetHome() != null)
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
            return;
        }
        SetProcessing(true);
        _watch = new(GetTransform());
        RegisterToOrdering();
    }

    public override void FixedUpdate()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.PhysicsDelta;
            if (m_Time <= 0)
            {
                this.Animate(SnailBehaviourModel.HideOutClip);
            }
        }
        else if (_watch.IsStartled())
        {
            this.Animate(SnailBehaviourModel.HideInClip);
            m_Time = SnailBehaviourModel.SecondsInShell;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A snail waits in its shell, then crawls to its home and up along the track.</summary>
public class SnailHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    private const float CrawlSpeed = 0.5f;
    private const float LeanSeconds = 0.4f;

    private SnailHome m_Home = null!;
    private DropWatch _watch = null!;
    private bool m_Climbing;
    private float m_Wait = SnailBehaviourModel.SecondsInShell;

    public SnailHomePlacementModel() => m_MoveSpeed = m_TrackSpeed = CrawlSpeed;

    public override void Construct()
    {
        m_Home = ((SnailBehaviourModel)m_Parent).GetHome()!;
        base.Construct();
        _watch = new(GetTransform());
    }

    public override void Update()
    {
        if (m_Wait <= 0)
        {
            base.Update();
        }
    }

    public override void FixedUpdate()
    {
        if (m_Wait > 0)
        {
            m_Wait -= Clock.PhysicsDelta;
            if (m_Wait <= 0)
            {
                this.Animate(AnimalSteps.RunClip);
            }
        }
        else if (!m_Climbing && _watch.IsStartled())
        {
            this.Animate(SnailBehaviourModel.HideInClip);
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
    }

    public override Vec3 GetFinalPosition() => m_Home.GetHomePosition();

    public override Node[] GetTrack() => m_Home.m_Track;

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Face(right: m_Home.m_Flip);
        m_Climbing = true;
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        TrackHops.Turn(GetTransform(), before, m_Home.LeanAfter(index), LeanSeconds);
    }

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        this.Face(right: m_Home.m_Flip);
        GetTransform().LocalAngles = new(0, 0, m_Home.LeanAfter(GetTrack().Length - 2));
    }
}

/// <summary>A snail sits at the end of its track until the child takes it.</summary>
public class SnailHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct() => this.Animate(AnimalSteps.IdleClip);
}

/// <summary>A snail's ear for things that are dropped close by.</summary>
public class DropWatch
{
    private const float Range = 2.5f;
    private const int RecentFrames = 10;
    private const int StepsPerLook = 9;

    private readonly Node _snail;
    private readonly ObjectDropRegistrator? _drops = RegisterManager.Find<ObjectDropRegistrator>();

    // The hashes of all drops, and of the recent ones nearby.
    private int m_Hash1;
    private int m_Hash2;

    public DropWatch(Node snail)
    {
        _snail = snail;
        m_Hash1 = AllDrops;
        m_Hash2 = NearDrops;
    }

    private int AllDrops => _drops?.GetHash() ?? 0;

    private int NearDrops =>
        _drops?.GetHashInRange(_snail.Position, Range, AdvancedTime.Instance.m_Frame - RecentFrames) ?? 0;

    /// <summary>Ask at every physics step; it only listens at some.</summary>
    public bool IsStartled()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook != 0 || AllDrops == m_Hash1)
        {
            return false;
        }
        var before = m_Hash2;
        m_Hash1 = AllDrops;
        m_Hash2 = NearDrops;

        // An earlier drop that is no longer recent changes the hash too, to that of no drop at all.
        return m_Hash2 != before && m_Hash2 != 0;
    }
}

/// <summary>Takes a snail that is dropped onto its home's track, and lays it along the track just there.</summary>
/// <remarks>It sits on the home's node, and so do its spots.</remarks>
public class SnailHomeSnapperHolder : SnapperHolder
{
    private const float Reach = 0.3f;

    private SnailHome Home => Get<SnailHome>()!;

    /// <summary>The first point of each stretch that takes snails: all but the one that leads up from the ground.</summary>
    private IEnumerable<int> Stretches => Enumerable.Range(1, Home.m_Track.Length - 2);

    public override void OnCreate()
    {
        base.OnCreate();
        foreach (var i in Stretches)
        {
            Node.Add(() =>
                new PhysicsCapsule
                {
                    m_BodyType = PhysicsBodyType.SnapperHolder,
                    m_Radius = Reach,
                    m_AObject = Home.m_Track[i],
                    m_BObject = Home.m_Track[i + 1],
                }
            );
        }
    }

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var stretch = Stretches.MinBy(i => NearestOn(i).Distance);
        var place = NearestOn(stretch).Position - Node.Position.XY;
        var target = new StandardSnapPlacementModelParams(
            parent,
            place,
            false,
            new(0, 0, Home.LeanAfter(stretch)),
            Vec3.One,
            Arrived
        );
        snapper.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Snap, "", target));
        return true;

        PointSegmentDistanceResult NearestOn(int i) =>
            Segments.PointDistanceToSegment(
                Home.m_Track[i].Position.XY,
                Home.m_Track[i + 1].Position.XY,
                snapper.Node.Position.XY
            );

        void Arrived()
        {
            if (effect)
            {
                PlayEffects(snapper);
                snapper.PlayEffects(this);
            }
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.RunChilds<BeeAnimator>(animator => animator.Play(AnimalSteps.IdleClip));
    }
}
