namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of a spider on a thread, whose parent node is its anchor.</summary>
public class SpiderDynamicBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>The state in which a prop has pulled the spider up and holds it.</summary>
    public const string Animation = "Animation";

    /// <summary>Where it rests, seen from the anchor: negative is lower.</summary>
    public float m_DownDistance;

    /// <summary>The height of its bobbing.</summary>
    public float m_Interval = 1;

    public SpiderDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(SpiderDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(SpiderReturnPlacementModel));
        Add(PlacementStates.IdleGround, typeof(SpiderIdlePlacementModel));
        Add(Animation, typeof(SpiderAnimationPlacementModel));
    }

    public override void PostLoad() => CreatePlacementModel(PlacementStates.IdleGround);

    public float GetDownDistance() => m_DownDistance;

    public float GetInterval() => m_Interval;
}

/// <summary>A spider follows the finger on a thread that gives less the further it is pulled.</summary>
public class SpiderDragPlacementModel : StandardDraggingPlacementModel
{
    private const float Slack = 2;
    private const float CameraReach = 5;

    private Node m_PrevParent = null!;

    public override void Construct()
    {
        m_PrevParent = GetTransform().Parent!;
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
        var distance = DistanceTo(mousePosition);
        if (distance > Slack)
        {
            var stretched = Towards(mousePosition, Slack + MathF.Sqrt(distance - Slack));
            GetTransform().Position = stretched.WithZ(mousePosition.Z - m_PrevParent.Position.Z);
        }
    }

    public override void MoveCamera(Vec3 worldPos) =>
        base.MoveCamera(
            DistanceTo(worldPos) > CameraReach ? Towards(worldPos, CameraReach).WithZ(worldPos.Z) : worldPos
        );

    private float DistanceTo(Vec3 finger) => Vec2.Distance(m_PrevParent.Position.XY, finger.XY);

    private Vec2 Towards(Vec3 finger, float distance) =>
        Vec2.MoveTowards(m_PrevParent.Position.XY, finger.XY, distance);
}

/// <summary>A spider that is let go springs back to its anchor in a jittery swing.</summary>
public class SpiderReturnPlacementModel : PlacementModelBase
{
    private const float AtAnchor = 0.01f;
    private const float UnitsPerSecond = 3;
    private const float LeastSeconds = 0.3f;
    private const float PoseSeconds = 0.2f;
    private const float Jitter = 0.15f;
    private const float Momentum = 0.7f;
    private const float Pull = 0.3f;
    private const float Speed = 80;

    private float m_Time;
    private bool m_Update;
    private Vec3 m_Velocity;

    public override void Construct()
    {
        var node = GetTransform();
        var offset = node.LocalPosition.WithZ(0);
        m_Update = offset.Length > AtAnchor;
        if (!m_Update)
        {
            InstantFinalization();
            return;
        }

        m_Velocity = -offset / offset.Length;
        m_Time = offset.Length / UnitsPerSecond + LeastSeconds;
        node.LocalPosition = offset;
        TweenAdaptive.Begin(node).Stop().LocalScale(Vec3.One, PoseSeconds).LocalRotation(Vec3.Zero, PoseSeconds).Go();
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if (!m_Update)
        {
            return;
        }

        var position = GetTransform().LocalPosition;
        var shaken = position + new Vec3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), 0) * (Jitter * position.Length);
        m_Velocity = m_Velocity * Momentum - (shaken.Length > 1 ? shaken.Normalized : shaken) * Pull;
        RefreshBodies();
    }

    public override void Update()
    {
        if (!m_Update)
        {
            return;
        }

        m_Time -= Clock.Delta;
        var node = GetTransform();
        node.LocalPosition = (node.LocalPosition + m_Velocity * (Clock.Delta * Speed)) * MathF.Min(m_Time, 1);
        if (m_Time <= 0)
        {
            RefreshBodies();
            InstantFinalization();
            m_Update = false;
        }
    }

    public override void InstantFinalization()
    {
        SceneObjectHelper.Identity(GetTransform());
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());
}

/// <summary>A spider at rest lets itself down and bobs on its thread.</summary>
public class SpiderIdlePlacementModel : PlacementModelBase
{
    private const float TopPhase = 4.712389f;
    private const float RadiansPerSecond = 2;
    private const float DropPerSecond = 1;

    private Vec3 m_StartPosition;
    private float m_Time;
    private float m_DownDistance;

