namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Stretches a tree's crown a little as it moves, so that its leaves seem to rustle.</summary>
public class GardensTreeScale : AdvancedBehaviour_Old
{
    private const float Stretch = 0.02f;
    private const float RadiansPerUnit = 10;

    /// <summary>Where the crown rests.</summary>
    public Node m_Transform = null!;

    public override void OnFrame()
    {
        var phase = (Node.Position - m_Transform.Position) * RadiansPerUnit;
        Node.LocalScale = new(1 + Stretch * MathF.Sin(phase.X), 1 + Stretch * MathF.Sin(phase.Y), 1);
    }
}
