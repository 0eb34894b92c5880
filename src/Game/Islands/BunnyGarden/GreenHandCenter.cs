namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The plant hand at the pool: it dips a pot of paint, and the water has that colour for a while.</summary>
public class GreenHandCenter : InteractableObject
{
    public const string GoInClip = "GreenHandGoIn";
    public const string IdleClip = "GreenHandIdle";
    public const string ThrowAwayClip = "GreenHandThrowAway";
    public const string ThrowKey = "GreenHandThrowAway";

    private const float ReachSeconds = 1;
    private const float StirSeconds = 2;
    private const float ColouringSpeed = 2;
    private const float ClearingSpeed = 1;
    private const float SqueakVolume = 0.8f;

    private static readonly (float Delay, float Pitch)[] Squeaks = [(0.5f, 0.9f), (0.9f, 1.2f)];

    public SnapperHolder m_Holder = null!;
    public SpriteView m_WaterSprite = null!;

    /// <summary>It keeps its own alpha.</summary>
    public SpriteView m_WaterSprite2 = null!;
    public ClipPlayer m_Animation = null!;
    public ParticleEmitter m_Particles1 = null!;
    public ParticleEmitter m_Particles2 = null!;
    public GroundSubLayerColor m_GroundLayer = null!;
    public WaterpoolColoringPositionHub m_Waterpool = null!;
    public Rgba m_OriginalColor;

    /// <summary>The colour that the water is turning to.</summary>
    public Rgba m_Color;
    public float m_UncolorTime = 20;

    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.WaterLoop);
    }

    public override void OnActivate() => StartRoutine(Delayed(TakeUpWork, 0));

    public override void OnDeactivate()
    {
        m_Audio?.Pause(true);
        ShowAtOnce(m_OriginalColor);
        m_GroundLayer.SetColor(m_OriginalColor);
    }

    public override void PostLoad() => StartRoutine(Delayed(TakeUpWork, 0));

    public override StateMicroSaveData? GetState() =>
        new UIntMicroSaveData { ValueUI = ColorConverter.Convert(m_Color) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is UIntMicroSaveData saved)
        {
            ShowAtOnce(ColorConverter.Convert(saved.ValueUI));
        }
    }

    public Rgba GetColor() => m_Color;

    public Rgba GetOriginalColor() => m_OriginalColor;

    public void Colorify(Rgba c)
    {
        Perform(GoInClip, this.HashKey(), reachable: false);
        m_Color = c;
        StopAllRoutines();
        StartRoutine(Colorify_Method1());
    }

    public void DropAway() => Perform(ThrowAwayClip, ThrowKey, reachable: false);

    public void EndMethod_GoIn() => Perform(IdleClip, this.HashKey(), reachable: true);

    public void EndMethod_ThrowAway() => Perform(IdleClip, ThrowKey, reachable: true);

    public void PassParticleColor(Rgba c)
    {
        Misc.SetStartColor(m_Particles1, c);
        Misc.SetStartColor(m_Particles2, c);
    }

    public void PassSpriteColor(Rgba c)
    {
        m_WaterSprite.Tint = c;
        m_WaterSprite2.Tint = c.WithAlpha(m_WaterSprite2.Tint.A);
    }

    private void Perform(string clip, string key, bool reachable)
    {
        m_Animation.Play(clip);
        Node.EnableBodies(reachable, key);
    }

    private void ShowAtOnce(Rgba colour)
    {
        PassParticleColor(m_Color = colour);
        PassSpriteColor(colour);
    }

    /// <summary>A change of floor ends the clips without their events, and may leave something in the palm.</summary>
    private void TakeUpWork()
    {
        EndMethod_GoIn();
        EndMethod_ThrowAway();
        if (m_Holder.GetAnySnappedSnapper() is not { } held)
        {
            return;
        }
        if (held.TryGet<Acrylics>(out var pot))
        {
            Colorify(pot.GetColor());
        }
        else
        {
            DropAway();
        }
    }

    private IEnumerator Colorify_Method1()
    {
        foreach (var (delay, pitch) in Squeaks)
        {
            Node.PlaySound(CastleSounds.Floor2.MousePeekOut, delay, new AudioPitch(pitch), new Volume(SqueakVolume));
        }
        PassParticleColor(m_Color);
        yield return Wait.Seconds(ReachSeconds);

        m_Audio?.Pause(false);
        if (m_Holder.GetAnySnappedSnapper() is { } pot)
        {
            m_Holder.ReleaseForced(pot);
            SceneObjectHelper.SafeDestroyObject(pot.Node);
        }
        yield return Wait.Seconds(StirSeconds);

        m_Audio?.Pause(true);
        yield return WaterColoringMethod(ColouringSpeed);
        yield return Colorify_Reset();
    }

    private IEnumerator WaterColoringMethod(float speed)
    {
        m_Waterpool.ChangeChildrenColor();
        while (!m_WaterSprite.Tint.Matches(m_Color))
        {
            var colour = Rgba.Lerp(m_WaterSprite.Tint, m_Color, speed * Clock.Delta);
            PassSpriteColor(colour);
            m_GroundLayer.SetColor(colour);
            yield return null;
        }
    }

    private IEnumerator Colorify_Reset()
    {
        yield return Wait.Seconds(m_UncolorTime);
        m_Color = m_OriginalColor;
        yield return WaterColoringMethod(ClearingSpeed);
    }
}
