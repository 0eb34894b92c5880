namespace Marrowvale.Game.Creatures;

/// <summary>A colour dragon chases a shot of the catapult, with ever faster wings, and cannot be touched meanwhile.</summary>
public abstract class ShotChasePlacementModel : PlacementModelBase
{
    private const float GrowSeconds = 0.1f;
    private const float FastestWings = 2.5f;
    private const float Reach = 0.3f;
    private const float Eagerness = 1.75f;
    private const float TopSpeed = 12;
    private const float SecondsBetweenTurns = 0.5f;

    private float m_FlipTimeOut;
    private float m_Speed = 1;
    private Node _grip = null!;

    private ColorDragonCatchPlacementModelParams Chase => (ColorDragonCatchPlacementModelParams)m_Parameters!;

    public override void Construct()
    {
        _grip = FindGrip().Node;
        m_Parent.LockBySession(this.HashKey());
        SetProcessing(true);
        TweenAdaptive.Begin(GetTransform()).Stop().LocalScale(Vec3.One, GrowSeconds, fastFlips: true).Go();
        Chase.m_SlowDown?.Invoke();
        BeatWings(m_Speed);
    }

    public override void Update()
    {
        m_Speed = Maths.Clamp(m_Speed + Clock.Delta, 1, FastestWings);
        BeatWings(m_Speed);
        if (Chase.m_Object.OrNull() is not { } shot)
        {
            CreateNextModel();
            return;
        }

        var way = UniversalCatchPlacementModel.AimAt(shot).XY - _grip.Position.XY;
        if (way.Length >= Reach)
        {
            Fly((way * Eagerness).LimitedTo(1));
            return;
        }

        Chase.m_Delegate?.Invoke();
        Take(shot);
        CreateNextModel();
    }

    public override void InstantFinalization()
    {
        if (CreateNextModel() is { } next && next != this)
        {
            next.InstantFinalization();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        BeatWings(1);
    }

    public PlacementModelBase? CreateNextModel()
    {
        Chase.m_Caller.Call(m_Parent);
        return m_Parent.GetCurModel();
    }

    /// <summary>The part of the dragon that has to reach the shot.</summary>
    protected abstract Component FindGrip();

    protected abstract void Take(DynamicObject shot);

    private void Fly(Vec2 direction)
    {
        var move = direction * (TopSpeed * Clock.Delta);
        var depth = m_Parent.Get<DynamicPosition>()!;
        depth.SetGamePosition(depth.GetGamePosition() + (Vec3)move);
        ((ColorDragonBehaviourModel)m_Parent).SetVelocity(move);
        if (Clock.Time - m_FlipTimeOut > SecondsBetweenTurns)
        {
            m_Parent.Get<FlipObjectDragger>()?.SetFlip(direction.X > 0);
            m_FlipTimeOut = Clock.Time;
        }
    }

    private void BeatWings(float speed) => m_Parent.Get<ColorDragonAnimator>().OrNull()?.SetFlySpeed(speed);
}

/// <summary>The shot that a dragon is to snatch, and whom to tell.</summary>
public class ColorDragonCatchPlacementModelParams(
    DynamicObject shot,
    Action? caught,
    Action? slowDown,
    ColorDragonCallBase caller
) : PlacementModelBaseParams
{
    public DynamicObject m_Object = shot;

    /// <summary>Run when the dragon has the shot.</summary>
    public Action? m_Delegate = caught;

    /// <summary>Run when the dragon sets out.</summary>
    public Action? m_SlowDown = slowDown;

    /// <summary>Takes the dragon back afterwards.</summary>
    public ColorDragonCallBase m_Caller = caller;
}

/// <summary>A colour dragon gulps a flying morsel.</summary>
public class ColorDragonFoodCatchPlacementModel : ShotChasePlacementModel
{
    protected override Component FindGrip() => UniversalCatchPlacementModel.OwnPart<MouthEater>(m_Parent);

    protected override void Take(DynamicObject shot) => SceneObjectHelper.SafeDestroyObject(shot.Node);
}

/// <summary>A colour dragon snatches a shot out of the air with its paws.</summary>
public class ColorDragonObjectCatchPlacementModel : ShotChasePlacementModel
{
    private CharacterTriggerBody Paws => UniversalCatchPlacementModel.OwnPart<CharacterTriggerBody>(m_Parent);

    protected override Component FindGrip() => Paws;

    protected override void Take(DynamicObject shot)
    {
        if (shot.Get<Mount>() is { } mount)
        {
            Paws.Mount(mount);
        }
    }
}
