namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A seed rolls from its bag to a place beside or in front of it.</summary>
public class VikingsSeedDropPlacementModel : StandardGravityPlacementModel
{
    private const float Sideways = 0.7f;
    private const float Forwards = 0.42f;
    private const float Seconds = 0.4f;

    public override void Construct()
    {
        var way = new Vec2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)).Normalized;
        var start = OwnGamePosition;
        OwnGamePosition = start + new Vec3(Sideways * way.X, -Forwards * MathF.Abs(way.Y), 0);
        base.Construct();
        OwnGamePosition = start;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, Seconds, OwnDepth).Go();
    }
}
