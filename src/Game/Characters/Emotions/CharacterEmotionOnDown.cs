namespace Marrowvale.Game.Characters;

/// <summary>A touch makes the character, and whoever it carries, show an expression.</summary>
public class CharacterEmotionOnDown : InteractableObject
{
    public ExpressionType m_Expression;
    public float m_Delay;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RunChilds<CharacterEmotions>(emotions => Log.Debug(emotions.Name));
        RunChilds<CharacterEmotions>(emotions => emotions.PlayExpressionDelayed(m_Expression, m_Delay));
    }
}
