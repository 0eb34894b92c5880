namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A floppy blade, which swings when the sword is moved but keeps its shape through a fast turn.</summary>
public class VerletSwordDynamicSystem : DynamicVerletSystem
{
    private const float FastDegreesPerFrame = 3.5f;

    private float m_RotZ;

    public override void OnActivate()
    {
        base.OnActivate();
        OwnReset();
    }

    public override void OnFrame()
    {
        var turned = MathF.Abs(Node.Angles.Z - m_RotZ);
        m_RotZ = Node.Angles.Z;
        if (MathF.Min(turned, 360 - turned) < FastDegreesPerFrame)
        {
            base.OnFrame();
        }
        else
        {
            OwnReset();
        }
    }

    public void OwnReset()
    {
        Array.ForEach(m_Atoms, atom => atom.ResetMotionWithTransform());
        m_Position = Node.Position.XY;
    }
}
