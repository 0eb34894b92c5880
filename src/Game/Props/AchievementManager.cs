namespace Marrowvale.Game.Props;

/// <summary>Celebrates, with sparkles and a sound, when the child has made or finished something.</summary>
public class AchievementManager : TrackingManagerBase
{
    public static AchievementManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <returns>Null when no source serves the type.</returns>
    public AchievementEntity? StartAchievement(Node t, AchievementType type, float delay)
    {
        if (GetSource(type) is not { } source)
        {
            return null;
        }
        var entity = new AchievementEntity(source);
        entity.Construct(t, Node, delay, source.m_TimeLength);
        StartEntity(entity);
        return entity;
    }

    public AchievementManagerSourceEntity? GetSource(AchievementType type) =>
        Array.Find(GetAll<AchievementManagerSourceEntity>(), source => source.m_Type == type);
}

/// <summary>One celebration, which follows the thing it is about.</summary>
public class AchievementEntity(AchievementManagerSourceEntity source) : TrackingManagerEntityBase
{
    private const float FadeSeconds = 5;
    private const float Never = float.MaxValue / 2;

    private readonly AchievementManagerSourceEntity m_Source = source;
    private Node? m_ParticlesSceneObject;

    public Node? GetSceneObject() => m_ParticlesSceneObject;

    public override void CreateObject()
    {
        m_ParticlesSceneObject = ParticleManager.CreateEffect(
            m_Source.m_VisualEffect,
            m_Position,
            m_Source.m_TimeLength
        );
        m_ParticlesSceneObject?.SetParent(m_Parent);
        SoundManager.Instance.CreateAudio(m_Source.m_AudioEffect, delay: 0, loop: false, m_Parent, inGame: false);
    }

    public override void SetPosition(Vec3 position) => m_ParticlesSceneObject.OrNull()?.Position = position;

    /// <summary>A running one lets its particles fade; a waiting one never starts.</summary>
    public override void Kill()
    {
        if (m_ParticlesSceneObject == null)
        {
            base.Kill();
            m_Delay = Never;
            return;
        }
        AdvancedBehaviour_Old.StaticRunChilds<ParticleEmitter>(
            m_ParticlesSceneObject,
            emitter => Misc.EnableEmission(emitter, false)
        );
        m_Time = Clock.Time;
        m_Length = FadeSeconds;
    }
}

/// <summary>What there is to celebrate.</summary>
public enum AchievementType
{
    SimpleAchievement = 0,
    CharacterCreation = 1,
    MagicConvertionIntro = 2,
    MagicConvertionOutro = 3,
    XMasGiftUnpack = 4,
}

/// <summary>How one kind of celebration looks and sounds; it sits beside the <see cref="AchievementManager"/>.</summary>
public class AchievementManagerSourceEntity : Component
{
    public AchievementType m_Type;
    public SoundType m_AudioEffect;
    public ParticleType m_VisualEffect;
    public float m_TimeLength;
}

/// <summary>Where on an object a celebration appears.</summary>
public class AchievementMarker : AdvancedBehaviour_Old
{
    /// <summary>Left empty, the marker's own node.</summary>
    public Node? m_Root;

    public AchievementEntity? StartAchievement(AchievementType type, float delay) =>
        AchievementManager.Instance.StartAchievement(m_Root.OrNull() ?? Node, type, delay);
}
