namespace Marrowvale.Content.Building;

/// <summary>The outline of a thing to pick up. The finger finds it as it is drawn, also when it lies, leans or is worn.</summary>
internal sealed class TurningPolygon : PhysicsPolygon
{
    private const float Unnoticed = 0.01f;

    private Vec2 _right;
    private Vec2 _up;

    public override void ConvertPolygon()
    {
        (_right, _up) = Axes;
        base.ConvertPolygon();
    }

    public override void Refresh()
    {
        var (right, up) = Axes;
        if (Vec2.Distance(right, _right) + Vec2.Distance(up, _up) > Unnoticed)
        {
            ConvertPolygon();
        }
        base.Refresh();
    }

    private (Vec2 Right, Vec2 Up) Axes => (Node.VectorToWorld(new(1, 0, 0)).XY, Node.VectorToWorld(new(0, 1, 0)).XY);
}