    public override void Construct()
    {
        m_StartPosition = GetTransform().LocalPosition;
        m_Time = TopPhase;
        SetProcessing(true);
    }

    public override void Update()
    {
        var spider = (SpiderDynamicBehaviourModel)m_Parent;
        m_DownDistance = Maths.MoveTowards(m_DownDistance, spider.GetDownDistance(), DropPerSecond * Clock.Delta);
        m_Time += RadiansPerSecond * Clock.Delta;
        var bob = 0.5f * (MathF.Sin(m_Time) + 1) * spider.GetInterval();
        GetTransform().LocalPosition = m_StartPosition + Vec3.Up * (m_DownDistance - bob);
    }

    public override void InstantFinalization() => GetTransform().LocalPosition = m_StartPosition;

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A spider climbs to its anchor and stays there, locked, until whoever called it lets it go.</summary>
public class SpiderAnimationPlacementModel : PlacementModelBase
{
    private const string Session = "SpiderAnimation";
    private const float UnitsPerSecond = 4;

    private Vec3 m_Position;
    private Vec3 m_LastPosition;

    public override void Construct()
    {
        m_Parent.LockBySession(Session);
        m_Position = GetTransform().LocalPosition;
        m_LastPosition = Vec3.Zero;
        SetProcessing(true);
    }

    public override void Update() =>
        GetTransform().LocalPosition = m_Position = Vec3.MoveTowards(
            m_Position,
            m_LastPosition,
            UnitsPerSecond * Clock.Delta
        );

    public override void InstantFinalization() => GetTransform().LocalPosition = m_LastPosition;

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A spider's eyes follow whatever is being dragged; held itself, it looks about wildly and exclaims.</summary>
public class SpiderEyeTracking : InteractableObject
{
    private const float RestingAngle = -150;
    private const float SecondsBetweenCries = 3;

    private Node? m_LeftEye;
    private Node? m_RightEye;
    private Routine? _darting;
    private Routine? _crying;

    public override void Init()
    {
        base.Init();
        m_LeftEye = Node.Find("Eyes/LeftOpen");
        m_RightEye = Node.Find("Eyes/RightOpen");
    }

    public override void OnFrame()
    {
        if (RegisterManager.Find<DragObjectsRegistrator>()?.GetObjects() is not { Count: > 0 } drags)
        {
            return;
        }

        var watched = drags.Values.Last().GetTransform().Position;
        RotateEye(left: true, right: false, BearingFrom(m_LeftEye, watched));
        RotateEye(left: false, right: true, BearingFrom(m_RightEye, watched));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Express(ExpressionType.Neutral_NoSound);
        _darting = StartRoutine(JumpyEyes());
        _crying = StartRoutine(LoopVocals());
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CalmDown();
        Node.PlaySound(CastleSounds.Floor1.SpiderRelease);
        RotateEye(left: true, right: true, RestingAngle);
    }

    public override void ResetState()
    {
        base.ResetState();
        CalmDown();
    }

    /// <summary>The bearing of a point from an origin, from 0 to 360 degrees.</summary>
    public static float GetRelativeAngle(float originX, float originY, float pointX, float pointY)
    {
        var angle = float.RadiansToDegrees(MathF.Atan2(pointY - originY, pointX - originX));
        return angle < 0 ? angle + 360 : angle;
    }

    /// <summary>Looks along a bearing. Unturned, an eye looks to the left.</summary>
    public void RotateEye(bool left, bool right, float angle)
    {
        var turn = new Vec3(0, 0, angle + 180);
        if (left)
        {
            m_LeftEye?.LocalAngles = turn;
        }
        if (right)
        {
            m_RightEye?.LocalAngles = turn;
        }
    }

    private static float BearingFrom(Node? eye, Vec3 point) =>
        eye == null ? 0 : GetRelativeAngle(eye.Position.X, eye.Position.Y, point.X, point.Y);

    private IEnumerator JumpyEyes()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(0.5f, 1.5f));
            RotateEye(left: true, right: true, Rng.Range(0, 360));
        }
    }

    private IEnumerator LoopVocals()
    {
        while (true)
        {
            Express(ExpressionType.Wow);
            yield return Wait.Seconds(SecondsBetweenCries);
        }
    }

    private void Express(ExpressionType expression) => Run<CharacterEmotions>(face => face.PlayExpression(expression));

    private void CalmDown()
    {
        StopRoutine(_darting);
        StopRoutine(_crying);
    }
}
