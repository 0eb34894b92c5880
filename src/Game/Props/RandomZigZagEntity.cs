/*
 * Moves fliers inside a capsule in two dimensions, alone or as a swarm under a hub. In OnFrame a
 * flier steps its raw position towards a target, while the shown position trails behind and is
 * pulled back into the capsule; OnLateFrame then writes a blend of the last two shown positions to
 * the node. Hubs supply the capsule and, through IsEnabled, decide whether fliers steer
 * themselves. The plain hub ties this to a fade, while the returning hub swaps a flying capsule
 * for a landing one and, once its delay has run out, moves the grounded fliers home itself.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Props;

/// <summary>Flits about inside a capsule like a fly, chasing one random point after another.</summary>
public class RandomZigZagEntity : InteractableObject
{
    public const float UsualSpeedDistance = 0.3f;
    public const float UsualSpeedDistanceLimitation = 2.1f;

    private const float ArrivalDistance = 0.1f;
    private const float Smoothing = 0.05f;
    private const float NoPullPower = 0.0001f;
    private const int FramesToFinalPosition = 1500;
    private const float CentringSeconds = 0.3f;

    /// <summary>In units a frame.</summary>
    public float m_Speed;
    public float m_InertionV;
    public float m_InertionNormalization;

    /// <summary>Frames until it gives up on a target.</summary>
    public int m_IterationsChangeTime;

    /// <summary>How firmly it is kept in its area.</summary>
    public float m_Pow = 10000;

    /// <summary>Beyond this distance from the target it hurries, the more the further.</summary>
    public float m_SpeedDistance = UsualSpeedDistance;
    public float m_SpeedDistanceLimitation = UsualSpeedDistanceLimitation;
    public float m_startZ;
    public PhysicsCapsule? m_Body;
    public bool m_AutoEnabled = true;

    private ActionDelegate? m_FinalAction;
    private Vec3 m_InitialLocalPosition;
    private int m_Time;
    private Vec2 m_Inertion;
    private Vec2 m_NextPosition;

    // The raw position jitters; what is shown is a smoothed copy.
    private Vec2 m_Position;
    private Vec2 m_OPosition;
    private Vec2 m_PrevOPosition;

    private RandomZigZagFlyHub? m_Hub;

    /// <summary>
    /// While this holds, neither OnFrame nor OnLateFrame moves the node, which leaves it free for
    /// the tween in EnableAuto or for the hub's GlideHome.
    /// </summary>
    private bool IsGrounded => !m_AutoEnabled || (m_Hub != null && !m_Hub.IsEnabled());

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalPosition = Node.LocalPosition;
        m_startZ = Get<Cloud>()?.m_OriginalZ ?? m_startZ;
        m_Hub = GetAbove<RandomZigZagFlyHub>(includeInactive: true);
        if (m_Hub != null && m_Body == null)
        {
            m_Body = m_Hub.GetBody();
            StartPosition();
        }
    }

    public void SetAlpha(float a) => RunChilds<SpriteView>(view => view.Tint = view.Tint.WithAlpha(a));

    public PhysicsCapsule? GetBody() => m_Body;

    public void SetBody(PhysicsCapsule capsule)
    {
        m_Body = capsule;
        StartPosition();
        // StartPosition clears the inertia, so this first push has to come after it.
        m_Inertion = new Vec2(-0.1f, 0.3f);
    }

    /// <summary>Takes the area that its hub uses now.</summary>
    public void RefreshBody() => m_Body = m_Hub.OrNull()?.GetBody() ?? m_Body;

    public Vec3 GetInitialLocalPosition() => m_InitialLocalPosition;

    /// <summary>Sends it to one point. The action runs there, and again at every target after it.</summary>
    public void SetFinalPosition(Vec3 v, ActionDelegate? action)
    {
        m_NextPosition = v.XY;
        m_Time = FramesToFinalPosition;
        m_FinalAction = action;
    }

    /// <summary>Takes the whole flight along with an object that is dragged.</summary>
    public void Displace(Vec2 p)
    {
        // All four points move by the same amount, so the shift is neither smoothed away nor taken
        // for distance that the flier must hurry to make up.
        m_Position += p;
        m_OPosition += p;
        m_PrevOPosition += p;
        m_NextPosition += p;
    }

    /// <summary>Off, it settles on its parent's origin; on, it flies on from where it is.</summary>
    public void EnableAuto(bool e)
    {
        m_AutoEnabled = e;
        var tween = TweenAdaptive.Begin(Node).Stop();
        if (e)
        {
            m_Position = m_OPosition = m_PrevOPosition = Node.Position.XY;
        }
        else
        {
            tween.LocalPosition(Vec3.Zero, CentringSeconds).Go();
        }
    }

    public void StartPosition()
    {
        m_Position = m_OPosition = m_PrevOPosition = Node.Position.XY;
        m_Inertion = Vec2.Zero;
        m_NextPosition = m_Body.OrNull()?.GetRandomPoint() ?? m_Position;
    }

    public override void PostLoad()
    {
        base.PostLoad();
        StartPosition();
    }

    public override void OnFrame()
    {
        if (m_Body == null || IsGrounded)
        {
            return;
        }

        m_PrevOPosition = m_OPosition;
        Chase(m_Body);
        m_OPosition = KeptInside(m_Body, Vec2.Lerp(m_OPosition, m_Position, Smoothing));
    }

    public override void OnLateFrame()
    {
        if (m_Body != null && !IsGrounded)
        {
            Node.Position = m_OPosition * AdvancedTime.Instance.m_Cur + m_PrevOPosition * AdvancedTime.Instance.m_Prev;
            Node.LocalPosition = Node.LocalPosition.WithZ(m_startZ);
        }
    }

    private void Chase(PhysicsCapsule area)
    {
        var before = m_Position;
        // With m_SpeedDistance at 0.3, a target 1.3 away gives an excess of 1 and so a step of 2
        // to the fifth, 32 times m_Speed; within 0.3 the step is m_Speed itself. A limit of 2.1
        // caps the factor at about 286.
        var excess = MathF.Min(Vec2.Distance(m_NextPosition, m_Position) - m_SpeedDistance, m_SpeedDistanceLimitation);
        m_Position = Vec2.MoveTowards(m_Position, m_NextPosition, m_Speed * MathF.Pow(MathF.Max(excess, 0) + 1, 5));
        // Running out of steps counts as arriving, so the final action may run short of its point.
        // It is called before the next target is drawn, and that draw replaces any target set
        // inside it.
        if (--m_Time < 0 || Vec2.Distance(m_Position, m_NextPosition) < ArrivalDistance)
        {
            m_FinalAction?.Invoke();
            m_NextPosition = area.GetRandomPoint();
            m_Time = m_IterationsChangeTime;
        }

        m_Position += m_Inertion * m_InertionV;
        // Only the direction of the whole step is kept, drift included; how far the flier went
        // does not matter. It is applied in the next step, after the arrival check.
        m_Inertion = (m_Position - before).Normalized * m_InertionNormalization;
    }

    /// <summary>
    /// Measures from the nearest point on the capsule's axis. With radius 1 and m_Pow 2, a point
    /// 1.5 away comes back to 1.25, which is 0.5 squared plus 1; with the default 10000 it lands on
    /// the edge. Only the shown position is held like this, and the raw one may stray outside.
    /// </summary>
    private Vec2 KeptInside(PhysicsCapsule area, Vec2 point)
    {
        var axis = Segments.PointDistanceToSegment(area.GetA().Position.XY, area.GetB().Position.XY, point);
        if (m_Pow <= NoPullPower || axis.Distance <= area.m_Radius)
        {
            return point;
        }

        // Beyond twice the radius a high power would throw the flier out to infinity.
        var reach = area.m_Radius * (MathF.Pow(axis.Distance / area.m_Radius - 1, m_Pow) + 1);
        return axis.Position
            + (point - axis.Position).Normalized * (m_Pow > 1 ? MathF.Min(reach, axis.Distance) : reach);
    }
}

/// <summary>A swarm of flies: gives them their area, and fades them out while anybody asks for it.</summary>
public class RandomZigZagFlyHub : InteractableObject
{
    private const float FadePerSecond = 2;
    private const float FaintestAlpha = 0.01f;

    public PhysicsCapsule m_PhysicsBody = null!;
    public bool m_InitialyAlpha1;

    protected float m_Alpha;
    protected float m_Target;
    protected readonly HashSet<string> m_Disablers = [];

    protected RandomZigZagEntity[] Fliers => GetAllBelow<RandomZigZagEntity>(includeInactive: true);

    public override void Init()
    {
        base.Init();
        ShowInitialAlpha();
    }

    public override void OnActivate() => RestartFade();

    public override void ResetState()
    {
        base.ResetState();
        m_Disablers.Clear();
        ShowInitialAlpha();
        StopAllRoutines();
    }

    public virtual PhysicsCapsule GetBody() => m_PhysicsBody;

    public virtual void PassAlpha(float a) => Array.ForEach(Fliers, flier => flier.SetAlpha(a));

    public virtual bool IsEnabled() => m_Alpha > FaintestAlpha;

    /// <summary>
    /// The keys form a set, so one key asking twice counts once, and the swarm fades in again only
    /// when the last key is gone.
    /// </summary>
    public void Enable(bool e, string key)
    {
        if (e)
        {
            m_Disablers.Remove(key);
        }
        else
        {
            m_Disablers.Add(key);
        }

        m_Target = m_Disablers.Count == 0 ? 1 : 0;
        RestartFade();
    }

    private void ShowInitialAlpha() => PassAlpha(m_Alpha = m_Target = m_InitialyAlpha1 ? 1 : 0);

    private void RestartFade()
    {
        StopAllRoutines();
        StartRoutine(Fade());
    }

    private IEnumerator Fade()
    {
        // MoveTowards stops exactly on the target, so the exact comparison ends the loop; a full
        // fade takes half a second.
        while (m_Alpha != m_Target)
        {
            PassAlpha(m_Alpha = Maths.MoveTowards(m_Alpha, m_Target, FadePerSecond * Clock.Delta));
            yield return null;
        }
    }
}

/// <summary>A flier whose wings show only while its swarm is up.</summary>
public class RandomZigZagEntityWithAnimation : RandomZigZagEntity
{
    public Node m_AnimationTransform = null!;

    public void EnableAnimation(bool on) => m_AnimationTransform.SetActive(on);
}

/// <summary>A swarm that sits still, flies up while it is called, and some time later glides home.</summary>
public class RandomZigZagReturnHub : RandomZigZagFlyHub
{
    private const float FirstHomingSpeed = 50;
    private const float HomeDistance = 0.005f;

    public PhysicsCapsule m_PhysicsBodyLand = null!;
    public SoundType m_FliesSound;
    public float m_ReturnDelay = 7;
    public float m_ReturnSpeed = 0.5f;

    private bool m_Active;
    private bool m_Return = true;
    private float m_Delay;
    private float m_Speed;
    private PhysicsCapsule? m_CurBody;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_CurBody = m_PhysicsBodyLand;
        Array.ForEach(Fliers, flier => flier.OnFirstFrame());
        m_Return = true;
        // With no delay set yet, the first OnFrame starts sending everyone home at this speed;
        // returns after a release use m_ReturnSpeed.
        m_Speed = FirstHomingSpeed;
        m_Audio = Node.PrepareLoop(m_FliesSound);
    }

    /// <summary>
    /// Falls back on the landing body, so that a flier which asks before Init still gets its area.
    /// </summary>
    public override PhysicsCapsule GetBody() => m_CurBody ??= m_PhysicsBodyLand;

    /// <summary>
    /// This swarm stays opaque: the fade still runs in the base class, but its value reaches no
    /// flier, and IsEnabled does not look at it.
    /// </summary>
    public override void PassAlpha(float a) => base.PassAlpha(1);

    /// <summary>
    /// True from take-off until the return delay has run out; after that the fliers are grounded
    /// and OnFrame moves them.
    /// </summary>
    public override bool IsEnabled() => m_Active && (!m_Return || m_Delay >= 0);

    public void Active(bool on)
    {
        if (on)
        {
            TakeOff();
        }
        else
        {
            m_Return = true;
            m_Delay = m_ReturnDelay;
            m_Speed = m_ReturnSpeed;
            m_CurBody = m_PhysicsBodyLand;
        }

        // Changes only the area: a flier in the air keeps its present target and is drawn into the
        // new capsule on the way.
        Array.ForEach(Fliers, flier => flier.RefreshBody());
    }

    public override void OnFrame()
    {
        if (!m_Return || (m_Delay -= Clock.Delta) >= 0)
        {
            return;
        }

        var everyoneHome = true;
        foreach (var flier in Fliers)
        {
            // The &= does not short-circuit, so each flier is moved even after one has been found
            // away from home.
            everyoneHome &= GlideHome(flier);
        }

        if (everyoneHome)
        {
            m_Active = m_Return = false;
            SetBuzzing(false);
        }
    }

    private void TakeOff()
    {
        m_CurBody = m_PhysicsBody;
        // Asked before m_Active and m_Delay change, since IsEnabled reads both. Fliers still in
        // the air keep their flight; resting ones start afresh from where they sit.
        if (!IsEnabled())
        {
            Array.ForEach(Fliers, flier => flier.StartPosition());
        }

        m_Active = true;
        // m_Return may still be true from an earlier release. Taking a frame's time from so large
        // a float leaves it unchanged, so homing cannot begin before Active(false).
        m_Delay = float.MaxValue;
        SetBuzzing(true);
    }

    /// <returns>Whether the flier is there.</returns>
    private bool GlideHome(RandomZigZagEntity flier)
    {
        var place = flier.Node.LocalPosition;
        var home = flier.GetInitialLocalPosition();
        var arrived = Vec2.Distance(place.XY, home.XY) < HomeDistance;
        flier.Node.LocalPosition = arrived ? home : Vec3.MoveTowards(place, home, m_Speed * Clock.Delta);
        return arrived;
    }

    private void SetBuzzing(bool on)
    {
        foreach (var flier in Fliers.OfType<RandomZigZagEntityWithAnimation>())
        {
            flier.EnableAnimation(on);
        }

        m_Audio?.Pause(!on);
    }
}

/// <summary>Stirs up a resting swarm for as long as a finger is down on its object.</summary>
public class ZigZagOnActionDown : InteractableObject
{
    public RandomZigZagReturnHub m_Hub = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Hub.Active(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // Letting go only starts the hub's m_ReturnDelay; a new touch before it ends keeps the
        // swarm flying.
        m_Hub.Active(false);
    }
}
