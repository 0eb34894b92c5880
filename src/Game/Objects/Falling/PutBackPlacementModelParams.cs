namespace Marrowvale.Game.Objects;

/// <summary>
/// How a thing lay that was only tapped. The finger has lifted it a little, and falling from there it would creep up
/// the ground.
/// </summary>
public class PutBackPlacementModelParams(Vec3 position, Vec3 angles) : PlacementModelBaseParams
{
    public Vec3 Position = position;
    public Vec3 Angles = angles;
}
