/*
 * Carries out the snake dragon's effects when its clips reach their key frames. AnimationKeyFrame
 * sends each key to a method; the quake and the fire only set timers there, which OnFrame then
 * runs down through Shake and Burn, and both can run at once. Init must come first, since it finds
 * the two registries and records the flames' full rates that Burn scales. The shower has no timer:
 * it runs from StartShower until EndShower or DestroyWater, and only EndShower leaves the
 * prisoners wet.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What the snake dragon does to its island: quake, fire, a rattled cage and a shower for the prisoners.</summary>
public class SnakeDragonLogicOutside : InteractableObject
{
    private const float QuakeSeconds = 1;
    /// <summary>
    /// Multiplied by the seconds left, so it is the full height only because a quake starts with
    /// one second.
    /// </summary>
    private const float QuakeHeight = 0.3f;
    /// <summary>
    /// Half the strength per second makes each fade last two seconds.
    /// </summary>
    private const float FireFadePerSecond = 0.5f;
    private const float FireVolume = 6;
    private const float RattleDelay = 0.2f;

    /// <summary>The ground that shakes; each piece rests at its parent's origin.</summary>
    public Node[] m_QuakeTransforms = [];
    public ParticleEmitter m_QuakeParticles = null!;
    public ParticleEmitter[] m_FireParticles = [];
    public ClipPlayer m_PrisonAnimation = null!;
    public ParticleEmitter[] m_PrisonParticles = [];
    public Node m_PrisonHubTransform = null!;
    public Node m_WaterParticles = null!;
    /// <summary>
    /// Under 4 seconds the flames never reach full rate: a length of 3 peaks at about 1.5 * 0.5 =
    /// 0.75.
    /// </summary>
    public float m_FireLength = 8;

    /// <summary>
    /// Burn looks up each emitter here, so one added to m_FireParticles after Init would throw.
    /// </summary>
    private readonly Dictionary<ParticleEmitter, float> m_FireInitialParticles = [];
    private readonly List<BehaviourModelBase> _shakenThings = [];
    private readonly List<StaticPosition> _shakenProps = [];
    private float m_QuakeTime;
    /// <summary>
    /// The phase of the shaking. It is not reset, so a new quake goes on from where the last one
    /// stopped.
    /// </summary>
    private float m_SinTime;
    private float m_FireTime;
    private float m_FireInTime;
    private AudioElement? m_FireAudio;
    private AudioElement? m_WaterAudio;
    private AudioElement? m_DrinkAudio;

    public SnakeDragonRegistrator m_SnakeIslandReg { get; private set; } = null!;
    public SnakeDragonLairRegistrator m_SnakeLairReg { get; private set; } = null!;

    // The rates are read here and not in the first frame, which can come twice and would then find a dying fire's.
    public override void Init()
    {
        base.Init();
        m_FireAudio = Node.PrepareLoop(CastleSounds.FireLoop, new Volume(FireVolume));
        m_SnakeIslandReg = RegisterManager.Find<SnakeDragonRegistrator>()!;
        m_SnakeLairReg = RegisterManager.Find<SnakeDragonLairRegistrator>()!;
        Misc.EnableEmission(m_QuakeParticles, false);
        foreach (var flames in m_FireParticles)
        {
            m_FireInitialParticles[flames] = flames.Rate;
            Misc.EnableEmission(flames, false);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Spout(false);
    }

    public override void AnimationKeyFrame(string key)
    {
        switch (key)
        {
            case SnakeDragonKeys.Quake:
                DoEarthQuake();
                break;
            case SnakeDragonKeys.Fire:
                DoFire();
                break;
            case SnakeDragonKeys.FireDestroy:
                DoFireDestroy();
                break;
            case SnakeDragonKeys.PrisonQuake:
                DoPrison();
                break;
            // The loop is prepared on first use, then only paused and resumed.
            case SnakeDragonKeys.WaterGetStart:
                (m_DrinkAudio ??= Node.PrepareLoop(CastleSounds.DrinkSound))?.Pause(false);
                break;
            case SnakeDragonKeys.WaterGetEnd:
                m_DrinkAudio?.Pause(true);
                break;
            // Opens the jaw ahead of the water; DestroyWater closes it again.
            case SnakeDragonKeys.WaterPreStart:
                Run<SnakeDragonNeckCenter>(neck => neck.OpenJaw());
                break;
            case SnakeDragonKeys.WaterStart:
                StartShower();
                break;
            case SnakeDragonKeys.WaterEnd:
                EndShower();
                break;
        }
    }

    public override void OnFrame()
    {
        if (m_QuakeTime > 0)
        {
            Shake();
        }

        if (m_FireTime > 0)
        {
            Burn();
        }
    }

    /// <summary>
    /// A call during a quake sets the timer back to a full second and does not add to it.
    /// </summary>
    public void DoEarthQuake()
    {
        m_QuakeTime = QuakeSeconds;
        Misc.EnableEmission(m_QuakeParticles, true);
        // GetSnappedCharacters builds a new list, so releasing guests inside the loop does not
        // disturb it. A guest may be held by a Snapper or a Mount, so both are let go.
        foreach (var guest in m_SnakeIslandReg.GetSnappedCharacters())
        {
            guest.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ReleaseForced());
            guest.Run<Mount>(mount => mount.GetTrigger()?.UnMountForcedAll());
        }

        Node.PlaySound(VikingSounds.GroundThud);
    }

    public void DoFire()
    {
        m_FireTime = m_FireLength;
        m_FireInTime = 0;
        foreach (var flames in m_FireParticles)
        {
            // Set before emission is turned on, so the flames grow from nothing and do not start
            // at an old rate.
            flames.Rate = 0;
            Misc.EnableEmission(flames, true);
        }

        m_FireAudio?.Pause(false);
        foreach (var character in m_SnakeIslandReg.GetCharacters())
        {
            character.RunChilds<WetEffect>(wet => wet.SetOn(false));
        }
    }

    /// <summary>The fire harms nothing.</summary>
    public void DoFireDestroy() { }

    /// <summary>
    /// The last step of Burn can take the timer below zero, hence the comparison with less than or
    /// equal.
    /// </summary>
    public bool CanDoFire() => m_FireTime <= 0;

    public void DoPrison()
    {
        // Stopping first makes the clip start over if it is still playing.
        m_PrisonAnimation.Stop();
        m_PrisonAnimation.Play();
        foreach (var effect in m_PrisonParticles)
        {
            effect.Stop();
            effect.Play();
        }

        Node.PlaySound(ForestSounds.Floor2.Vulcano);
        Node.PlaySound(ForestSounds.Floor1.SkullDown, RattleDelay);
        foreach (var face in m_PrisonHubTransform.GetAllBelow<CharacterEmotions>())
        {
            // A cooldown could otherwise hold the expression back. Each face draws its own delay,
            // so the prisoners do not all react at once.
            face.ClearCoolDowns();
            face.PlayExpressionDelayed(ExpressionType.Mad, Rng.Range(0.5f, 2f));
        }
    }

    /// <summary>
    /// Can be called with no water running: a loop that was never prepared is null and is skipped.
    /// </summary>
    public void DestroyWater()
    {
        m_DrinkAudio?.Pause(true);
        m_WaterAudio?.Pause(true);
        Run<SnakeDragonNeckCenter>(neck => neck.CloseJaw());
        Spout(false);
    }

    private void Spout(bool on) =>
        StaticRunChilds<ParticleEmitter>(m_WaterParticles, jet => Misc.EnableEmission(jet, on));

    private void StartShower()
    {
        Spout(true);
        StaticRunChilds<CharacterEmotions>(
            m_PrisonHubTransform,
            face => face.PlayExpressionDelayed(ExpressionType.Wow, Rng.Range(1f, 3f))
        );
        (m_WaterAudio ??= Node.PrepareLoop(CastleSounds.WaterLoop))?.Pause(false);
    }

    private void EndShower()
    {
        // The water is stopped before the prisoners are wetted and lose their bubbles. This
        // reaches whoever is below the hub now, so a character taken out during the shower stays
        // dry.
        DestroyWater();
        StaticRunChilds<WetEffect>(m_PrisonHubTransform, wet => wet.SetOn(true));
        StaticRunChilds<BubblesEffect>(m_PrisonHubTransform, patches => patches.RemoveAllEntities());
    }

    private void Shake()
    {
        m_QuakeTime -= Clock.Delta;
        m_SinTime += Rng.Range(10f, 70f) * Clock.Delta;
        if (m_QuakeTime <= 0)
        {
            Misc.EnableEmission(m_QuakeParticles, false);
        }

        // The swing shrinks with the time left: at 0.5 seconds it is at most 0.5 * 0.3 = 0.15. The
        // last frame is held at zero, which puts the ground back exactly at its origin.
        var offset = MathF.Max(m_QuakeTime, 0) * QuakeHeight * MathF.Sin(m_SinTime);
        foreach (var piece in m_QuakeTransforms)
        {
            piece.LocalPosition = new(0, offset);
            // Gathered anew for each piece and frame, so things that arrive during the quake are
            // included. They are refreshed only after the piece has moved.
            _shakenThings.Clear();
            _shakenProps.Clear();
            piece.CollectBelow(_shakenThings);
            piece.CollectBelow(_shakenProps);
            _shakenThings.ForEach(MovingColliderRefresh.KeepResting);
            _shakenProps.ForEach(prop => prop.RefreshByLocalPosition());
        }
    }

    private void Burn()
    {
        m_FireTime -= Clock.Delta;
        m_FireInTime += Clock.Delta;
        // With a length of 8, one second in uses the elapsed 1 and gives 0.5; at five seconds the
        // remaining 3 gives 1.5, clamped to 1; at seven the remaining 1 gives 0.5 again.
        var fromNearerEnd = m_FireTime < m_FireLength / 2 ? m_FireTime : m_FireInTime;
        var strength = Maths.Clamp01(fromNearerEnd * FireFadePerSecond);
        foreach (var flames in m_FireParticles)
        {
            flames.Rate = strength * m_FireInitialParticles[flames];
        }

        // The rates are left at zero here; the next fire scales them up again from the recorded
        // ones.
        if (m_FireTime <= 0)
        {
            m_FireAudio?.Pause(true);
            Array.ForEach(m_FireParticles, flames => Misc.EnableEmission(flames, false));
        }
    }
}

/// <summary>The key frames by which the snake dragon's clips set things off.</summary>
public static class SnakeDragonKeys
{
    /// <summary>
    /// These values are compared exactly, case included, with the key that AnimationKeyFrame
    /// receives, so a changed value no longer matches a clip that sends the old one.
    /// </summary>
    public const string Quake = "Quake";
    public const string Fire = "Fire";
    public const string NoFire = "NoFire";
    public const string FireDestroy = "FireDestroy";
    public const string PrisonQuake = "PrisonQuake";
    public const string WaterGetStart = "WaterGetStart";
    public const string WaterGetEnd = "WaterGetEnd";
    public const string WaterPreStart = "WaterPreStart";
    public const string WaterStart = "WaterStart";
    public const string WaterEnd = "WaterEnd";
    public const string Sleep1 = "Sleep1";
    public const string Sleep2 = "Sleep2";
    public const string Screem = "Screem";
}
