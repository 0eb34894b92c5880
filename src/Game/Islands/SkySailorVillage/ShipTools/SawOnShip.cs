namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A hand saw that goes to and fro for as long as it is held against a ship.</summary>
public class SawOnShip : BoilPistol
{
    public const string Clip = "Saw_Ship";

    public ClipPlayer m_Animation = null!;
    public ParticleEmitter m_Particle = null!;

    private AudioElement? m_SawAudio;

    public override void OnCreate() => Track(Contact, Contact);

    public override void Init()
    {
        base.Init();
        m_SawAudio = Node.PrepareLoop(VikingSounds.SawSwing);
    }

    public override void Refresh()
    {
        m_SawAudio?.Pause(!IsWorking);
        Misc.EnableEmission(m_Particle, IsWorking);
        ShowStrokes(m_Animation, Clip);
    }
}
