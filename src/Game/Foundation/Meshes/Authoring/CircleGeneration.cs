namespace Marrowvale.Game.Foundation;

/// <summary>Lays out the corners of a regular polygon as children, counter-clockwise round the unit circle.</summary>
public class CircleGeneration : Component
{
    public int m_Count;

    public void Generate()
    {
        for (var i = 0; i < m_Count; i++)
        {
            _ = new Node($"{i}", Node) { LocalPosition = Vec2.FromAngle(360f * i / m_Count) };
        }
    }
}
