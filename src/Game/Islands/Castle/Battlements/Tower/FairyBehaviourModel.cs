namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of the clock's fairy, who hovers wherever she is let go.</summary>
public class FairyBehaviourModel : LeviathandCharacterBehaviourModel
{
    public const string ClockLeave = "ClockLeave";

    public FairyBehaviourModel() => Add(ClockLeave, typeof(FairyClockLeavePlacementModel));
}
