namespace Marrowvale.Game.Characters;

/// <summary>A local pose: where a hat's trigger must go, or where a node was before it was measured.</summary>
public class ControllPointResult
{
    public Vec3 Position;
    public Quat Rotation = Quat.Identity;
    public Vec3 Scale = Vec3.One;
    public Node? Parent;

    internal int SiblingIndex { get; init; }

    public void Pass(Node t)
    {
        t.LocalPosition = Position;
        t.LocalRotation = Rotation;
        t.LocalScale = Scale;
    }
}
