/*
 * Passes each touch and release on to the one CharacterEmotions in m_Emotions, with an expression
 * and a delay for either. The base handling runs first, then Express picks the immediate or the
 * delayed call.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Makes somebody pull one face when this is touched, and another when it is let go.</summary>
public class EmotionsOnActions : InteractableObject
{
    public CharacterEmotions m_Emotions = null!;
    public float m_DownDelay;
    public float m_UpDelay;
    public ExpressionType m_DownExpression;
    public ExpressionType m_UpExpression;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Express(m_DownExpression, m_DownDelay);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Express(m_UpExpression, m_UpDelay);
    }

    private void Express(ExpressionType expression, float delay) =>
        StaticRun<CharacterEmotions>(
            m_Emotions,
            face =>
            {
                // A delay of zero or less plays the face at once; 0.5, say, goes through
                // PlayExpressionDelayed.
                if (delay > 0)
                {
                    face.PlayExpressionDelayed(expression, delay);
                }
                else
                {
                    face.PlayExpression(expression);
                }
            }
        );
}
