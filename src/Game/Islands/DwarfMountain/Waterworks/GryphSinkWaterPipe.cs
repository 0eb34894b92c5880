namespace Marrowvale.Game.Islands.DwarfMountain;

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
