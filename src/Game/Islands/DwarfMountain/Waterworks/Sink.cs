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

/// <summary>The dwarfs' washbasin, whose handle turns with a squeak.</summary>
public class DwarfBedroom_Sink : Sink
{
    public const string HandleClip = "DwarfBedroom_WaterTap";

    public ClipPlayer m_Anim = null!;

    public override void TogglePouring()
    {
        base.TogglePouring();
        if (!m_Anim.IsPlaying(HandleClip))
        {
            m_Anim.Play();
            Node.PlaySound(m_IsOpen ? CastleSounds.Floor3.HandleSqueakOpen : CastleSounds.Floor3.HandleSqueakClose);
        }
    }
}

/// <summary>A fountain in the shape of a griffin's head, whose beak opens with the water.</summary>
public class GryphSinkWaterPipe : WaterStream
{
    public OptiTwoStateAnimation m_Anim = null!;
    public ParticleEmitter m_WaterFlowFX = null!;

    public override void SetPouring(bool value, bool silent)
    {
        base.SetPouring(value, silent);
        m_Anim.Play(value, silent);
        m_WaterFlowFX.Emitting = value;
        if (!silent)
        {
            Node.PlaySound(CastleSounds.Floor3.HandleSqueakClose);
        }
    }
}
