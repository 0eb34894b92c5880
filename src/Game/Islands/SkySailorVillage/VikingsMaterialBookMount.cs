/*
 * Turns a reading into a timed routine that gives, removes or swaps the reader's material.
 * DoInteraction chooses the spell from the reader's present state, and Read carries it out after
 * the talking. FinishInteraction stops the routine, so a reader who leaves early gets no later
 * step of it.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A spell book: its reader turns to its stone or gold, or back if already made of that.</summary>
public class VikingsMaterialBookMount : BookMountBase
{
    private const float SecondsToTakeEffect = 0.5f;

    public CharacterMaterializationType m_Type;

    private enum Spell
    {
        New,
        Stop,
        Change,
    }

    public override void DoInteraction(CharacterTrigger trigger)
    {
        if (trigger.GetParentCharacter()?.Get<CharacterMaterializer>() is not { } reader)
        {
            return;
        }

        if (!reader.IsDecided<StonedDecisionType>())
        {
            StartRoutine(Read(reader, Spell.New));
            return;
        }

        StopAllRoutines();
        var current = reader.GetCurientMaterializer();
        // A missing materializer counts as something to undo. One of another class has no type to
        // compare, so it leads to Change.
        var undoes =
            current is null || (current as SimpleAdditionalTextureMaterializer)?.GetMaterializationType() == m_Type;
        StartRoutine(Read(reader, undoes ? Spell.Stop : Spell.Change));
    }

    public override void FinishInteraction(CharacterTrigger trigger)
    {
        StopAllRoutines();
        FallSilent(trigger.GetParentCharacter());
    }

    private static void FallSilent(Component? reader) =>
        StaticRun<CharacterEmotions>(reader, face => face.PlayExpression(ExpressionType.Neutral_NoSound));

    private IEnumerator Read(CharacterMaterializer reader, Spell spell)
    {
        yield return Wait.Seconds(reader.Get<CharacterEmotions>()?.PlayExpression(ExpressionType.Talk) ?? 0);
        // A change drops the old material before the sound and particles, and the new one follows
        // half a second later. Stop keeps the old one until that delay is over.
        if (spell == Spell.Change)
        {
            reader.StopEffect();
        }

        FallSilent(reader);
        PlaySoundOwn();
        PlayParticlesOwn();
        yield return Wait.Seconds(SecondsToTakeEffect);
        if (spell == Spell.Stop)
        {
            reader.StopEffect();
        }
        else
        {
            reader.CreateNew(new SimpleAdditionalTextureMaterializer(m_Type));
        }
    }
}
