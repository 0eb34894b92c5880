namespace Marrowvale.Game.Islands.Castle.Battlements.Tower;

/// <summary>The states of the clock's fairy, who hovers wherever she is let go.</summary>
public class FairyBehaviourModel : LeviathandCharacterBehaviourModel
{
    public const string ClockLeave = "ClockLeave";

    public FairyBehaviourModel() => Add(ClockLeave, typeof(FairyClockLeavePlacementModel));
}
