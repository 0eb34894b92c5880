namespace Marrowvale.Learning.Questions;

// Movements, fades and switches that motion clips make here.

/// <summary>Spins a node clockwise.</summary>
public sealed class BrindleRotateUtility : Component
{
    public Node target = null!;

    /// <summary>In degrees a second.</summary>
    public float Speed;

    public override void OnFrame() => target.Turn(new(0, 0, -Speed * Clock.Delta));
}
