namespace Marrowvale.Content.Map;

/// <summary>Swings a boat that is drawn facing right round to the way it is going.</summary>
internal sealed class FacesItsWay : Component
{
    private const float TurnsPerSecond = 2.5f;

    private float _lastX;

    public override void OnLateFrame()
    {
        var x = Node.Position.X;
        var scale = Node.LocalScale;
        var facing = MathF.CopySign(scale.Y, x - _lastX);
        Node.LocalScale = scale.WithX(Maths.MoveTowards(scale.X, facing, 2 * scale.Y * TurnsPerSecond * Clock.Delta));
        _lastX = x;
    }
}
