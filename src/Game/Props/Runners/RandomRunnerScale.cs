namespace Marrowvale.Game.Props;

/// <summary>Makes each runner a size of its own.</summary>
public class RandomRunnerScale : AdvancedBehaviour_Old
{
    /// <summary>The least and the greatest scale.</summary>
    public Vec2 m_SizeRange = Vec2.One;

    public override void OnFirstFrame() => Node.LocalScale = Vec3.One * Rng.Range(m_SizeRange.X, m_SizeRange.Y);
}
