namespace Marrowvale.Game.Creatures;

/// <summary>A winged character gliding on after a release.</summary>
public class LeviathanInertionCharacterGravityPlacementModel : LeviathanInertionGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();
}
