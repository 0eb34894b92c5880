/*
 * Runs a worm whose head can be pulled about and springs back, and which brings up a jelly when
 * touched. WormDynamicBehaviourModel registers the three states and starts the idle one; the
 * post-drag state goes back to idle once the head is home. The states bend the body by setting the
 * last point of its curve, and WormMouthWidth moves and turns the head to match late in the frame.
 * WarmObjectInstantiator carries one jelly at a time along its curve and lets it go at the end. An
 * unfinished jelly is destroyed before a save.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the big worm's head, whose parent node is its hole and whose body is the curve beside it.</summary>
public class WormDynamicBehaviourModel : StandardStaticBehaviourModel
{
    public const string CurveName = "Curve";

    public BezierCurve m_Curve = null!;

    /// <summary>With <see cref="m_Max"/>, the corners of the box that the head reaches for.</summary>
    public Node m_Min = null!;
    public Node m_Max = null!;
    public WarmObjectInstantiator m_Instantiator = null!;
    /// <summary>
    /// The head's world depth as it was at load. The drag state gives it to every head position it
    /// sets, in place of the finger's depth.
    /// </summary>
    private float m_Zet;

    public WormDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(WormDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(WormPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(WormIdlePlacementModel));
    }

    /// <summary>The body of a worm whose head is at home.</summary>
    public static BezierCurve CurveBeside(Node head) => head.Parent![CurveName].Get<BezierCurve>()!;

    public override void PostLoad()
    {
        m_Zet = Node.Position.Z;
        CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void PreSave()
    {
        // Comes before the base step, so that a jelly still inside the worm is gone by the time
        // that step runs. With no jelly pending it does nothing.
        m_Instantiator.DestroyPendingObject();
        base.PreSave();
    }

    /// <summary>
    /// Clamps X and Y separately and lets Z through, so m_Min must hold the lower value on both
    /// axes. With X running from -2 to 3, a point at X 5 comes back at X 3.
    /// </summary>
    public Vec3 LimitBox(Vec3 point) =>
        new(
            Maths.Clamp(point.X, m_Min.Position.X, m_Max.Position.X),
            Maths.Clamp(point.Y, m_Min.Position.Y, m_Max.Position.Y),
            point.Z
        );

    public float GetZet() => m_Zet;
}

/// <summary>The worm's hiccup: at a touch a lump runs up its body, and a jelly pops out of its mouth.</summary>
public class WarmObjectInstantiator : ObjectInstanceCreatorNoClick
{
    /// <summary>The marker by which a jelly leaves the mouth.</summary>
    public const string CentreMark = "CenterTrans";
    /// <summary>
    /// Lies below 0 to give the lump a short run-up: until the position reaches 0, PassPossition
    /// holds the jelly at the start of the curve.
    /// </summary>
    public const float Rest = -0.15f;
    private const float NearlyOut = 0.9f;
    private const float CentringInside = 0.2f;

    public LineRendererSetWidth m_Line = null!;
    public Node m_HiddenObjectTransform = null!;
    public BezierCurve m_Curve = null!;
    public Node m_Particles = null!;

    /// <summary>The jelly that is on its way.</summary>
    private Node? m_Object;
    /// <summary>
    /// Progress along the body, from Rest to 1. OnFrame adds the elapsed time to it, and Forget
    /// puts it back.
    /// </summary>
    private float m_Position = Rest;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Particles.SetActive(false);
        Construct();
    }

    public override void OnFrame()
    {
        if (m_Object == null)
        {
            return;
        }

        var before = m_Position;
        m_Position += Clock.Delta;
        // Holds in the one frame that crosses the mark: a step from 0.89 to 0.91 turns the
        // particles on, the next from 0.91 to 0.93 does not.
        if (before <= NearlyOut && m_Position > NearlyOut)
        {
            m_Particles.SetActive(true);
        }

        if (m_Position > 1)
        {
            Release();
        }
        else
        {
            PassPossition(m_Position);
        }
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        GiveUp();
    }

    public override void PreSave()
    {
        base.PreSave();
        GiveUp();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Particles.SetActive(false);
    }

    public void Construct()
    {
        // A touch while a jelly is on its way starts no second one, because m_Object can track
        // only one.
        if (m_Object != null)
        {
            return;
        }

        m_Object = CreateObject();
        m_Object.SetParent(m_HiddenObjectTransform);
        StaticRun<DynamicObject>(m_Object, jelly => jelly.Disable());
        DynamicVerletSystem.SafeRunForSystem(m_Object, system => system.SetActivity(false));

        // A second finger could otherwise take it through the worm's skin.
        this.EnableBodiesBelow(m_Object, false);
        PassPossition(m_Position = Rest);
        Node.PlaySound(ForestSounds.Floor2.WormStart);
    }

    public void PassPossition(float p)
    {
        m_Line.SetFactor(p);
        if (m_Object == null)
        {
            return;
        }

        // The share of the marker's offset that is taken off the curve point. It is 0.2 up to
        // position 0.9, 0.6 at 0.95 and 1 at the end, so the jelly slides over to leave by its
        // marker without a jump.
        var centring = Maths.Lerp(CentringInside, 1, Maths.Clamp01((p - NearlyOut) / (1 - NearlyOut)));
        m_Object.Position = m_Curve.GetPoint(Maths.Clamp01(p)) - m_Object[CentreMark].LocalPosition * centring;
        m_Object.LocalPosition = m_Object.LocalPosition.WithZ(0);
        m_Object.Angles = Vec3.Zero;
    }

    public Vec2 GetDirection() => (m_Curve.points[3] - m_Curve.points[2]).Normalized.XY;

    /// <summary>
    /// Places the jelly at the very end of the curve, straightens it and gives it its push before
    /// its object and bodies are switched on again, so it becomes touchable only when it is ready
    /// to move.
    /// </summary>
    public void Release()
    {
        if (m_Object == null)
        {
            return;
        }

        PassPossition(1);
        DynamicVerletSystem.SafeRunForSystem(m_Object, Straighten);
        var push = new JellyInertionGravityPlacementModelParams(GetDirection());
        StaticRun<BehaviourModelBase>(
            m_Object,
            jelly => jelly.CreatePlacementModel(JellyBehaviourModel.PostDragInertion, "", push)
        );
        StaticRun<DynamicObject>(m_Object, jelly => jelly.Enable());
        this.EnableBodiesBelow(m_Object, true);
        // Gives up ownership: from here on GiveUp and DestroyPendingObject can't destroy the
        // released jelly.
        Forget();
        Node.PlaySound(ForestSounds.Floor2.WormOut);
    }

    public void DestroyPendingObject()
    {
        if (m_Object != null)
        {
            SceneObjectHelper.SafeDestroyObject(m_Object);
            Forget();
        }
    }

    private static void Straighten(DynamicVerletSystem system)
    {
        var parent = system.Node.Parent;
        var place = system.Node.SiblingIndex;
        // Without a parent, local angles are world angles, so the default state is loaded with the
        // node unturned. The old parent and sibling place are put back afterwards.
        system.Node.SetParent(null);
        system.Node.LocalAngles = Vec3.Zero;
        system.LoadDefaultState();
        system.Node.SetParent(parent);
        system.Node.SiblingIndex = place;
    }

    private void GiveUp()
    {
        DestroyPendingObject();
        m_Particles.SetActive(false);
    }

    private void Forget()
    {
        m_Object = null;
        m_Line.SetFactor(m_Position = Rest);
    }
}

/// <summary>The worm leans towards the finger, and gives less the further it is pulled.</summary>
public class WormDragPlacementModel : InputObjForGUIDraggingPlacementModel
{
    private const float ShortestReach = 1;
    private const float CameraReach = 5;

    private Node m_PrevParent = null!;
    private BezierCurve m_Curve = null!;

    private Vec2 Home => m_PrevParent.Position.XY;

    public override void Construct()
    {
        // The hole and the curve are looked up before the base starts the drag, because
        // CurveBeside works only while the head's parent is its hole.
        m_PrevParent = GetTransform().Parent!;
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        base.Construct();
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_PrevParent != null && m_Parent != null)
        {
            GetTransform().SetParent(m_PrevParent);
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        base.ProcessMovement(mousePosition, instant);
        var worm = (WormDynamicBehaviourModel)m_Parent;
        var pull = worm.LimitBox(mousePosition).XY - Home;
        // A finger exactly over the hole gives no direction to lean in, so the head stays where it
        // was.
        if (pull != Vec2.Zero)
        {
            // The square root makes the pull ever harder: a pull of 1 puts the head 2 units from
            // home, a pull of 4 puts it at 3 and a pull of 9 at 4.
            var head = Home + pull.Normalized * (ShortestReach + MathF.Sqrt(pull.Length));
            m_Curve.SetLastPoint(head.WithZ(worm.GetZet()));
        }
    }

    /// <summary>
    /// Hands the base a point at most 5 units from the hole, so a finger 8 units away counts as one
    /// 5 units away in the same direction.
    /// </summary>
    public override void MoveCamera(Vec3 worldPos) =>
        base.MoveCamera(Vec2.MoveTowards(Home, worldPos.XY, CameraReach).WithZ(worldPos.Z));
}

/// <summary>The worm's head springs back, slowing as it nears its rest.</summary>
public class WormPostDragPlacementModel : PlacementModelBase
{
    private const float ArrivedWithin = 0.01f;
    private const float SpeedPerUnit = 2;

    private BezierCurve m_Curve = null!;
    private Vec3 m_MovePosition;

    public override void Construct()
    {
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        m_MovePosition = m_Curve.GetLastStartingPoint();
        SetProcessing(true);
    }

    public override void Update()
    {
        var head = m_Curve.GetPoint(1);
        var left = Vec2.Distance(head.XY, m_MovePosition.XY);
        // Each step covers only a share of what is left, so the head would creep on for long
        // without this threshold.
        if (left <= ArrivedWithin)
        {
            InstantFinalization();
            return;
        }
        // At 1 unit from home and a frame of 0.02 seconds the step is 0.04. In a very long frame
        // MoveTowards stops at the target and does not overshoot.
        m_Curve.SetLastPoint(Vec3.MoveTowards(head, m_MovePosition, SpeedPerUnit * left * Clock.Delta));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        RefreshBodies();
    }

    public override void InstantFinalization()
    {
        m_Curve.SetLastPoint(m_MovePosition);

        // After a save in mid-pull, its bodies would stay where the finger was.
        GetTransform().Position = m_MovePosition;
        RefreshBodies();
        // Must come last, as it replaces this state with the idle one.
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());
}

/// <summary>The worm at rest, nodding.</summary>
public class WormIdlePlacementModel : PlacementModelBase
{
    /// <summary>
    /// Three quarters of a turn, where the sine is -1, so the nod begins with no offset and the
    /// head does not jump.
    /// </summary>
    private const float TopPhase = 4.712389f;
    private const float RadiansPerSecond = 2;
    private const float HalfNod = 0.2f;

    private Vec3 m_StartPosition;
    private float m_Time;
    private BezierCurve m_Curve = null!;

    public override void Construct()
    {
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        m_StartPosition = m_Curve.GetLastStartingPoint();
        m_Time = TopPhase;
        SetProcessing(true);
    }

    public override void Update()
    {
        m_Time += RadiansPerSecond * Clock.Delta;
        // Adding 1 keeps the offset between 0 and 0.4, so the head dips below its start and never
        // rises above it.
        m_Curve.SetLastPoint(m_StartPosition + Vec3.Down * (HalfNod * (MathF.Sin(m_Time) + 1)));
    }

    public override void InstantFinalization() => m_Curve.SetLastPoint(m_StartPosition);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>The body of a worm that is dragged; the state finds it by itself.</summary>
public class WormDragParams : PlacementModelBaseParams
{
    public BezierCurve? m_Curve;
}

/// <summary>Keeps the worm's head at the end of its body, pointing along it and as wide as it is there.</summary>
public class WormMouthWidth : Component
{
    public LineView m_Line = null!;
    public BezierCurve m_Curve = null!;

    /// <summary>Drawn pointing down.</summary>
    public Node m_Mouth = null!;
    public float m_ScaleFactor = 1;

    /// <summary>
    /// Works in the late frame so that it reads the curve after the states have moved it in their
    /// updates.
    /// </summary>
    public override void OnLateFrame()
    {
        Node.Position = m_Curve.GetPoint(1);
        m_Mouth.LocalScale = m_Mouth.LocalScale.WithX((m_Line.WidthCurve?.Evaluate(1) ?? 1) * m_ScaleFactor);

        var way = (m_Curve.points[3] - m_Curve.points[2]).XY;
        // The angle between the body's last stretch and the left, from 0 to 180 degrees. The clamp
        // keeps a rounding error just past 1 from making Acos return NaN.
        var fromLeft = way == Vec2.Zero ? 0 : MathF.Acos(Maths.Clamp(-way.Normalized.X, -1, 1)) * Maths.Rad2Deg;
        // Acos can't tell up from down, so the sign comes from Y. Pointing down gives 90 - 90 = 0,
        // the way the mouth is drawn; right gives 180 - 90 = 90, and up gives -90 - 90 = -180.
        m_Mouth.LocalAngles = new(0, 0, (way.Y <= 0 ? fromLeft : -fromLeft) - 90);
    }
}

/// <summary>Where a released worm's head goes back to; the state finds that by itself.</summary>
public class WormPostDragParams : WormDragParams
{
    public Vec3 m_MovePosition;
}
