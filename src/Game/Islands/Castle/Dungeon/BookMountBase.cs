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

    public void PlaySoundOwn() => PlayOwnSound();

    public void PlayParticlesOwn() => ShowOwnEffect();
}
