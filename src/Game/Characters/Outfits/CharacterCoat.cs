namespace Marrowvale.Game.Characters;

/// <summary>Gathers up a character's cape while it sits, so that the cape does not hang through the seat.</summary>
public class CharacterCoat : InteractableObject
{
    private const float Seconds = 0.3f;
    private const float LiftWhenGathered = 0.2f;

    /// <param name="sc">The share of its full length.</param>
    /// <param name="silent">Whether it changes at once.</param>
    public void SetScale(float sc, bool silent)
    {
        var scale = new Vec3(0.5f * sc + 0.5f, sc, 1);
        var position = new Vec3(0, (1 - sc) * LiftWhenGathered, 0);
        foreach (var coat in GetAll<CharacterScelet>().Select(each => each.m_BodyCoatRoot.OrNull()).OfType<Node>())
        {
            if (silent)
            {
                coat.LocalScale = scale;
                coat.LocalPosition = position;
                continue;
            }

            TweenAdaptive
                .Begin(coat)
                .DontUseAdaptivity()
                .LocalScale(scale, Seconds, fastFlips: true)
                .LocalPosition(position, Seconds)
                .Go();
        }
    }
}
