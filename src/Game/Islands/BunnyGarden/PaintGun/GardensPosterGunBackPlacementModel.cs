/*
 * Slides its node to local (x, 0, 0) in |y| / 7 seconds, so a y of -3.5 takes half a second, then
 * refreshes the bodies beneath it.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The paint gun slides straight back onto its rail.</summary>
public class GardensPosterGunBackPlacementModel : PlacementModelBase
{
    private const float Speed = 7;

    public override void Construct()
    {
        var place = GetTransform().LocalPosition;
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(new(place.X, 0, 0), MathF.Abs(place.Y) / Speed)
            .FinishMethod(() => RunChilds<PhysicsBody>(body => body.Refresh()))
            .Go();
    }
}
