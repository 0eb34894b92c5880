namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A hose's end that goes back to its hook, and rests there.</summary>
public class TubeBackPlacementModel : PlacementModelBase
{
    private const float UnitsPerSecond = 7;

    public override void Construct()
    {
        base.Construct();
        var node = GetTransform();
        TweenAdaptive
            .Begin(node)
            .Stop()
            .LocalPosition(Vec3.Zero, node.LocalPosition.XY.Length / UnitsPerSecond)
            .FinishMethod(() => RunChilds<PhysicsBody>(body => body.Refresh()))
            .Go();
    }
}
