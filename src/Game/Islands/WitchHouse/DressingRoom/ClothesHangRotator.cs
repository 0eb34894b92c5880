namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The spinning clothes rack, whose hangers fly outwards the faster it turns.</summary>
public class ClothesHangRotator : BabyBedToys
{
    private const float CatchUpPerSecond = 5;
    private const float SwingPerUnit = 2;

    public Node[] m_Transforms = [];
    public Node m_Center = null!;

    /// <summary>The speed that the hangers have caught up with.</summary>
    public float m_NormDif;

    public override void UpdateMade(float speed)
    {
        base.UpdateMade(speed);
        foreach (var hanger in m_Transforms)
        {
            m_NormDif = Maths.MoveTowards(m_NormDif, speed, CatchUpPerSecond * Clock.Delta);
            var outwards = hanger.Position.X - m_Center.Position.X;
            hanger.LocalAngles = new(0, 0, MathF.Abs(m_NormDif) * SwingPerUnit * outwards);
        }
    }
}

/// <summary>Marks a hook of the spinning clothes rack.</summary>
public class ClothesHangHookAngle : Component;
