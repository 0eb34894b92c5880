namespace Marrowvale.Game.Objects;

/// <summary>A tool that is heard while it moves in the hand, the louder the faster.</summary>
public class LoopSoundWhileDragging : AudioLoopOnDown
{
    /// <summary>A step of a frame up to this long counts as holding still.</summary>
    protected const float StillDistance = 0.05f;

    /// <summary>The speed, in units a second, that gives the full level.</summary>
    public float m_DistanceDiv = 10;
    public float m_VolumeMul = 2.5f;

    protected Vec3 m_LastPosition;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Audio?.Pause(false);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        Drag((Node.Position - m_LastPosition).WithZ(0));
        m_LastPosition = Node.Position;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Audio?.Pause(true);
    }

    /// <param name="distance">How far the tool has moved since the last frame.</param>
    public virtual void Drag(Vec3 distance)
    {
        var moving = distance.Length > StillDistance && m_SoundEnabled;
        m_Audio?.Pause(!moving);
        if (moving)
        {
            var speed = Maths.DivideOrZero(distance.XY.Length, Clock.Delta);
            m_Audio?.SetParameter(new Volume(m_VolumeMul * MathF.Min(speed / m_DistanceDiv, 1)));
        }
    }
}

/// <summary>How much rubbing one target still needs, as a distance dragged.</summary>
public class InteractionTimeEntity
{
    public float m_Time;
}

/// <summary>A tool that is rubbed on things of one kind, one after another, and is heard only while it touches one.</summary>
public class LoopSoundWhileDraggingWithInteractionTargets : LoopSoundWhileDragging
{
    private const float FullRub = 7;

    protected Type? m_Type;
    protected readonly Dictionary<PhysicsBody, Component> m_Bodies = [];
    protected readonly OrderedDictionary<Component, InteractionTimeEntity> m_Target = [];

    /// <summary>Names the class of the components that this tool works on.</summary>
    public void SetType(Type type) => m_Type = type;

    /// <summary>Starts silent, as it is after every stroke: it has touched nothing yet.</summary>
    public override void Init()
    {
        base.Init();
        m_SoundEnabled = m_Target.Count > 0;
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) => ColliderEntersBase(p, FullRub);

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) => ColliderExitsBase(p);

    public override void ResetState()
    {
        base.ResetState();
        m_Target.Clear();
        m_Bodies.Clear();
    }

    public override void Drag(Vec3 distance)
    {
        base.Drag(distance);
        if (m_Target.Count == 0)
        {
            return;
        }

        var (target, left) = m_Target.GetAt(0);
        InteractionUpdate(target, left, distance.Length);
        if (left.m_Time <= 0 && InteractionMustBeFinished(target, left))
        {
            InteractionRemoved(target);
            m_Target.Remove(target);
        }
    }

    public virtual void ColliderEntersBase(PhysicsBody p, float time)
    {
        if (!m_Pressed)
        {
            return;
        }

        foreach (var target in TargetsOf(p))
        {
            m_Bodies[p] = target;
            m_Target[target] = new InteractionTimeEntity { m_Time = time };
            InteractionAdded(target);
        }

        SetSoundEnable(m_Target.Count > 0);
    }

    public virtual void ColliderExitsBase(PhysicsBody p)
    {
        foreach (var target in TargetsOf(p))
        {
            m_Bodies.Remove(p);
            if (!m_Bodies.ContainsValue(target) && m_Target.Remove(target))
            {
                InteractionRemoved(target);
            }
        }

        SetSoundEnable(m_Target.Count > 0);
    }

    public virtual bool InteractionTest(Component o) => true;

    public virtual void InteractionAdded(Component o) { }

    public virtual void InteractionRemoved(Component o) { }

    public virtual void InteractionUpdate(Component o, InteractionTimeEntity e, float val) => e.m_Time -= val;

    public virtual bool InteractionMustBeFinished(Component o, InteractionTimeEntity e) => true;

    private IEnumerable<Component> TargetsOf(PhysicsBody body) =>
        body.GetRoot()
            .GetAll<Component>()
            .Where(part => m_Type?.IsInstanceOfType(part) == true && InteractionTest(part));
}
