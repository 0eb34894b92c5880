namespace Marrowvale.Game.Islands.Castle;

/// <summary>A lock: the key turns in it and two doors grind apart, until the key is taken out again.</summary>
public class Spyna : SnapperHolder
{
    private const float SecondsPerUnit = 3;
    private const float VaultRadius = 4;
    private const int FramesBetweenLooks = 30;

    private static readonly Vec3 OutOfTheWay = new(100, 100, 100);

    /// <summary>Above the grounds that count only while the passage is open.</summary>
    public Node m_Colliders = null!;

    /// <summary>What lies behind the doors.</summary>
    public Node m_WorldDestination = null!;
    public Node m_DoorLeft = null!;
    public Node m_DoorRight = null!;
    public Node m_GroundParticles = null!;
    public Node m_TopParticles = null!;

    /// <summary>The key's turn.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public bool m_DoorsClosed = true;
    public Vec3 m_OpenDoorsPositionL = new(-2.8f, 0.272f, 2.64f);
    public Vec3 m_OpenDoorsPositionR = new(2.9f, 0.272f, 2.64f);

    private ParticleEmitter[] m_Smoke = [];
    private UITweener[] m_SmokeTweens = [];
    private ParticleEmitter[] m_Crumbles = [];
    private AudioElement? m_Audio;
    private Vec3 m_DoorsPositionL;
    private Vec3 m_DoorsPositionR;
    private bool _keyIsTurning;

    public override void Init()
    {
        base.Init();
        m_Smoke = m_GroundParticles.GetAllBelow<ParticleEmitter>();
        m_SmokeTweens = m_GroundParticles.GetAllBelow<UITweener>();
        m_Crumbles = m_TopParticles.GetAllBelow<ParticleEmitter>();
        m_Audio = Node.PrepareLoop(CastleSounds.GateLoop);
        m_DoorsPositionL = m_DoorLeft.LocalPosition;
        m_DoorsPositionR = m_DoorRight.LocalPosition;
    }

    public override void OnActivate()
    {
        base.OnActivate();

        // A turn that a change of floor cut short never reports its end.
        if (_keyIsTurning)
        {
            StartRoutine(Delayed(() => OnKeyAnimationFinish(_keyIsTurning), 0));
        }
    }

    /// <summary>A fall, or a finger that only rested on it, may bring the key back in behind the shut doors.</summary>
    public override void OnFrame()
    {
        if (m_DoorsClosed && AdvancedTime.Instance.m_Frame % FramesBetweenLooks == 0)
        {
            LetKeyOut();
        }
    }

    public override void ResetState()
    {
        _keyIsTurning = false;
        m_Audio?.Pause(true);
        PlayGroundParticles(false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        var hasKey = GetAnySnappedSnapper() != null;
        EnablePhysics(hasKey);
        InstantOpenVisual(hasKey);
        m_Animation.Play(hasKey, fast: true);
        m_DoorsClosed = !hasKey;
    }

    public override void PlayEffects(Snapper snapper)
    {
        PlayDefaultSound(Node);
        _keyIsTurning = true;
        m_Animation.Play(true, fast: false);
        m_Animation.SetAnimationEndMethod(OnKeyAnimationFinish);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        _keyIsTurning = false;
        OpenDoors(false);

        // Parked at its start, the turn can play again for the next key.
        m_Animation.Play(false, fast: true);
    }

    public bool IsDoorClosed() => m_DoorsClosed;

    public void OnKeyAnimationFinish(bool on)
    {
        Log.Debug("finish");
        _keyIsTurning = false;
        if (on)
        {
            PlayDefaultParticles(Node);
            OpenDoors(true);
        }
    }

    public void OpenDoors(bool open)
    {
        PlayUpParticles();
        if (open)
        {
            EnablePhysics(true);
            m_DoorsClosed = false;
        }

        var (left, right) = DoorPositions(open);
        var seconds = SecondsPerUnit * Vec3.Distance(m_DoorLeft.LocalPosition, left);
        Halt(m_DoorLeft).LocalPosition(left, seconds).FinishMethod(() => DoorsDone(open)).Go();
        Halt(m_DoorRight).LocalPosition(right, seconds).Go();

        m_Audio?.Pause(false);
        PlayTweens();
        PlayGroundParticles(true);
    }

    public void DoorsDone(bool open)
    {
        if (!open)
        {
            EnablePhysics(false);
        }
        m_DoorsClosed = !open;
        m_Audio?.Pause(true);
        PlayUpParticles();
        PlayGroundParticles(false);
    }

    /// <summary>Brings the passage into play and takes the doors' bodies out of it, or the reverse.</summary>
    public void EnablePhysics(bool enable)
    {
        StaticRunChilds<Collider>(m_Colliders, ground => ground.Enabled = enable);
        if (!enable)
        {
            LetKeyOut();
        }

        m_WorldDestination.LocalScale = enable ? Vec3.One : Vec3.Zero;
        m_WorldDestination.LocalPosition = enable ? Vec3.Zero : OutOfTheWay;
        StaticRunChilds<PhysicsBody>(m_WorldDestination, body => body.Refresh());
        this.EnableBodiesBelow(m_DoorLeft, !enable);
        this.EnableBodiesBelow(m_DoorRight, !enable);
    }

    public void InstantOpenVisual(bool open)
    {
        Halt(m_DoorLeft);
        Halt(m_DoorRight);
        (m_DoorLeft.LocalPosition, m_DoorRight.LocalPosition) = DoorPositions(open);
    }

    public void PlayUpParticles() => Array.ForEach(m_Crumbles, crumbs => crumbs.Play());

    public void PlayGroundParticles(bool play)
    {
        foreach (var smoke in m_Smoke)
        {
            if (play)
            {
                smoke.Play();
            }
            else
            {
                smoke.Stop();
            }
        }
    }

    public void PlayTweens() => Array.ForEach(m_SmokeTweens, tween => tween.Play(forward: true));

    /// <summary>
    /// Behind the doors, the key would be lost for good, and so would one in the well without the bucket that fetches it.
    /// </summary>
    private void LetKeyOut()
    {
        var door = m_DoorLeft.Position;
        foreach (var thing in RegisterManager.Find<DynamicObjectsRegistrator>()!.GetObjectsArrayCopy())
        {
            var place = thing.Node.Position;
            if (
                place.Z > door.Z
                && Vec2.Distance(place.XY, door.XY) < VaultRadius
                && (
                    thing.Node.Has<KibirasSnapperHolder>() || (thing.Get<Snapper>() is { } snapper && IsListed(snapper))
                )
            )
            {
                // Out of a shut chest, too, it can be taken again.
                thing.Node.EnableBodies(true, ChestState.BodyKey);
                SceneObjectHelper.ReleaseSM(thing);
            }
        }
    }

    private static TweenAdaptive Halt(Node door) => TweenAdaptive.Begin(door).Stop();

    private (Vec3 Left, Vec3 Right) DoorPositions(bool open) =>
        open ? (m_OpenDoorsPositionL, m_OpenDoorsPositionR) : (m_DoorsPositionL, m_DoorsPositionR);
}
