namespace Marrowvale.Game.Objects;

/// <summary>Passes a finger on to a fixed prop and lets it drag the camera too.</summary>
public class StandardStaticByPassPlacementModel : StandardStaticPlacementModelBase
{
    public override bool ByPassToCamera() => true;
}
