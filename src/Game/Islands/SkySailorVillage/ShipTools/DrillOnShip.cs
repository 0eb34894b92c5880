using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Makes a hand drill whine and throw shavings against a ship.</summary>
public class DrillOnShip : BoilPistol
{
    private const float BitingPitch = 1.2f;

    public Drill m_Drill = null!;
    public ParticleEmitter m_Particle = null!;

    public override void OnCreate() => Track(Contact, Contact);

    public override void Refresh()
    {
        Misc.EnableEmission(m_Particle, IsWorking);
        m_Drill.GetAudio()?.SetParameter(new AudioPitch(IsWorking ? BitingPitch : 1));
    }
}
