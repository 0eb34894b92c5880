namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Lets players hold the ball, but not the spectators.</summary>
public class RovidavBallMount : BodyMount
{
    public override bool CanBeMounted(CharacterTrigger ct) =>
        ct.GetParentObject()?.GetAbove<RovidavBallNotMountMarker>() == null && base.CanBeMounted(ct);
}
