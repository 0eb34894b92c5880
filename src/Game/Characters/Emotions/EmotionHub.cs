namespace Marrowvale.Game.Characters;

/// <summary>On a place: the expression that characters wear while they rest anywhere below it.</summary>
public class EmotionHub : Component
{
    public ExpressionType m_Emotion;
}
