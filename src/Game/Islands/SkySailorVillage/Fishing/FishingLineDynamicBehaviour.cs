/*
 * Runs a fishing hook as a set of placement states, registered by name in Init and entered through
 * CreatePlacementModel. A finalised drag goes to PostDrag, which glides to the ocean or gives way
 * to GroundIdle; on landing FishingLogic picks WaterIdle or SnappedFish, and a bite leads from the
 * first to the second. The states after the drag share FishingLinePlacementModelBase, which moves
 * the end atom of the line and lends the positioner to the surface below. They work on the same
 * nodes in turn, so a state's Destruct has to give back what it took.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a fishing hook: dragged, cast, floating, bitten and on its way home.</summary>
public class FishingLineDynamicBehaviour : StandardStaticBehaviourModel
{
    public const string GroundIdle = "GroundIdle";
    public const string WaterIdle = "WaterIdle";
    public const string SnappedFish = "SnappedFish";

    public Node m_Origin = null!;
    public float m_Distance;
    public DynamicVerletSystem m_System = null!;
    public int m_CollisionMask = SemiDynamicObject.GroundAndOffshore;
    public Node m_HomeTransform = null!;
    public PhysicsBody m_Collider = null!;
    public Node m_AnimationTransform = null!;
    public Node m_HookTransform = null!;
    public StaticPosition m_PositioningObject = null!;
    public Node[] m_ZetMovableTransforms = [];

    public override void Init()
    {
        Add(
            PlacementStates.InputDown,
            typeof(FishingLineDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, [])
        );
        Add(PlacementStates.PostDrag, typeof(FishingLinePostDragPlacementModel));
        Add(GroundIdle, typeof(FishingLineReturnBackPlacementModel));
        Add(WaterIdle, typeof(FishingLineWaterPlacementModel));
        Add(SnappedFish, typeof(FishingLineSnappedPlacementModel));
    }

    /// <summary>
    /// A loaded hook starts in GroundIdle whichever state it was in when saved, so it glides home
    /// from wherever it stands.
    /// </summary>
    public override void PostLoad()
    {
        CreatePlacementModel(GroundIdle);
        m_System.SetActivity(false);
        m_System.SetActivity(true);
        SetDepth(0);
    }

    public int GetMask() => m_CollisionMask;

    public PhysicsBody GetCollider() => m_Collider;

    public Vec3 GetHomePosition() => m_HomeTransform.Position;

    public Vec3 GetAnimationLocalPosition() => m_AnimationTransform.LocalPosition;

    public Node GetHookTransform() => m_HookTransform;

    public StaticPosition GetPositioner() => m_PositioningObject;

    public Node[] GetZetMovingTransforms() => m_ZetMovableTransforms;

    /// <summary>
    /// Writes world Z alone and leaves X and Y as they are. Depth 0 is for a hook out of the water;
    /// in it, UpdatePositioner passes the positioner's Z.
    /// </summary>
    public void SetDepth(float z)
    {
        foreach (var node in GetZetMovingTransforms())
        {
            node.Position = node.Position.WithZ(z);
        }
    }
}

/// <summary>The hook follows a finger.</summary>
public class FishingLineDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<FishingLogic>(logic => logic.PlayIdleAnimation());
    }

    public override void InstantFinalization()
    {
        // Cutting a drag short counts as letting go, so the hook still passes through PostDrag,
        // which decides between ocean and home.
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        base.InstantFinalization();
    }
}

/// <summary>What the hook's states share: they lead the end of the line themselves, and give it a depth in the water.</summary>
public class FishingLinePlacementModelBase : StandardDynamicPlacementModel
{
    private const float SpeedPerDistance = 3.5f;
    private const float LeastSpeed = 4;

    protected FishingLogic m_Logic = null!;
    protected VerletController m_Controller = null!;
    protected VerletAtom m_Atom = null!;
    /// <summary>
    /// Where the atom stood when the state began. Animation offsets are added to this and not to
    /// the last frame's position, so the bobbing cannot drift.
    /// </summary>
    protected Vec3 m_InitialPosition;
    /// <summary>
    /// Filled by ParentizePositioner; while it is null, Destruct leaves the positioner and the
    /// depth alone.
    /// </summary>
    protected Node? m_OldPositionerParent;

    private readonly List<PhysicsBody> _hookBodies = [];

    protected FishingLineDynamicBehaviour Line => (FishingLineDynamicBehaviour)m_Parent;

    /// <summary>
    /// Subclasses call this first, because m_Logic, m_Atom and m_InitialPosition have no use until
    /// it has run.
    /// </summary>
    public override void Construct()
    {
        m_Logic = m_Parent.Get<FishingLogic>()!;
        m_Controller = m_Parent.Get<VerletController>()!;
        m_Atom = m_Controller.m_A;
        m_InitialPosition = m_Atom.Node.Position;
    }

    public override void Destruct()
    {
        base.Destruct();
        // Undoes what PlaceAtom sets on every move, so that the atom is no longer led by this
        // state.
        m_Atom.Stable = m_Atom.TransformPositioning = false;
        SetProcessing(false);
        if (m_OldPositionerParent == null || Line.GetPositioner() == null)
        {
            return;
        }

        Line.GetPositioner().UnregisterFromOrdering();
        Line.GetPositioner().Node.SetParent(m_OldPositionerParent);
        Line.SetDepth(0);
    }

    public void CopyAnimationPosition() => PlaceAtom(m_InitialPosition + Line.GetAnimationLocalPosition());

    /// <summary>
    /// Meant for one call per state: a second would record the surface's node as the old parent,
    /// and Destruct would then put the positioner back there.
    /// </summary>
    public void ParentizePositioner(Node parent, Vec3 position)
    {
        var positioner = Line.GetPositioner();
        m_OldPositionerParent = positioner.Node.Parent;
        positioner.Node.SetParent(parent);
        positioner.RegisterToOrdering();
        positioner.Node.LocalPosition = positioner.Node.LocalPosition.WithZ(0);
        positioner.SetGamePosition(position);
    }

    public void UpdatePositioner() => Line.SetDepth(Line.GetPositioner().Node.Position.Z);

    /// <summary>
    /// Looks for the ground beneath the collider, not beneath this node. The node is moved to the
    /// collider's X and Y with its own Z just for the query, and must be put back before returning.
    /// </summary>
    protected GravityManager.GravityFinalPosition FindLanding()
    {
        var node = GetTransform();
        var position = node.Position;
        node.Position = Line.GetCollider().Node.Position.WithZ(position.Z);
        var landing = GravityManager.Instance.GetGravityFallPosition(this, Line.GetMask());
        node.Position = position;
        return landing;
    }

    protected void TakeDepthOfWater()
    {
        if (FindLanding() is var landing && landing.Collider != null)
        {
            ParentizePositioner(landing.Parent, landing.Position);
        }
    }

    /// <summary>Moves the hook one frame's way, and says how far that was.</summary>
    protected float GlideTo(Vec3 target)
    {
        var from = m_Atom.Node.Position;
        // Slows down on approach but not below LeastSpeed: 2 units away gives 3.5 * 2 = 7 a
        // second, while 1 unit away gives 3.5 and is raised to 4.
        var speed = MathF.Max(SpeedPerDistance * Vec2.Distance(from.XY, target.XY), LeastSpeed);
        var to = Vec2.MoveTowards(from.XY, target.XY, speed * Clock.Delta);
        PlaceAtom(to.WithZ(from.Z));
        return Vec2.Distance(from.XY, to);
    }

    protected void RefreshHookBodies()
    {
        // The list is reused between frames, and filled anew so that bodies which joined or left
        // the hook are taken into account.
        _hookBodies.Clear();
        Line.GetHookTransform().CollectBelow(_hookBodies);
        _hookBodies.ForEach(static body => body.Refresh());
    }

    private void PlaceAtom(Vec3 position)
    {
        m_Atom.Stable = m_Atom.TransformPositioning = true;
        m_Atom.Node.Position = position;
        Line.GetCollider().Refresh();
    }
}

/// <summary>The cast: a hook let go over the ocean glides down to it, and any other goes home.</summary>
public class FishingLinePostDragPlacementModel : FishingLinePlacementModelBase
{
    private const float AboveWater = 0.2f;
    /// <summary>
    /// Compared with the length of one step, not with the distance left. At 60 frames a second a
    /// full step is at least 4 / 60, about 0.067, so a shorter one means that the target was
    /// reached.
    /// </summary>
    private const float LandedWithin = 0.01f;

    private Vec3 m_Position;

    public override void Construct()
    {
        base.Construct();
        var landing = FindLanding();
        // No collider, no GroundSubLayer or another layer type all make this false, and the hook
        // goes home.
        var overOcean = landing.Collider?.Get<GroundSubLayer>()?.GetSubLayerType() == SubLayerType.Ocean;
        if (overOcean)
        {
            m_Position = landing.Position + Vec3.Up * AboveWater;
            ParentizePositioner(landing.Parent, landing.Position);
        }

        SetProcessing(true);
        m_Logic.PlayIdleAnimation();
        // The switch comes last, so that the set-up above does not run on top of the state that
        // takes over.
        if (!overOcean)
        {
            m_Parent.CreatePlacementModel(FishingLineDynamicBehaviour.GroundIdle);
        }
    }

    public override void Update()
    {
        var moved = GlideTo(m_Position);
        UpdatePositioner();
        RefreshHookBodies();
        if (moved < LandedWithin)
        {
            m_Logic.OnFeltIntoWater();
        }
    }
}

/// <summary>The hook goes back to its place under the rod, and stays there.</summary>
public class FishingLineReturnBackPlacementModel : FishingLinePlacementModelBase
{
    private Vec3 m_HomePosition;

    public override void Construct()
    {
        base.Construct();
        m_HomePosition = Line.GetHomePosition();
        m_Logic.PlayIdleAnimation();
        SetProcessing(true);
    }

    /// <summary>
    /// Goes on after arrival too: GlideTo then moves by nothing but still places the atom, which
    /// holds the hook at home.
    /// </summary>
    public override void Update()
    {
        GlideTo(m_HomePosition);
        RefreshHookBodies();
    }
}

/// <summary>The hook rides the waves until something bites.</summary>
public class FishingLineWaterPlacementModel : FishingLinePlacementModelBase
{
    private const int ShortestWait = 3;
    private const int LongestWait = 6;

    private float m_RandomDelay;

    public override void Construct()
    {
        base.Construct();
        // Both bounds are whole numbers, so the wait is in whole seconds; the + 1 is there to let
        // LongestWait itself be drawn.
        m_RandomDelay = Rng.Range(ShortestWait, LongestWait + 1);
        SetProcessing(true);
        m_Logic.PlayWaveAnimation();
        TakeDepthOfWater();
    }

    public override void Update()
    {
        CopyAnimationPosition();
        RefreshHookBodies();
        m_RandomDelay -= Clock.Delta;
        // The delay is not drawn again, because CatchLoot ends this state by switching to
        // SnappedFish.
        if (m_RandomDelay < 0)
        {
            m_Logic.CatchLoot();
        }

        UpdatePositioner();
    }
}

/// <summary>A catch tugs at the hook, out of reach until the line is pulled from the water.</summary>
public class FishingLineSnappedPlacementModel : FishingLinePlacementModelBase
{
    public override void Construct()
    {
        base.Construct();
        m_Logic.PlayHookedAnimation();
        SetProcessing(true);
        // Paired with the call in Destruct; without that one the bodies below the hook would stay
        // disabled after the state ends.
        EnableHookBodies(false);
        TakeDepthOfWater();
    }

    public override void Update()
    {
        CopyAnimationPosition();
        UpdatePositioner();
    }

    public override void Destruct()
    {
        base.Destruct();
        EnableHookBodies(true);
    }

    private void EnableHookBodies(bool enable) => this.EnableBodiesBelow(Line.GetHookTransform(), enable);
}

/// <summary>What happens on the hook: the splash, the bite and the way it bobs.</summary>
public class FishingLogic : InteractableObject
{
    public const string IdleClip = "HookIdle";
    public const string WaveClip = "HookWave";
    public const string HookedClip = "HookAnimation";
    private const float FadeSeconds = 0.5f;
    private const float SplashSeconds = 2;

    public FishingLineDynamicBehaviour m_Behaviour = null!;
    public ObjectInstanceCreator m_Creator = null!;
    public SnapperHolder m_SnapperHolder = null!;
    public ClipPlayer m_HookAnimation = null!;

    private bool HasCatch => m_SnapperHolder.GetAnySnappedSnapper() != null;

    public override void PreSave() => m_SnapperHolder.FinishGrowing();

    public void OnFeltIntoWater()
    {
        ParticleManager.CreateEffect(ParticleType.WaterSplashEffect, m_SnapperHolder.Node.Position, SplashSeconds);
        Node.PlaySound(CastleSounds.WaterSplash);
        // A hook cast again with its catch still on skips the wait for a bite.
        m_Behaviour.CreatePlacementModel(
            HasCatch ? FishingLineDynamicBehaviour.SnappedFish : FishingLineDynamicBehaviour.WaterIdle
        );
    }

    public void CatchLoot()
    {
        if (HasCatch)
        {
            return;
        }

        // The catch is snapped before the state changes, so whatever it adds below the hook is
        // there when SnappedFish disables the bodies.
        m_SnapperHolder.GrowCatch(m_Creator);
        Node.PlaySound(CastleSounds.Snap);
        m_Behaviour.CreatePlacementModel(FishingLineDynamicBehaviour.SnappedFish);
    }

    public void PlayIdleAnimation() => m_HookAnimation.CrossFade(IdleClip, FadeSeconds);

    public void PlayWaveAnimation() => m_HookAnimation.CrossFade(WaveClip, FadeSeconds);

    /// <summary>
    /// The number drawn is appended to the name, as in HookAnimation1, so the clip player needs
    /// clips named that way.
    /// </summary>
    public void PlayHookedAnimation() => m_HookAnimation.CrossFade(HookedClip + Rng.Range(1, 3), FadeSeconds);

    public Vec3 GetAnimationDisplacement() => m_HookAnimation.Node.LocalPosition;
}

/// <summary>Keeps the float on one point of the line, turned towards another.</summary>
public class FishingFloater : Component
{
    private const float Coincident = 1e-15f;

    public Node m_A = null!;
    public Node m_B = null!;

    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public override void OnLateFrame()
    {
        Node.Position = m_A.Position;
        // The line above also copied m_A's Z; this puts back the local depth that the float had at
        // creation.
        Node.LocalPosition = Node.LocalPosition.WithZ(m_InitialPosition.Z);
        var along = m_B.Position.XY - m_A.Position.XY;
        var angle = float.RadiansToDegrees(MathF.Atan2(MathF.Abs(along.Y), along.X));
        Node.LocalAngles = new(
            0,
            0,
            along.Length < Coincident ? 0
                : along.Y > 0 ? angle
                : -angle
        );
    }
}
