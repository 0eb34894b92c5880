namespace Marrowvale.Game.Characters;

/// <summary>Stills a character, who keeps the pose of whatever act it was in.</summary>
public class CharacterSelectificator : AnimatorBasedSelectificator
{
    protected override void TakeTrayPose() => IdleUnlessOccupied();
}
