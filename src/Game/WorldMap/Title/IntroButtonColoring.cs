namespace Marrowvale.Game.WorldMap;

/// <summary>Lets an event of the title's entrance set the play button's own animation going.</summary>
public class IntroButtonColoring : Component
{
    public ClipPlayer m_ButtonAnimation = null!;
    public int m_Index = 1;

    public void UpdateLastColor() => m_ButtonAnimation.Play();
}
