namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A thrown super egg turns somersaults until it lands.</summary>
public class SuperEggDropPlacementModel : ObjectDropPlacementModel
{
    private const float DegreesPerSecond = 1080;

    /// <summary>It spins for as long as this is above 0.</summary>
    private float m_Rotate = 0.1f;
    private Node? m_Model;

    public override void Construct()
    {
        base.Construct();
        m_Model = m_Parent.FindInObjectScope("Model");
    }

    public override void Update()
    {
        base.Update();
        OwnGamePosition = GetTransform().Position.WithZ(m_Position.Z);
        if (m_Rotate > 0)
        {
            m_Rotate += DegreesPerSecond * Clock.Delta;
            m_Model?.LocalAngles = new(0, 0, m_Rotate);
        }
    }

    public override void FallFinished()
    {
        m_Rotate = float.MinValue;
        base.FallFinished();
    }

    public override void Destruct()
    {
        m_Model?.LocalAngles = Vec3.Zero;
        base.Destruct();
    }
}
