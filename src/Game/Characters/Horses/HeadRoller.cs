namespace Marrowvale.Game.Characters;

/// <summary>Rocks a head between two angles, in a rhythm that takes long to repeat.</summary>
public class HeadRoller : InteractableObject
{
    public Node m_Transform = null!;
    public float m_AutoMin;
    public float m_AutoMax;

    // The speeds of its two waves, in radians a second.
    public float m_S1Time;
    public float m_S2Time;

    [Transient]
    public bool m_Pause;

    public void Pause(bool p) => m_Pause = p;

    public override void ResetState()
    {
        base.ResetState();
        m_Pause = false;
    }

    public override void OnFrame()
    {
        if (m_Pause)
        {
            return;
        }

        var wave = MathF.Sin(Clock.Time * m_S1Time) * MathF.Sin(Clock.Time * m_S2Time);
        m_Transform.LocalAngles = new Vec3(0, 0, Maths.Lerp(m_AutoMin, m_AutoMax, wave * 0.5f + 0.5f));
    }
}
