namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A pinwheel that spins faster and slower as the wind comes and goes.</summary>
public class GardensWindCatcher : AdvancedBehaviour_Old
{
    private const float FewestTurnsPerSecond = 0.2f;
    private const float FullTurn = 360;

    private RandomHermite? m_Hermite;
    private float m_Angle;

    public override void OnFrame()
    {
        m_Hermite ??= new RandomHermite(2, 5);
        m_Hermite.AddTime(Clock.Delta);
        m_Angle = (m_Angle + (m_Hermite.GetPosition() + FewestTurnsPerSecond) * FullTurn * Clock.Delta) % FullTurn;
        Node.LocalAngles = new(0, 0, m_Angle);
    }
}
