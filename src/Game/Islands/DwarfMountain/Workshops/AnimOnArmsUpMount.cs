namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A thing that opens while a character holds it up.</summary>
public class AnimOnArmsUpMount : ArmsUpMount
{
    public OptiTwoStateAnimation m_Anim = null!;
    public ParticleEmitter? m_AnimParticles;
    public SoundType m_AnimSound = CastleSounds.Null;

    /// <summary>The hand may pair with it only after this, so its place in the tree tells.</summary>
    public override void PostLoad() => ToggleAnim(GetTrigger() != null, fast: true);

    public override void OnMounted(CharacterTrigger trigger)
    {
        base.OnMounted(trigger);
        ToggleAnim(true, fast: false);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        ToggleAnim(false, fast: false);
    }

    public void ToggleAnim(bool direction, bool fast)
    {
        m_Anim.Play(direction, fast);
        if (!fast)
        {
            m_AnimParticles.OrNull()?.Play();
            Node.PlaySound(m_AnimSound);
        }
    }
}
