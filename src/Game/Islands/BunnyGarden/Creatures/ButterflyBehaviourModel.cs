/*
 * Runs a butterfly as a set of named states, together with the trees it perches on and the cocoon
 * it comes from. Letting go of it stores the home, and PostDrag then chooses between Flower,
 * Marker and Auto. Marker flies to a tree found through the static ButterflyManager and rests
 * there as MarkerIdle, while Auto circles the home. A torn cocoon joins the same path by setting
 * the home of its new butterfly and starting PostDrag.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly, which settles on a flower or a tree near where it is let go, or else flutters there.</summary>
public class ButterflyBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string Auto = "Auto";
    public const string Marker = "Marker";
    public const string MarkerIdle = "MarkerIdle";
    /// <summary>
    /// Used both to ask whether a flower is free and to claim one, so a flower that passes the
    /// first test is also in reach of the second.
    /// </summary>
    public const float FlowerRange = 2;

    private Vec3 m_HomePosition;

    /// <summary>
    /// Each state name that the classes below hand on needs its entry here: PostDrag picks Flower,
    /// Marker or Auto, and Marker rests as MarkerIdle.
    /// </summary>
    public ButterflyBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ButterflyDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ButterflyPostDragPlacementModel));
        Add(Auto, typeof(ButterflyAutoFlyPlacementModel));
        Add(Marker, typeof(ButterflyMarkerPlacementModel));
        Add(MarkerIdle, typeof(ButterflyMarkerIdlePlacementModel));
        Add(BeeBehaviourModel.Flower, typeof(ButterflyFlowerPlacementModel));
        Add(BeeBehaviourModel.FlowerIdle, typeof(ButterflyFlowerIdlePlacementModel));
    }

    public void SetHomePosition(Vec3 position) => m_HomePosition = position;

    public Vec3 GetHomePosition() => m_HomePosition;

    public override StateMicroSaveData? GetState() =>
        new ButterflyBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            m_HomePosition = m_HomePosition,
        };

    /// <summary>
    /// The home is restored first, so that a state started by the base call already finds it. Save
    /// data of another type leaves the home as it was.
    /// </summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ButterflyBehaviourModelMicroSaveData saved)
        {
            m_HomePosition = saved.m_HomePosition;
        }
        base.ApplyState(data);
    }
}

/// <summary>A butterfly under a finger; where it is let go becomes its home.</summary>
public class ButterflyDragPlacementModel : LeviathanInertionDragPlacementModel
{
    /// <summary>
    /// The home is stored before the drag ends, so that whatever state follows reads the new place
    /// and not the one the butterfly was taken from.
    /// </summary>
    public override void Finalization()
    {
        ((ButterflyBehaviourModel)m_Parent).SetHomePosition(GetTransform().Position);
        base.Finalization();
    }
}

/// <summary>A butterfly looks about: for a flower first, and then for a tree.</summary>
public class ButterflyPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    private const float TreeRange = 1;

    public override void Construct()
    {
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers)
        {
            base.Construct();
            return;
        }
        var here = GetTransform().Position.XY;
        // The order decides, not the distance: a free flower 1.8 away wins over a tree 0.5 away.
        // This only asks about flowers; the claim is made later, in ButterflyFlowerPlacementModel.
        // Without a manager the comparison with true fails, and the butterfly flutters.
        m_Parent.CreatePlacementModel(
            flowers.HasFreeFlowers(here, ButterflyBehaviourModel.FlowerRange) ? BeeBehaviourModel.Flower
            : ButterflyManager.Instance.OrNull()?.HasMarkerInRange(here, TreeRange) == true
                ? ButterflyBehaviourModel.Marker
            : ButterflyBehaviourModel.Auto
        );
    }
}

/// <summary>A butterfly flutters about its home until it is touched.</summary>
public class ButterflyAutoFlyPlacementModel : AroundPointPlacementModel
{
    /// <summary>Without its depth, which is that of a drag: in front of the tray.</summary>
    protected override Vec2 Home => ((ButterflyBehaviourModel)m_Parent).GetHomePosition().XY;

    protected override float Radius => 0.7f;

    protected override ZigZagMotion Lazy => new(Speed: 0.01f, Limit: 0.08f, Dump: 0.53f);

    protected override ZigZagMotion Brisk => new(Speed: 0.02f, Limit: 0.08f, Dump: 0.6f);

    /// <summary>
    /// The largest float stands for no time limit, and is set last so that it holds whatever
    /// ZigZagConstruct leaves in m_Time.
    /// </summary>
    public override void Construct()
    {
        ZigZagConstruct();
        m_Time = float.MaxValue;
    }

    public override float GetTimeZig() => Rng.Range(0.3f, 1f);
}

/// <summary>A butterfly flies to a place in the crown of a tree.</summary>
public class ButterflyMarkerPlacementModel : BeeFlowerPlacementModel
{
    /// <summary>
    /// A little wider than the range PostDrag tests with, so a tree accepted there isn't lost to a
    /// tiny shift: at 0.995 it passes the first test, and at 1.005 it still passes this one.
    /// </summary>
    private const float TreeRange = 1.01f;

    private ButterflyTreeMarker? m_LastParent;
    /// <summary>
    /// Owned by this state: made in ChooseTarget and destroyed in Destruct. It stays null if no
    /// tree was found.
    /// </summary>
    private Node? m_SceneObject;

    protected override float LandingDistance => 0.05f;

    protected override string RestingState => ButterflyBehaviourModel.MarkerIdle;

    /// <summary>
    /// The place was already drawn in ChooseTarget. Drawing again here would move the goal during
    /// the flight.
    /// </summary>
    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void Destruct()
    {
        base.Destruct();
        // Landing isn't checked, so a flight cut short also leaves the butterfly under the tree it
        // was heading for. Its new parent is the crown and not the temporary node, which can then
        // be destroyed without taking the butterfly along.
        if (m_LastParent != null && !m_Parent.IsDoomed)
        {
            GetTransform().SetParent(m_LastParent.Node);
        }
        m_SceneObject?.Destroy();
    }

    protected override Node? ChooseTarget()
    {
        var here = GetTransform().Position.XY;
        m_LastParent = ButterflyManager.Instance.OrNull()?.GetMarkerInRange(here, TreeRange);
        if (m_LastParent is not { } crown)
        {
            return null;
        }
        // A butterfly at (3, 4) over a crown of depth 5 aims for (3, 4, 5). One outside the crown
        // gets a random point of it at that depth.
        var place = crown.Collides(here) ? here : crown.GetRandomPoint();
        return m_SceneObject = new Node("PointB", crown.Node) { Position = place.WithZ(crown.Node.Position.Z) };
    }

    protected override void Land()
    {
        // Both positions get the same value, so no movement is left between them when Update runs,
        // and the butterfly rests on the target itself, not up to LandingDistance away.
        m_Position = m_PrevPosition = m_Target.Position;
        Update();
        base.Land();
    }
}

/// <summary>A butterfly rests on a tree until it is touched, or the tree is.</summary>
public class ButterflyMarkerIdlePlacementModel : BeePlacementModel
{
    private const float SettleSeconds = 0.2f;

    public override void Construct()
    {
        base.Construct();
        var node = GetTransform();
        // The position is relative to the parent, so under the tree a depth of 0 is the tree's
        // own. It is eased in to avoid a visible jump.
        TweenAdaptive.Begin(node).LocalPosition(node.LocalPosition.WithZ(0), SettleSeconds).Go();
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
    }

    public override void Destruct()
    {
        base.Destruct();
        // Undoes the resting clip, so that a following state which sets no clip doesn't fly with
        // still wings.
        this.Animate(AnimalSteps.RunClip);
    }
}

/// <summary>A butterfly flies to the nearest free flower.</summary>
public class ButterflyFlowerPlacementModel : BeeFlowerPlacementModel
{
    /// <summary>
    /// Claims the flower for this state as well as finding it. The result is null when there is no
    /// registrator or it has no flower to give.
    /// </summary>
    protected override Node? ChooseTarget() =>
        RegisterManager
            .Find<FlowersRegistrator>()
            ?.RegisterBee(this, GetTransform().Position.XY, ButterflyBehaviourModel.FlowerRange, nearest: true);
}

/// <summary>A butterfly on a flower, where it stays when it has drunk.</summary>
public class ButterflyFlowerIdlePlacementModel : BeeFlowerIdlePlacementModel
{
    protected override void HasDrunk() => StopDrinking();
}

/// <summary>The saved state of a butterfly.</summary>
public class ButterflyBehaviourModelMicroSaveData : BehaviourModelBaseMicroSaveData
{
    public Vec3 m_HomePosition;
}

/// <summary>Knows the island's trees on which butterflies may perch.</summary>
public class ButterflyManager : AdvancedBehaviour_Old
{
    private const float BoundRange = 1.5f;

    /// <summary>
    /// Null until OnCreate has run, which is why the states reach it through OrNull and treat a
    /// missing manager as no trees.
    /// </summary>
    public static ButterflyManager Instance = null!;

    private ButterflyTreeMarker[]? m_Markers;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public bool HasMarkerInRange(Vec2 point, float distance) => MarkersInRange(point, distance).Length > 0;

    /// <summary>
    /// The remainder keeps the index within the array: with 3 markers a draw of 7 gives 7 % 3 = 1,
    /// the second one. The pattern fails on an empty array, so there is no division by zero.
    /// </summary>
    public ButterflyTreeMarker? GetMarkerInRange(Vec2 point, float distance) =>
        MarkersInRange(point, distance) is [_, ..] markers ? markers[Rng.Range(0, 10_000) % markers.Length] : null;

    /// <summary>
    /// For a bounding radius of 2, a point 4 from the centre is 2 outside the circle and fails. At
    /// 3 from the centre it is 1 outside and passes, and the distance to the body itself then
    /// decides.
    /// </summary>
    private ButterflyTreeMarker[] MarkersInRange(Vec2 point, float distance) =>
        Array.FindAll(
            m_Markers ??= Stage.FindAll<ButterflyTreeMarker>(includeInactive: true),
            marker => marker.GetDistanceToBound(point) < BoundRange && marker.GetDistance(point) < distance
        );
}

/// <summary>The part of a tree on which butterflies may perch.</summary>
public class ButterflyTreeMarker : Component
{
    private PhysicsBody? m_Body;

    /// <summary>Found when first asked for, since a tree on another floor may not have been created yet.</summary>
    private PhysicsBody Body => m_Body ??= Get<PhysicsBody>()!;

    /// <summary>
    /// Negative inside the circle: 0.5 from the centre of a circle of radius 2 gives -1.5.
    /// </summary>
    public float GetDistanceToBound(Vec2 point) =>
        Vec2.Distance(point, Body.GetBoundingPosition()) - Body.GetBoundingRadius();

    public float GetDistance(Vec2 point) => Body.GetDistance(point);

    public Vec2 GetRandomPoint() => Body.GetRandomPoint();

    public bool Collides(Vec2 point) => Body.Collides(point);
}

/// <summary>A cocoon that tears open when it is pulled for a moment, and lets out one butterfly in its colours.</summary>
public class ButterflyCocoonCreator : ObjectInstanceCreatorNoClick
{
    private const float TearSeconds = 0.3f;
    private const float PuffSeconds = 2;

    public Rgba m_Color1;
    public Rgba m_Color2;
    public Rgba m_Color3;
    public SpriteView m_Body = null!;
    public SpriteView m_Light = null!;

    /// <summary>Where the cocoon hangs at rest.</summary>
    public Node m_Center = null!;

    public float m_DistanceToDrag;

    /// <summary>Where the butterfly comes out.</summary>
    public Node m_Destination = null!;

    private bool m_Used;
    /// <summary>
    /// Seconds of unbroken pulling so far.
    /// </summary>
    private float m_Time;

    public override void OnCreate()
    {
        base.OnCreate();
        Colorify();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Destination.PlaySound(ForestSounds.Floor2.FatSelect, 0, new AudioPitch(2));
        m_Time = 0;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        var pulled = !m_Used && Vec2.Distance(m_Center.Position.XY, Node.Position.XY) > m_DistanceToDrag;
        // One frame within m_DistanceToDrag clears the count, so short tugs don't add up.
        m_Time = pulled ? m_Time + Clock.Delta : 0;
        if (m_Time > TearSeconds)
        {
            m_Used = true;
            // The cocoon is hidden before the butterfly exists. The other way round, a butterfly
            // placed under a m_Destination inside the cocoon would be hidden and lose its body
            // too.
            SetUsed();
            CreateObject();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        if (!m_Used)
        {
            m_Destination.PlaySound(ForestSounds.Floor2.FatRelease, 0, new AudioPitch(1.5f));
        }
        base.ActionUp(mousePosition);
    }

    public override Node CreateObject()
    {
        m_Index = 0;
        var made = base.CreateObject();
        made.SetParent(m_Destination);
        made.LocalPosition = Vec3.Zero;
        // Parts and colours are paired in the order found, and pairing stops at the shorter side:
        // a fourth part keeps its colour, and with two parts m_Color3 goes unused.
        foreach (var (part, colour) in made.GetAllBelow<SimpleMultiColoring>().Zip([m_Color1, m_Color2, m_Color3]))
        {
            part.ChangeColorOverTime(colour);
        }
        made.Get<ButterflyBehaviourModel>()?.SetHomePosition(m_Destination.Position);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, m_Destination.Position, PuffSeconds);
        m_Destination.PlaySound(ForestSounds.Floor2.SproutAp4);
        // Comes last, since PostDrag chooses at once from the butterfly's position and may lead to
        // Auto, which needs the home set above.
        made.Get<BehaviourModelBase>()?.CreatePlacementModel(PlacementStates.PostDrag);
        return made;
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Used };

    public override void ApplyState(StateMicroSaveData data)
    {
        // Data of another type counts as an untorn cocoon. A torn one is only hidden, as its
        // butterfly was let out before the save.
        m_Used = data is BoolMicroSaveData { ValueB: true };
        if (m_Used)
        {
            SetUsed();
        }
    }

    /// <summary>
    /// Works on the parent object, so everything drawn or solid below it goes, not just this node.
    /// It runs both on tearing and on loading, and so must not create anything.
    /// </summary>
    public void SetUsed()
    {
        var cocoon = GetParentObject();
        StaticRunChildsObjectScope<Drawable>(cocoon, picture => picture.Enabled = false);
        StaticRunChildsObjectScope<PhysicsBody>(cocoon, body => body.EnableBy(false, this.HashKey()));
    }

    private void Colorify()
    {
        m_Body.Tint = m_Color1;
        m_Light.Tint = m_Color3;
    }
}

/// <summary>Marks the place where butterflies hatch.</summary>
public class ButterflyHome : AdvancedBehaviour_Old;

/// <summary>A cocoon's thread, which shakes when it is tapped.</summary>
public class CocoonRush : InteractableObject
{
    public StaticVerletSystem m_System = null!;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_System.AddForce();
    }
}
