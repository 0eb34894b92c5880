/*
 * Keeps a book's shut and open looks in step with its mounting and, in KnygaMount, turns being
 * given to a character into a change of size. ToggleVisual alone switches the look: Init and
 * OnUnMounted shut the book, DoInteractionSilent opens it. KnygaMount runs its spell as a routine
 * that either reads aloud first or goes straight to the effect, and FinishInteraction cuts it
 * short.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A book of spells, which lies shut and shedding dust until a character holds it open.</summary>
public class BookMountBase : BodyMount
{
    public ParticleEmitter m_GlowClosedP = null!;
    public ParticleEmitter m_GlowOpenP = null!;
    public ParticleEmitter m_DustP = null!;
    public Node[] m_OpenObjects = [];

    public override void Init()
    {
        base.Init();
        ToggleVisual(open: false);
    }

    // Sound and sparkle belong to the spell, not to being picked up.
    public override void PlaySound(CharacterTrigger trigger) { }

    public override void PlayParticles(CharacterTrigger trigger) { }

    public override void DoInteractionSilent(CharacterTrigger trigger) => ToggleVisual(open: true);

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        ToggleVisual(open: false);
    }

    public virtual void ToggleVisual(bool open)
    {
        Node["Knyga_Closed"].SetActive(!open);
        Node["Knyga_Open"].SetActive(open);
        m_GlowClosedP.Node.SetActive(!open);
        m_GlowOpenP.Node.SetActive(open);
        if (open)
        {
            m_DustP.Stop();
        }
        else
        {
            m_DustP.Play();
        }
        Array.ForEach(m_OpenObjects, part => part.SetActive(open));
    }

    /// <summary>
    /// Lets a subclass sound the spell at the moment it picks, since the PlaySound override above
    /// does nothing.
    /// </summary>
    public void PlaySoundOwn() => PlayOwnSound();

    public void PlayParticlesOwn() => ShowOwnEffect();
}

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

        // The sum must stay within -1 to 1: a growing book at size 1 would give 2, so nothing
        // starts, while at -1 it gives 0 and the spell runs.
        if (size.GetSizeEffect() + m_EffectDirection is >= -1 and <= 1)
        {
            StartRoutine(reader.IsDecided<StonedDecisionType>() ? ShortMountRoutine(reader) : LongMountRoutine(reader));
        }
    }

    public override void FinishInteraction(CharacterTrigger trigger)
    {
        // Stopping during the reading means that AddSizeEffect is not reached, so the size stays
        // as it was.
        StopAllRoutines();
        FallSilent(trigger.GetParentCharacter());
    }

    private static void FallSilent(CharacterBase? reader) =>
        StaticRun<CharacterEmotions>(reader, face => face.PlayExpression(ExpressionType.Neutral_NoSound));

    private IEnumerator LongMountRoutine(CharacterBase reader)
    {
        // PlayExpression returns the seconds to wait; a reader without CharacterEmotions gives 0
        // and goes on to the effect.
        yield return Wait.Seconds(reader.Get<CharacterEmotions>()?.PlayExpression(ExpressionType.Talk) ?? 0);
        yield return StartRoutine(ShortMountRoutine(reader));
    }

    private IEnumerator ShortMountRoutine(CharacterBase reader)
    {
        FallSilent(reader);
        PlaySoundOwn();
        PlayParticlesOwn();
        reader.Decision<MagicSizeDecisionType>()?.AddSizeEffect(m_EffectDirection);
        yield return null;
    }
}
