namespace Marrowvale.Game.Objects;

/// <summary>The touch that starts an "InputDown" state.</summary>
public class DraggingPlaceModelParams(int index, Vec2 offset, bool centrise, float speed, PhysicsBody? body)
    : PlacementModelBaseParams
{
    public int FingerIndex = index;
    public Vec2 Offset = offset;
    public bool Centrise = centrise;
    public float Speed = speed;
    public PhysicsBody? Body = body;

    /// <summary>The session under which this finger owns what it holds.</summary>
    public string LockSession => $"Drag_Input_{FingerIndex}";
}
