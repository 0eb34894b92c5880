/*
 * Swings the node's local Y around zero on a sine wave, keeping X and setting Z to 0, from a
 * random phase so that neighbours don't move in step.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Bobs a thing on the map's waves.</summary>
public class MapUpDown : Component
{
    public float m_Amplitude = 0.08f;
    public float m_Speed = 2;

    private float m_Time;
    private Node m_Trs = null!;

    public override void OnCreate()
    {
        m_Trs = Node;
        m_Time = Rng.Range(0f, 30f);
    }

    public override void OnFrame()
    {
        m_Time += Clock.Delta * m_Speed;
        m_Trs.LocalPosition = new(m_Trs.LocalPosition.X, m_Amplitude * MathF.Sin(m_Time), 0);
    }
}
