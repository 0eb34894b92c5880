namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A tap whose stream is a container too, which gives only while the tap is open.</summary>
public class Sink : WaterStream
{
    public DataLiquidContainer m_TurnedOnData = null!;
    public DataLiquidContainer m_TurnedOffData = null!;

    public override void SetPouring(bool value, bool silent)
    {
        m_LiquidStream.Get<LiquidContainer>()?.SetParameters(value ? m_TurnedOnData : m_TurnedOffData);
        m_AudioLoop?.Pause(!value);
        if (value)
        {
            m_Flow.Play();
            StartFillIfNeeded();
        }
        else
        {
            m_Flow.Stop();
            StopAllRoutines();
        }
    }
}
