namespace Marrowvale.Game.Foundation;

/// <summary>A point mass of a rope. Its node is where the rope is drawn.</summary>
public class VerletAtom : VerletObject
{
    /// <summary>Pinned: it neither falls nor yields.</summary>
    public bool Stable;

    /// <summary>While pinned, it goes wherever its node is put.</summary>
    public bool TransformPositioning;

    /// <summary>Though pinned, it yields to constraints that accept this.</summary>
    public bool Controllable;

    /// <summary>The share of its motion that it keeps from step to step.</summary>
    public float m_Inertion;
    public Vec2 Position;
    public Vec2 PrevPosition;
    public Vec2 Velocity;
    public Vec3 SavePosition;

    public override void OnCreate()
    {
        SavePosition = Node.LocalPosition;
        ResetMotionWithTransform();
    }

    public void SetStable(bool value) => Stable = value;

    /// <param name="gravity">A displacement for each step, not an acceleration.</param>
    public void FixedProcess(Vec2 gravity)
    {
        if (!Stable)
        {
            Velocity = (Position - PrevPosition) * m_Inertion;
            PrevPosition = Position;
            Position += Velocity + gravity;
        }
    }

    /// <summary>Shows the atom where it is between two physics steps.</summary>
    public void Process()
    {
        if (Stable)
        {
            Position = TransformPositioning ? Node.Position.XY : Position;
            ResetMotionWithInternalPosition();
        }
        else
        {
            ShowAt(PrevPosition * AdvancedTime.Instance.GetPrev() + Position * AdvancedTime.Instance.GetCur());
        }
    }

    /// <summary>Shifts the atom without giving it any speed.</summary>
    public void DynamicMove(Vec2 shift, float compensation)
    {
        shift *= Stable ? 1 : compensation;
        Position += shift;
        PrevPosition += shift;
    }

    public void ResetMotionWithInternalPosition()
    {
        PrevPosition = Position;
        Velocity = Vec2.Zero;
        ShowAt(Position);
    }

    public void ResetMotionWithTransform()
    {
        Position = PrevPosition = Node.Position.XY;
        Velocity = Vec2.Zero;
        Node.LocalPosition = Node.LocalPosition.WithZ(SavePosition.Z);
    }

    public override string Save()
    {
        SavePosition = Node.LocalPosition;
        return RecordJson.Write(
            new SavedAtom
            {
                Stable = Stable,
                TransformPositioning = TransformPositioning,
                Controllable = Controllable,
                m_Inertion = m_Inertion,
                Position = Position,
                PrevPosition = PrevPosition,
                Velocity = Velocity,
                SavePosition = SavePosition,
            }
        );
    }

    public override void Load(string state)
    {
        var saved = RecordJson.Read<SavedAtom>(state);
        Stable = saved.Stable;
        TransformPositioning = saved.TransformPositioning;
        Controllable = saved.Controllable;
        m_Inertion = saved.m_Inertion;
        Node.LocalPosition = SavePosition = saved.SavePosition;
        ResetMotionWithTransform();
    }

    private void ShowAt(Vec2 point) =>
        Node.LocalPosition = (Node.Parent?.ToLocal(point) ?? point).WithZ(SavePosition.Z);

    private sealed class SavedAtom
    {
        public bool Stable;
        public bool TransformPositioning;
        public bool Controllable;
        public float m_Inertion;
        public Vec2 Position;
        public Vec2 PrevPosition;
        public Vec2 Velocity;
        public Vec3 SavePosition;
    }
}

/// <summary>A part of a rope: an atom, a constraint or a controller. It may add a state to its system's document.</summary>
public class VerletObject : AdvancedBehaviour_Old
{
    /// <summary>The part's state as JSON, or nothing.</summary>
    public virtual string Save() => "";

    public virtual void Load(string state) { }

    public VerletSaveEntity BaseSave(VerletSaveEntity entity, string state)
    {
        entity.SequenceIndex = GetSequenceIndex();
        entity.Path = GetPath();
        entity.State = state;
        return entity;
    }

    public int GetSequenceIndex() => Array.IndexOf(GetAll<VerletObject>(), this);

    /// <summary>The path from the nearest system down to this part's node.</summary>
    public string GetPath()
    {
        var names = new Stack<string>();
        for (var node = Node; node != null && !node.Has<VerletSystem>(); node = node.Parent)
        {
            names.Push(node.Name);
        }
        return string.Join('/', names);
    }
}

/// <summary>Pushes the atom on its node for a while, and then less and less.</summary>
public class VerletImpuls : Component
{
    private const float FadePerSecond = 4;

    public Vec2 m_Direction;
    public float m_Time;

    private float m_Impuls;

    public void DoImpuls() => m_Impuls = 1;

    /// <summary>How long the next push keeps its full strength.</summary>
    public void SetTime(float seconds) => m_Time = seconds;

    public override void OnPhysicsStep()
    {
        if (m_Impuls <= 0)
        {
            return;
        }
        Get<VerletAtom>()!.Position += m_Direction * m_Impuls;
        if (m_Time < 0)
        {
            m_Impuls -= FadePerSecond * Clock.Delta;
        }
        else
        {
            m_Time -= Clock.Delta;
        }
    }
}
