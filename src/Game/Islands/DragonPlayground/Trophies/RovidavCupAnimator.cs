/*
 * Switches a trophy between its show and its resting look. Once m_Taken is set it stays set, so
 * later grabs do not start the fade again, and each activation puts the resting look back.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The rays, sparkles and swaying of a trophy that nobody has taken yet.</summary>
public class RovidavCupAnimator : InteractableObject
{
    public const string FlyClip = "CupFly";
    public const string IdleClip = "CupIdle";

    private const float FadeSeconds = 0.5f;

    public ClipPlayer m_FlyAnimation = null!;
    public Node m_CupParticles = null!;
    public Node m_CupRays = null!;

    private bool m_Taken;

    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Taken)
        {
            SetAnimation(false);
        }
    }

    /// <summary>
    /// A loaded cup counts as taken, whether or not it had been grabbed before the save.
    /// </summary>
    public override void PostLoad()
    {
        m_Taken = true;
        SetAnimation(false);
    }

    public void Taken()
    {
        if (!m_Taken)
        {
            m_Taken = true;
            SetAnimation(false);
        }
    }

    public void SetAnimation(bool e)
    {
        m_CupRays.SetActive(e);
        m_CupParticles.SetEmitting(e);
        m_FlyAnimation.CrossFade(e ? FlyClip : IdleClip, FadeSeconds);
    }
}
