using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The welding pistol, and the base of every tool that works while it is held against a marked body.</summary>
public class BoilPistol : InteractableObject
{
    protected const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;

    private const float Range = 3;
    private const float FadeSeconds = 0.1f;

    /// <summary>The emitters below it spray while the tool works. Tools with a look of their own have none.</summary>
    public Node? m_ParticlesTransform;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];
    private readonly HashSet<PhysicsBody> m_Bodies = [];
    private AudioElement? m_Audio;

    public bool IsWorking => m_Pressed && m_Bodies.Count > 0;

    public override void OnCreate()
    {
        base.OnCreate();
        Track(PhysicsBodyType.BubblesTarget, PhysicsBodyType.BubblesSource);
        PrepareSound(VikingSounds.Welding);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DynamicSimulations.ForEach(simulation => simulation.Create(mousePosition.XY, Node));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_DynamicSimulations.ForEach(simulation => simulation.Stop(mousePosition.XY, Node));
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        foreach (var simulation in m_DynamicSimulations)
        {
            simulation.Update(mousePosition.XY);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.Node.Has<BoilPistolMarker>())
        {
            m_Bodies.Add(p);
            Refresh();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Bodies.Remove(p))
        {
            Refresh();
        }
    }

    public override void PostLoad() => Refresh();

    public override void OnTearDown() => m_DynamicSimulations.ForEach(simulation => simulation.Clear());

    /// <summary>Shows the tool at work or at rest.</summary>
    public virtual void Refresh()
    {
        StaticRunChilds<ParticleEmitter>(
            m_ParticlesTransform ?? Node,
            emitter => Misc.EnableEmission(emitter, IsWorking)
        );
        m_Audio?.Pause(!IsWorking);
    }

    protected void Track(PhysicsBodyType targets, PhysicsBodyType source) =>
        m_DynamicSimulations.Add(new(targets, source, onlySelfTracking: false, Range));

    protected void PrepareSound(SoundType loop) =>
        m_Audio = Node.PrepareLoop(loop, new PauseStopTime(FadeSeconds), new VolumeTime(FadeSeconds));

    /// <summary>Plays the tool's strokes while it works, and else holds it at the start of one.</summary>
    protected void ShowStrokes(ClipPlayer player, string clip)
    {
        if (IsWorking)
        {
            player.Play();
            return;
        }

        player.Sample(clip, 0);
        player.Stop();
    }
}

/// <summary>Marks a body that the shipyard's hand tools work on.</summary>
public class BoilPistolMarker : Component;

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

/// <summary>A hammer that knocks away for as long as it is held against a ship.</summary>
public class HammerOnShip : BoilPistol
{
    public const string Clip = "Hammer_Ship";

    public ClipPlayer m_Animation = null!;

    public override void OnCreate() => Track(Contact, Contact);

    public override void Refresh() => ShowStrokes(m_Animation, Clip);
}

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

/// <summary>The rotary saw: its blade spins under a finger, and screams when it bites.</summary>
public class VikingsRotSaw : BoilPistol
{
    public ClipPlayer m_Animation = null!;

    public override void OnCreate()
    {
        Track(Contact, Contact);
        PrepareSound(VikingSounds.SawRun);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Stop();
    }
}
