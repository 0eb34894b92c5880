namespace Marrowvale.Game.WorldMap;

/// <summary>The wing beat of a bird as seen in one direction of flight.</summary>
public class BirdSpriteContainer : Component
{
    private const float FramesPerSpeed = 10;
    private const int NoFrame = -1;

    public Sprite[] m_Sprites = [];

    private SpriteView? m_Renderer;
    private float m_Speed;
    private float m_Time;
    private int m_LastFrame = NoFrame;

    public void SetRenderer(SpriteView r) => m_Renderer = r;

    public void SetSpeed(float s) => m_Speed = s;

    public void Activate() => m_LastFrame = NoFrame;

    /// <summary>Called by the bird: the container's own node is inactive.</summary>
    public override void OnFrame()
    {
        m_Time = (m_Time + m_Speed * FramesPerSpeed * Clock.Delta) % m_Sprites.Length;
        var frame = Maths.Clamp((int)m_Time, 0, m_Sprites.Length - 1);
        if (frame != m_LastFrame)
        {
            m_Renderer?.Sprite = m_Sprites[frame];
            m_LastFrame = frame;
        }
    }
}
