/*
 * Casts a book's spell on the character it is given to, as a routine started by DoInteraction. The
 * long routine waits out the reading and then runs the short one, which applies the effect;
 * FinishInteraction stops both.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A magic book: whoever is given it reads aloud, and grows or shrinks by one step.</summary>
public class KnygaMount : BookMountBase
{
    /// <summary>1 to grow, -1 to shrink.</summary>
    public int m_EffectDirection;

    public override void DoInteraction(CharacterTrigger trigger)
    {
        if (trigger.GetParentCharacter() is not { } reader || reader.Decision<MagicSizeDecisionType>() is not { } size)
        {
            return;
        }

        // Refuses a step that would leave the range: size -1 with a shrinking book gives -2, so
        // neither speech nor effect starts.
        if (size.GetSizeEffect() + m_EffectDirection is >= -1 and <= 1)
        {
            // A reader with StonedDecisionType decided skips the reading and gets the effect
            // directly.
            StartRoutine(reader.IsDecided<StonedDecisionType>() ? ShortMountRoutine(reader) : LongMountRoutine(reader));
        }
    }

    public override void FinishInteraction(CharacterTrigger trigger)
    {
        StopAllRoutines();
        FallSilent(trigger.GetParentCharacter());
    }

    private static void FallSilent(CharacterBase? reader) =>
        StaticRun<CharacterEmotions>(reader, face => face.PlayExpression(ExpressionType.Neutral_NoSound));

    private IEnumerator LongMountRoutine(CharacterBase reader)
    {
        yield return Wait.Seconds(reader.Get<CharacterEmotions>()?.PlayExpression(ExpressionType.Talk) ?? 0);
        yield return StartRoutine(ShortMountRoutine(reader));
    }

    private IEnumerator ShortMountRoutine(CharacterBase reader)
    {
        // Ends the Talk expression before the book's own sound begins.
        FallSilent(reader);
        PlaySoundOwn();
        PlayParticlesOwn();
        reader.Decision<MagicSizeDecisionType>()?.AddSizeEffect(m_EffectDirection);
        yield return null;
    }
}
