namespace Marrowvale.Game.Foundation;

/// <summary>Pushes the atom on its node for a while, and then less and less.</summary>
public class VerletImpuls : Component
{
    private const float FadePerSecond = 4;

    public Vec2 m_Direction;
    public float m_Time;

    private float m_Impuls;

    public void DoImpuls() => m_Impuls = 1;

    /// <summary>How long the next push keeps its full strength.</summary>
    public void SetTime(float seconds) => m_Time = seconds;

    public override void OnPhysicsStep()
    {
        if (m_Impuls <= 0)
        {
            return;
        }
        Get<VerletAtom>()!.Position += m_Direction * m_Impuls;
        if (m_Time < 0)
        {
            m_Impuls -= FadePerSecond * Clock.Delta;
        }
        else
        {
            m_Time -= Clock.Delta;
        }
    }
}
