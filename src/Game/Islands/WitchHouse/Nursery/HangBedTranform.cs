namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Hangs a bed between the ends of its two ropes, the right way up even when they have crossed.</summary>
public class HangBedTranform : Component
{
    private const float NoLength = 1e-15f;

    public Node m_A = null!;
    public Node m_B = null!;

    /// <summary>Marks the side of the bed that is up.</summary>
    public Node m_C = null!;
    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public override void OnLateFrame()
    {
        var start = m_A.Position;
        var end = m_B.Position;
        var along = (end - start).XY;
        var fromMarker = ((start + end) / 2 - m_C.Position).XY;
        if (along.X * fromMarker.Y - along.Y * fromMarker.X > 0)
        {
            start = end;
            along = -along;
        }

        var degrees = along.Length < NoLength ? 0 : float.RadiansToDegrees(MathF.Atan2(along.Y, along.X));
        Node.Position = start;
        Node.LocalPosition = Node.LocalPosition.WithZ(m_InitialPosition.Z);
        Node.Angles = new(0, 0, degrees);
    }
}
