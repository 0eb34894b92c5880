/*
 * Accepts only snappers whose node has a character, and remembers that character from SnapSilent
 * until Release. SnapSilent also starts the particles, while the greeting waits for PlayEffects,
 * so a guest seated without effects gets particles but no expression.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A holder for characters only, which greets its guest with an expression and particles.</summary>
public class SnapperHolderCharacter : SnapperHolder
{
    private const float EmotionDelay = 0.3f;

    public ExpressionType m_Emotion;
    public ParticleEmitter[] m_SnapParticles = [];

    /// <summary>
    /// PlayEmotion skips the greeting while this is null, so SnapSilent has to run before
    /// PlayEffects.
    /// </summary>
    [Transient]
    public CharacterBase? m_SnappedCharacter;

    public override void ResetState()
    {
        base.ResetState();
        ToggleParticles(false);
    }

    public override void PostLoad()
    {
        // Switched off before the base call, so that particles turned on by a guest reseated
        // during that call stay on.
        ToggleParticles(false);
        base.PostLoad();
    }

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && snapper.Node.Has<CharacterBase>();

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        PlayEmotion();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ToggleParticles(false);
        m_SnappedCharacter = null;
    }

    public override void SnapSilent(Snapper snapper)
    {
        m_SnappedCharacter = snapper.Get<CharacterBase>();
        ToggleParticles(true);
    }

    public virtual void PlayEmotion()
    {
        // Neutral_NoSound here means that the holder gives no greeting.
        if (m_Emotion != ExpressionType.Neutral_NoSound && m_SnappedCharacter != null)
        {
            m_SnappedCharacter.Run<CharacterEmotions>(emotions =>
                emotions.PlayExpressionDelayed(m_Emotion, EmotionDelay)
            );
        }
    }

    public void ToggleParticles(bool on) => Array.ForEach(m_SnapParticles, emitter => Misc.EnableEmission(emitter, on));
}
