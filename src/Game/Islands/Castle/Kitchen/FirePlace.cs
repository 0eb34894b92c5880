/*
 * Keeps a fire's level between 0 and 2 and lets it fall by itself. SetIntensity is the only way to
 * change the level: it updates the look, the loop sound and the burn-out time, then starts a new
 * wait. PlayEffects raises the level by one for each log; the wait lowers it by one through
 * SetIntensity, which starts the next wait. Subclasses override SetIntensityLevelVisual to make
 * pots, walls and plates follow the fire.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A fire that grows with each log that it is fed, and dies down again when left alone.</summary>
public class FirePlace : SnapperHolderDestroy
{
    public const int HighestLevel = 2;

    private const float GrowSeconds = 0.5f;

    /// <summary>
    /// Indexed by level, so it needs HighestLevel + 1 entries.
    /// </summary>
    private static readonly float[] Volumes = [0.1f, 0.3f, 1];

    /// <summary>Its children "Fire_Lauzas", "Fire_Flame1" and "Fire_Flame2" are emitters.</summary>
    public Node m_Flames = null!;
    public ParticleEmitter? m_MomentalSparks;
    public ParticleEmitter m_Sparks = null!;
    public Node? m_GroundGlow;

    /// <summary>The seconds that each level lasts.</summary>
    public float m_BurnTime = 10;

    private AudioElement? m_FlameAudio;

    public int m_Intensity { get; private set; }

    /// <summary>
    /// The Clock time at which the level next falls; float.MaxValue once SetIntensity has put the
    /// fire out.
    /// </summary>
    public float m_BurnOutTime { get; private set; }

    public override void Init()
    {
        base.Init();
        // The loop has to exist before SetIntensity, which pauses it at level 0.
        m_FlameAudio = Node.PrepareLoop(CastleSounds.FireplaceBurn, new Volume(Volumes[0]));
        SetIntensity(0, silent: true);
    }

    /// <summary>Leaving the floor ended the wait for the fire to die down, so it starts anew.</summary>
    public override void OnActivate()
    {
        if (m_Intensity > 0)
        {
            m_Sparks.Play();
            // The deadline is kept, not renewed: a level set at time 40 to burn for 10 seconds has
            // 6 left on a return at 44.
            RestartWait();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        StopAllRoutines();
        SetIntensity(0, silent: true);
        // This does not shorten the wait that SetIntensity has just started, as its delay was
        // worked out when it began.
        m_BurnOutTime = 0;
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        // At level 2 the sum of 3 is clamped back to 2, but the log still counts, because the
        // burn-out time is renewed.
        SetIntensity(m_Intensity + 1, silent: false);
        m_MomentalSparks.OrNull()?.Play();
    }

    /// <summary>
    /// This runs on every SetIntensity call, even when the level stays the same, so overrides must
    /// cope with repeats.
    /// </summary>
    public virtual void SetIntensityLevelVisual(int level)
    {
        var burns = level > 0;
        TweenLocalScale.Begin(m_Flames, GrowSeconds, FlameScale(level));
        EnableFlame("Fire_Lauzas", burns);
        SafeRun(() => EnableFlame("Fire_Flame1", burns));
        SafeRun(() => EnableFlame("Fire_Flame2", burns));
        if (burns)
        {
            m_Sparks.Play();
        }
        else
        {
            m_Sparks.Stop();
        }

        m_GroundGlow.OrNull()?.SetActive(burns);
    }

    public void SetIntensity(int level, bool silent)
    {
        m_Intensity = Maths.Clamp(level, 0, HighestLevel);
        SetIntensityLevelVisual(m_Intensity);
        if (!silent)
        {
            m_FlameAudio?.SetParameter(new Volume(Volumes[m_Intensity]));
        }

        m_FlameAudio?.Pause(m_Intensity == 0);
        // At level 0 the delay becomes so long that the wait in effect never ends. Otherwise,
        // level 1 set at time 40 with m_BurnTime 10 falls at 50.
        m_BurnOutTime = m_Intensity == 0 ? float.MaxValue : Clock.Time + m_BurnTime;
        // Must come after the new burn-out time is set, since the delay is taken from it.
        RestartWait();
    }

    /// <summary>
    /// The delay is computed when this is called, not when the routine runs, so later changes to
    /// m_BurnOutTime need a new wait.
    /// </summary>
    public IEnumerator DecreaseStateAfterDelayMethod() =>
        Delayed(() => SetIntensity(m_Intensity - 1, silent: false), m_BurnOutTime - Clock.Time);

    private static Vec3 FlameScale(int level) =>
        level switch
        {
            0 => Vec3.One * 0.4f,
            1 => Vec3.One * 0.8f,
            2 => new(1.2f, 0.8f, 1.2f),
            _ => Vec3.One,
        };

    private void EnableFlame(string name, bool on) => Misc.EnableEmission(m_Flames[name].Get<ParticleEmitter>()!, on);

    private void RestartWait()
    {
        // Ends every routine of this object, including the wait that may be calling, so a subclass
        // cannot keep a routine of its own running across a level change.
        StopAllRoutines();
        StartRoutine(DecreaseStateAfterDelayMethod());
    }
}

/// <summary>The fire under the soup pot, which makes it boil and lights the wall behind it.</summary>
public class BigPotFire : FirePlace
{
    /// <summary>
    /// An alpha of about 0.37, so the wall keeps a faint light when the fire is out.
    /// </summary>
    private const float ColdGlow = 95 / 255f;

    public BigPotSnapperHolder? m_BigPot;

    /// <summary>A picture with a <see cref="TweenMaterialColor"/> that makes it flicker.</summary>
    public Node m_WallGlow = null!;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_BigPot.OrNull()?.SetAnimationToCrazy();
    }

    public override void SetIntensityLevelVisual(int level)
    {
        base.SetIntensityLevelVisual(level);
        m_BigPot.OrNull()?.SetIntensityLevelVisual(level);
        var flicker = m_WallGlow.Get<TweenMaterialColor>()!;
        // The flicker is switched off before the colour is set, so that it does not go on changing
        // the still glow.
        flicker.Enabled = level > 0;
        if (level < 1)
        {
            flicker.Colour = Rgba.White.WithAlpha(ColdGlow);
        }
    }
}

/// <summary>The fire under the bakery's oven.</summary>
public class Krosnis : FirePlace;

/// <summary>The stove: its two plates are hot for as long as its fire burns.</summary>
public class Virykle : FirePlace
{
    private const float GlowSeconds = 2;
    private const float GlowDelay = 2;
    private const float ResetSeconds = 0.01f;

    public Kaitlente m_HotL = null!;
    public Kaitlente m_HotR = null!;

    private bool m_Hot;

    public override void SetIntensityLevelVisual(int level)
    {
        base.SetIntensityLevelVisual(level);
        // The comparison with 0 binds first. Going from level 1 to 2 compares true with true and
        // returns; going from 1 to 0 compares true with false and cools the plates.
        if (m_Hot == level > 0)
        {
            return;
        }

        m_Hot = !m_Hot;
        FadeGlow(GlowSeconds);
        m_HotL.SetHotForBake(m_Hot);
        m_HotR.SetHotForBake(m_Hot);
    }

    public override void ResetState()
    {
        // The base reset sets level 0, which runs the override above and leaves m_Hot false, so
        // the fade below goes to alpha 0.
        base.ResetState();
        FadeGlow(ResetSeconds);
    }

    private void FadeGlow(float seconds)
    {
        var glow = Rgba.White.WithAlpha(m_Hot ? 1 : 0);
        TweenMaterialColor.Begin(m_HotL.Node, seconds, glow, GlowDelay);
        TweenMaterialColor.Begin(m_HotR.Node, seconds, glow, GlowDelay);
    }
}
