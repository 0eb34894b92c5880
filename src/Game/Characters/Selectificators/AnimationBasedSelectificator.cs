namespace Marrowvale.Game.Characters;

/// <summary>Stills a creature that a clip player moves.</summary>
public class AnimationBasedSelectificator : SelificatorBase
{
    /// <summary>When missing, every player on the root.</summary>
    public ClipPlayer? m_Animation;

    private ClipPlayer[] Players => m_Animation == null ? GetAll<ClipPlayer>() : [m_Animation];

    public override void SetGui()
    {
        SetPlaying(Players, false);
        Array.ForEach(Players, player => player.Enabled = false);
        SetGuiUniversal();
    }

    public override void SetGame()
    {
        Array.ForEach(Players, player => player.Enabled = true);
        SetPlaying(Players, true);
        SetGameUniversal();
    }
}
