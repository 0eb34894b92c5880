namespace Marrowvale.Game.Islands.Castle;

/// <summary>Keeps a rope taut between the catapult's arm and its winch.</summary>
public class CatapultRope : Component
{
    public Node m_Start = null!;
    public Node m_End = null!;
    public LineView m_Rope = null!;

    private readonly Vec3[] m_Positions = new Vec3[2];

    // Late, so that it follows the pose which the clip has just given to the arm.
    public override void OnLateFrame()
    {
        m_Positions[0] = m_Start.Position;
        m_Positions[1] = m_End.Position;
        m_Rope.SetPoints(m_Positions);
    }
}
