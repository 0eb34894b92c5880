namespace Marrowvale.Game.Props;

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
