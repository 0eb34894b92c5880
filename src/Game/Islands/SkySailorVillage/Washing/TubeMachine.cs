namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The washing machine's pump, whose level sets how hard its guns spray.</summary>
public class TubeMachine : InteractableObject
{
    public const int HighestLevel = 5;

    public Node[] m_LevelIndicators = [];
    public VikingsWaterGunStreams[] m_Streams = [];
    public int m_Level = 1;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Level = saved.ValueI;
            Refresh();
        }
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Level };

    public void Change(int dir)
    {
        m_Level = Math.Clamp(m_Level + dir, 1, HighestLevel);
        Refresh();
    }

    public void Refresh()
    {
        for (var i = 0; i < m_LevelIndicators.Length; i++)
        {
            m_LevelIndicators[i].SetActive(i < m_Level);
        }

        Array.ForEach(m_Streams, streams => streams.SetLevel(m_Level));
    }
}

/// <summary>A gun's jets, one for each level of the machine; the level's own sprays while the gun is held.</summary>
public class VikingsWaterGunStreams : InteractableObject
{
    public Node[] m_Streams = [];
    public PhysicsBody?[] m_DynamicBodies = [];
    public int m_Level;

    /// <summary>The level in force; 0 while the gun is not held.</summary>
    protected int m_CurLevel;

    public override void Init()
    {
        base.Init();
        Refresh();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Spray(m_Level);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Spray(0);
    }

    public void SetLevel(int level)
    {
        m_Level = level;
        if (m_Pressed)
        {
            Spray(level);
        }
    }

    public virtual void Refresh()
    {
        foreach (var (i, stream) in m_Streams.Index())
        {
            StaticRunChilds<ParticleEmitter>(stream, emitter => Misc.EnableEmission(emitter, m_CurLevel == i + 1));
        }

        foreach (var (i, body) in m_DynamicBodies.Index())
        {
            body.OrNull()?.EnableBy(m_CurLevel == i + 1, this.HashKey());
        }
    }

    private void Spray(int level)
    {
        m_CurLevel = level;
        Refresh();
    }
}

/// <summary>Tells an animator how far its node is from home.</summary>
public class PosDiff : Component
{
    public const string X = "PosX";
    public const string Y = "PosY";

    public StateAnimator m_Animator = null!;

    /// <summary>The offsets that count as 1.</summary>
    public Vec2 m_Range;
    public float m_RMul = 1;

    public override void OnFrame()
    {
        m_Animator.SetFloat(X, Maths.DivideOrZero(Node.LocalPosition.X, m_Range.X) * m_RMul);
        m_Animator.SetFloat(Y, Maths.DivideOrZero(Node.LocalPosition.Y, m_Range.Y) * m_RMul);
    }
}

/// <summary>Turns the washing machine up or down.</summary>
public class TubeMachineButton : PushUpInsideDoubleImageButton
{
    public int m_Direction;
    public TubeMachine m_Machine = null!;

    public override void Do()
    {
        base.Do();
        m_Machine.Change(m_Direction);
    }
}

/// <summary>Aims a gun away from its machine, the more downwards the higher it is held.</summary>
public class VikingsWaterGun : InteractableObject
{
    private const float AimSeconds = 0.2f;
    private const float RestSeconds = 0.4f;

    public Node m_Gun = null!;

    /// <summary>The gun's side and height are measured from here.</summary>
    public Node m_Center = null!;
    public Node m_RopeCenter = null!;

    /// <summary>Slides along its x as the hose is pulled out.</summary>
    public Node? m_Rope;

    /// <summary>Degrees for each unit of height.</summary>
    public float m_RotMul = 30;
    public float m_RotAdd;
    public float m_RopeMul;
    public float m_IdleRotation;

    /// <summary>Whether the gun faces left at rest.</summary>
    public bool m_IdleFlipBack;
    public VerletSystem m_System = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_System.UsedController(true, GetHashCode());
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        FreshTween(m_Gun).LocalRotation(new(0, 0, m_IdleRotation), RestSeconds).Go();
        if (m_IdleFlipBack)
        {
            m_Gun.LocalScale = new(-1, 1, 1);
        }

        if (m_Rope != null)
        {
            FreshTween(m_Rope).LocalPosition(Vec3.Zero, RestSeconds).Go();
        }

        m_System.UsedController(false, GetHashCode());
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var offset = m_Gun.Position - m_Center.Position;
        var side = offset.X >= 0 ? 1 : -1;
        m_Gun.LocalScale = new(side, 1, 1);
        FreshTween(m_Gun).LocalRotation(new(0, 0, -side * (m_RotAdd + offset.Y * m_RotMul)), AimSeconds).Go();

        if (m_Rope != null)
        {
            FreshTween(m_Rope);
            m_Rope.LocalPosition =
                Vec3.Right * (Vec2.Distance(m_Gun.Position.XY, m_RopeCenter.Position.XY) * m_RopeMul);
        }
    }

    private static TweenAdaptive FreshTween(Node node) => TweenAdaptive.Begin(node).Stop();
}

/// <summary>Jets that drive a soap or a sponge, whose pace and reach go with the level.</summary>
public abstract class VikingsWaterStreamsWashing : VikingsWaterGunStreams
{
    /// <summary>For each level, the seconds between two patches.</summary>
    public float[] m_TimesSpeed = [];
    public float[] m_Radius = [];

    protected abstract BathTool Tool { get; }

    public override void Refresh()
    {
        base.Refresh();
        Tool.SetCenter(null);
        var i = m_CurLevel - 1;
        if (i < 0 || i >= m_TimesSpeed.Length)
        {
            return;
        }

        Tool.SetAddTime(m_TimesSpeed[i]);
        Tool.SetRadius(m_Radius[i]);
        if (m_DynamicBodies[i].OrNull() is { } jet)
        {
            Tool.SetCenter(FindInObjectScope(jet.Node, "Center"));

            // A jet that was on earlier in this stroke stopped looking for targets when it was switched off.
            jet.StartCollisionTracking(PhysicsBodyType.BubblesTarget);
        }
    }
}

/// <summary>The jets that cover things in foam.</summary>
public class VikingsWaterStreamsSoaping : VikingsWaterStreamsWashing
{
    public TubeSoap m_Soap = null!;

    protected override BathTool Tool => m_Soap;
}

/// <summary>The jets that rinse foam and dirt off.</summary>
public class VikingsWaterStreamsSponging : VikingsWaterStreamsWashing
{
    public TubeSponge m_Sponge = null!;

    protected override BathTool Tool => m_Sponge;
}
