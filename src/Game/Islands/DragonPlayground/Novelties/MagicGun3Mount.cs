/*
 * Crossfades the gun between its run and idle clips and switches its particles along with them,
 * whenever MagicGunMount reports that it is held or let go.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A magic gun that whirs and showers particles.</summary>
public class MagicGun3Mount : MagicGunMount
{
    private const float FadeSeconds = 0.5f;

    public ClipPlayer m_Animation = null!;
    public string m_IdleName = "";
    public string m_RunName = "";
    public Node m_Particles = null!;

    /// <summary>
    /// Being shown again sets clip and particles afresh from whether the gun is mounted.
    /// </summary>
    public override void OnActivate() => ToggleAnim(IsMounted());

    public override void ToggleAnim(bool anim)
    {
        m_Animation.CrossFade(anim ? m_RunName : m_IdleName, FadeSeconds);
        m_Particles.SetEmitting(anim);
    }
}
