/*
 * Brings both kinds of motion to rest for the tray and restarts them for the world. The idle pose
 * is requested before the animators are disabled, and ResetState itself restarts only the clips.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Stills any creature, whether an animator, clip players or both move it.</summary>
public class UniversalCharacterSelectificator : SelificatorBase
{
    public ClipPlayer[] m_Animations = [];

    public override void SetGui()
    {
        IdleUnlessOccupied();
        EnableAnimators(false);
        SetGuiUniversal();
        SetPlaying(m_Animations, false);
    }

    public override void SetGame()
    {
        SetPlaying(m_Animations, true);
        EnableAnimators(true);
        SetGameUniversal();
    }

    public override void ResetState()
    {
        base.ResetState();
        SetPlaying(m_Animations, true);
    }
}
