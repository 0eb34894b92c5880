namespace Marrowvale.Game.Characters;

/// <summary>The faces of a creature with several heads, which all eat and drink but take turns at the rest.</summary>
public class CharacterMultipleHeadEmotions : CharacterEmotions
{
    public ClipPlayer[] m_SecAnimations = [];
    public string m_NeutralAnimationName = "";

    public override ClipPlayer? GetAnimation() => m_SecAnimations[Rng.Range(0, 100_000) % m_SecAnimations.Length];

    public override void PlayAnimation(ClipPlayer animation, MotionClip clip, ExpressionType type)
    {
        var together =
            type is ExpressionType.Neutral_NoSound or ExpressionType.Open or ExpressionType.Eat or ExpressionType.Drink;
        foreach (var head in m_SecAnimations)
        {
            head.Play(together || head == animation ? clip.Name : m_NeutralAnimationName);
        }
    }
}
