/*
 * Lets fire shut out the other expressions: Play with Fire sets m_Fire, Play with Default clears
 * it, and in between Play refuses the rest.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's jaw, which knows few expressions and no other while it breathes fire.</summary>
public class ColorDragonEmotions : CharacterEmotions
{
    private bool m_Fire;

    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        if (type is ExpressionType.Fire or ExpressionType.Default)
        {
            m_Fire = type == ExpressionType.Fire;
        }
        else if (m_Fire)
        {
            return 0;
        }

        return base.Play(type, loop, silent, time);
    }

    /// <summary>
    /// Fire borrows the clip "Open", and a name outside the list, such as "Sad", falls to "Laugh".
    /// </summary>
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(
            name switch
            {
                "Fire" => "Open",
                "Open" or "Eat" or "Neutral" or "Drink" => name,
                _ => "Laugh",
            }
        );

    /// <summary>
    /// Fire may start whatever the base class says.
    /// </summary>
    public override bool CanPlay(ExpressionType type, bool silent) =>
        type == ExpressionType.Fire || base.CanPlay(type, silent);
}
