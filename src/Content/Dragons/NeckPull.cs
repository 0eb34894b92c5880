namespace Marrowvale.Content.Dragons;

/// <summary>Stretches a dragon's neck after the finger on its head, and gives the head somewhere to look.</summary>
internal sealed class NeckPull : InteractableObject
{
    private const float Reach = 0.75f;
    private const float LowestEnd = 0.35f;
    private const float AimPerPull = 1.5f;
    private const float Ease = 14;

    /// <summary>The way from the head to a target that leaves it level.</summary>
    private static readonly Vec2 Ahead = new(-1.3f, -1.05f);

    public Node Middle = null!;
    public Node End = null!;
    public Node Aim = null!;

    /// <summary>Where the head would be without the finger.</summary>
    public Node Rest = null!;

    private Vec2 _grabbed;
    private Vec2 _pull;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        _grabbed = Node.ToLocal(mousePosition).XY;
        _pull = Vec2.Zero;
        Bend();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        _pull = Vec2.Lerp(_pull, Node.ToLocal(mousePosition).XY - _grabbed, Ease * Clock.Delta);
        Bend();
    }

    private void Bend()
    {
        var end = Rest.LocalPosition.XY + Vectors.LimitVector(_pull, Reach);
        End.LocalPosition = end = new Vec2(end.X, MathF.Max(end.Y, LowestEnd));
        Middle.LocalPosition = end * new Vec2(0.4f, 0.55f);
        Aim.LocalPosition = end + Ahead + _pull * AimPerPull;
    }
}
