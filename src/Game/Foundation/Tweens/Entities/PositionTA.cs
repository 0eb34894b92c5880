namespace Tumbocraft.Services.Utils;

/// <summary>Moves the object to a world position.</summary>
public class PositionTA : PositionEntity<PositionTA>
{
    public Vec3 m_Position;

    protected override Vec3 Place
    {
        get => Node.Position;
        set => Node.Position = value;
    }

    public override void OnFirstFrameAfterGo() => m_Position = Node.Position;
}
