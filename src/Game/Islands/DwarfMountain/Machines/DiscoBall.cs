/*
 * Drives the spin, the sparkle drift, the brightness and the light beams from one eased number,
 * m_Speed, which runs between 0 and 1. A press only notes the time, and the release compares it
 * with LongestTap before it flips the state. SetOn picks the target speed and the tune, and
 * OnFrame then moves m_Speed towards that target. The music loops are prepared once and afterwards
 * only paused or resumed.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The disco ball: a short tap sets it spinning, with lights and the next of two tunes, or stops it.</summary>
public class DiscoBall : Simple2StateObjectWithActionDown
{
    private const float LongestTap = 0.2f;
    private const float Standstill = 0.0001f;
    private const float GreyAtRest = 0.85f;
    private const float FaintestBeam = 0.01f;
    private static readonly string[] Tunes =
    [
        MountainSounds.Floor2.DiscoBallMusic1,
        MountainSounds.Floor2.DiscoBallMusic2,
    ];

    public Node m_Rotator = null!;
    public ParticleEmitter m_Particles = null!;

    /// <summary>Carries the sparkles sideways.</summary>
    public Node m_SimulationSpace = null!;
    public float m_RotationSpeed;
    public float m_SimulationSpeed;
    public Drawable m_Renderer = null!;
    public Drawable m_LightsRenderer = null!;
    public float m_LightsIntensity;
    public Node m_AudioDestination = null!;
    private readonly List<AudioElement?> m_DiscoMusic = [];
    private float m_Speed;
    private float m_TargetSpeed;
    private float m_DownTime;
    private int m_MusicIndex;

    public override void Init()
    {
        base.Init();
        InitMusic();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Speed = 0;
        m_TargetSpeed = 0;
        // An audible switch-on adds one before it plays, so the first tap after a reset starts the
        // tune at index 1.
        m_MusicIndex = 0;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        m_DownTime = Clock.Time;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_Pressed = false;
        if (Clock.Time - m_DownTime < LongestTap)
        {
            SetOn(!m_On);
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        m_Particles.Emitting = m_On = on;
        m_TargetSpeed = on ? 1 : 0;
        if (silent)
        {
            SetMaterialColor(m_TargetSpeed);
        }
        else
        {
            Node.PlaySound(on ? MountainSounds.Floor2.DiscoBallOn : MountainSounds.Floor2.DiscoBallOff);
        }

        // The modulo below divides by the number of loops, so the list must be filled even when
        // SetOn runs before Init.
        InitMusic();
        if (on && !silent)
        {
            // With two tunes the index goes 0, 1, 0. A silent switch-on keeps the index as it is.
            m_MusicIndex = (m_MusicIndex + 1) % m_DiscoMusic.Count;
        }
        for (var i = 0; i < m_DiscoMusic.Count; i++)
        {
            m_DiscoMusic[i]?.Pause(!on || i != m_MusicIndex);
        }
    }

    public override void OnFrame()
    {
        // The step is at most Clock.Delta, so going from 0 to 1 takes a whole second, and a tap
        // halfway turns back from the present speed.
        m_Speed = Maths.MoveTowards(m_Speed, m_TargetSpeed, Clock.Delta);
        if (m_Speed > Standstill)
        {
            var step = Clock.Delta * m_Speed;
            m_Rotator.LocalAngles += Vec3.Up * (step * m_RotationSpeed);
            m_SimulationSpace.LocalPosition -= Vec3.Right * (step * m_SimulationSpeed);
            SetMaterialColor(m_Speed);
        }
    }

    private void InitMusic()
    {
        if (m_DiscoMusic.Count == 0)
        {
            m_DiscoMusic.AddRange(Tunes.Select(tune => m_AudioDestination.PrepareLoop(tune)));
        }
    }

    private void SetMaterialColor(float factor)
    {
        // A factor of 0.5 gives a grey of 0.925 and half of m_LightsIntensity. Beams at or below
        // FaintestBeam are not drawn.
        var grey = Maths.Lerp(GreyAtRest, 1, factor);
        var beams = m_LightsIntensity * factor;
        m_Renderer.Material!.Colour = new(grey, grey, grey, 1);
        m_LightsRenderer.Material!.Colour = Rgba.White.WithAlpha(beams);
        m_LightsRenderer.Enabled = beams > FaintestBeam;
    }
}
