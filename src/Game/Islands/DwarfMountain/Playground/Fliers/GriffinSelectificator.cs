namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Stills the griffin's wings and crest too while it is in the tray.</summary>
public class GriffinSelectificator : AnimatorBasedSelectificator
{
    public ClipPlayer m_AltAnimation = null!;
    public ClipPlayer m_Hairs = null!;

    public override void ResetState()
    {
        base.ResetState();
        On(true);
    }

    public override void SetGui()
    {
        base.SetGui();
        On(false);
    }

    public override void SetGame()
    {
        base.SetGame();
        On(true);
    }

    public void On(bool a) => m_AltAnimation.Enabled = m_Hairs.Enabled = a;
}
