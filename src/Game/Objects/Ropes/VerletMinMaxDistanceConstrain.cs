namespace Marrowvale.Game.Objects;

/// <summary>Keeps two atoms, pinned or not, between a least and a greatest distance.</summary>
public class VerletMinMaxDistanceConstrain : VerletDistanceConstrain
{
    public float m_Min;
    public float m_Max;

    public override void FixedProcess(float scale) =>
        Shorten(Length - Maths.Clamp(Length, m_Min * scale, m_Max * scale), moveA: true, moveB: true);
}
