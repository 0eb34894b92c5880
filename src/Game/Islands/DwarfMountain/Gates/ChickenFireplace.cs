namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The fire under the spit, over which the roast sizzles from a blaze until it is down to embers.</summary>
public class ChickenFireplace : Fireplace
{
    private const float FadeSeconds = 1.5f;

    public ParticleEmitter m_Particles = null!;

    private AudioElement? m_BakeAudio;

    public override void Init()
    {
        m_BakeAudio = Node.PrepareLoop(CastleSounds.Floor2.BakingLoop, new PauseStopTime(FadeSeconds));
        base.Init();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_BakeAudio?.Pause(true);
    }

    public override void ChangeFireLevel(int level)
    {
        base.ChangeFireLevel(level);
        if (level is Embers or Blaze)
        {
            m_BakeAudio?.Pause(level == Embers);
            Misc.EnableEmission(m_Particles, level == Blaze);
        }
    }
}

/// <summary>The spit's crank: the roast stands still for as long as a finger holds it.</summary>
public class ChickenAnimationHandle : InteractableObject
{
    public const string Clip = "ChickenRotate";

    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation[Clip]?.Speed = 0;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation[Clip]?.Speed = 1;
    }
}
