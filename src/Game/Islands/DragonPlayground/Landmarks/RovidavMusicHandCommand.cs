namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Passes an event of the music hand's clip on to the hand.</summary>
public class RovidavMusicHandCommand : Component
{
    public RovidavMusicHand m_Hand = null!;

    public void Signal() => m_Hand.Signal();
}
