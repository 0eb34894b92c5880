/*
 * Switches a flower's clip between two states: SetGui turns its playing off, and SetGame starts
 * the named clip and lets activation start it too.
 */
namespace Marrowvale.Game.Props;

/// <summary>Stills a living flower.</summary>
public class MagicFlowerSelectificator : SelificatorBase
{
    public string m_AnimationName = "";
    public ClipPlayer m_Animation = null!;

    public override void SetGui()
    {
        SetPlaying([m_Animation], false);
        SetGuiUniversal();
    }

    public override void SetGame()
    {
        m_Animation.PlaysOnActivate = true;
        m_Animation.Play(m_AnimationName);
        SetGameUniversal();
    }
}
