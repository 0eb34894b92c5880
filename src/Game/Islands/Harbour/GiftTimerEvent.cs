namespace Marrowvale.Game.Islands.Harbour;

/// <summary>What a gift's timer can report.</summary>
public enum GiftTimerEvent
{
    ON_COMPLETE = 0,
    ON_TICK = 1,
}
