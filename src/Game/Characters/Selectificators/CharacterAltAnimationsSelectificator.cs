namespace Marrowvale.Game.Characters;

/// <summary>Stills a character together with parts that move by themselves, such as wings and a tail.</summary>
public class CharacterAltAnimationsSelectificator : CharacterSelectificator
{
    public ClipPlayer[] m_Animations = [];

    public void AddAnimation(ClipPlayer animation) => m_Animations = [.. m_Animations, animation];

    public override void SetGui()
    {
        base.SetGui();
        SetPlaying(m_Animations, false);
    }

    public override void SetGame()
    {
        base.SetGame();
        SetPlaying(m_Animations, true);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetPlaying(m_Animations, true);
    }
}
