namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A face with a second pair of brows for being cross.</summary>
public class EyebrowsCharacterEmotions : CharacterEmotions
{
    public Node m_NormalEyeBrow = null!;
    public Node m_MadEyeBrow = null!;

    public override void PlayAnimation(ClipPlayer animation, MotionClip clip, ExpressionType type)
    {
        base.PlayAnimation(animation, clip, type);
        var mad = type is ExpressionType.Mad or ExpressionType.Mad_NoSound;
        m_MadEyeBrow.SetActive(mad);
        m_NormalEyeBrow.SetActive(!mad);
    }
}
