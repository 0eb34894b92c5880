namespace Marrowvale.Game.Characters;

/// <summary>For a movable seat, which looks the same in the tray.</summary>
public class CharSnapSelectificator : SelificatorBase;
