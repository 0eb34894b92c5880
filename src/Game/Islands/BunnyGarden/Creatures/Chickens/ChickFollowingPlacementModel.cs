using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick keeps near its hen, each at a spot of its own, but leaves her for a seed.</summary>
public abstract class ChickFollowingPlacementModel : VikingsChickenChildAutoPlacementModel
{
    protected const int StepsPerTarget = 5;

    private const int StepsPerSeedSearch = 6;
    private const float Nearest = 1;
    private const float Farthest = 2;
    private const float Flattening = 0.3f;

    /// <summary>Where the hen was when the chick last chose a spot.</summary>
    protected Vec2 m_MasterPosition;

    public override void FixedUpdate()
    {
        var step = AdvancedTime.Instance.m_FixedFrame + m_Hash;
        if (step % StepsPerSeedSearch == 0 && InterruptWithFood(Chick, TakeSeed))
        {
            return;
        }

        if (GroundPath.Instance != null)
        {
            Follow(step);
        }
    }

    public override void EndPointReached() => this.PlayChickClip(AnimalSteps.IdleClip);

    protected abstract void Follow(int step);

    protected void RunNear(Vec2 hen)
    {
        // Her point may be gone for a few steps before the chick looks, and zero is the island's far corner.
        if (hen == Vec2.Zero)
        {
            return;
        }

        m_MasterPosition = hen;
        RunTo(PlaceNear(hen));
    }

    private static Vec2 PlaceNear(Vec2 hen)
    {
        var away = Vectors.Rotate(new Vec2(Rng.Range(Nearest, Farthest), 0), Rng.Range(0f, 360f));
        return GroundPath.Instance.GetNearestAdvPosition(hen + new Vec2(away.X, Flattening * away.Y)).Position;
    }
}
