/*
 * Each expression sets the eyes first and then plays on the face through the base class, whose
 * result is returned.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The griffin's face, whose eyes join in its expressions.</summary>
public class GriffinEmotions : CharacterEmotions
{
    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(EyesFor(type)));
        return base.Play(type, loop, silent, time);
    }

    /// <summary>
    /// Expressions without eyes of their own fall to Auto, which also replaces a state left by an
    /// earlier one, such as Closed after Pleasure.
    /// </summary>
    private static CharacterEyesState EyesFor(ExpressionType type) =>
        type switch
        {
            ExpressionType.Smile => CharacterEyesState.Specific1,
            ExpressionType.Mad or ExpressionType.Warcry => CharacterEyesState.Specific2,
            ExpressionType.Pleasure => CharacterEyesState.Closed,
            _ => CharacterEyesState.Auto,
        };
}
