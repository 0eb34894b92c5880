namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The little cannon that shoots the paint of its pot at the poster.</summary>
public class GardensPosterGun : InteractableObject
{
    public const string LoadClip = "PosterCannon_Load";
    public const string FireClip = "PosterCannon_Fire";

    private const float FirstAutoShotSeconds = 0.1f;
    private const float AutoShotSeconds = 1;
    private const float AutoDose = 0.101f;
    private const float ManualDose = 0.167f;
    private const float FlightSeconds = 0.125f;
    private const float SputterDelay = 1;
    private const float SputterAlpha = 0.5f;

    public Node m_PosterMinEdge = null!;
    public Node m_PosterMaxEdge = null!;

    /// <summary>The aim mark, a child of the poster's lower left corner.</summary>
    public Node m_Trigger = null!;
    public Node m_CenterPosition = null!;
    public Node m_DragPosition = null!;
    public GardensPoster m_Poster = null!;

    /// <summary>The flying shot.</summary>
    public Node m_Partiscles = null!;
    public Node m_BulletPosition = null!;
    public GardensPosterGunSH m_SnapperHolder = null!;
    public SoundType m_ShootSound;
    public SoundType[] m_DropSound = [];

    /// <summary>The scale and the shift of the aim's height.</summary>
    public Vec2 m_YMulFix;
    public ClipPlayer m_Anim = null!;
    public ParticleEmitter m_FuzeParticles = null!;
    public ParticleEmitter m_SmokeParticles = null!;
    public ParticleEmitter m_EndParticles1 = null!;
    public ParticleEmitter m_EndParticles2 = null!;

    /// <summary>It fires for as long as it is held, not when it is let go.</summary>
    public bool m_AutoMode;

    private float m_Time;
    private AudioElement? m_BurnAudio;

    public override void Init()
    {
        base.Init();
        m_Trigger.SetActive(false);
        m_Partiscles.SetActive(false);
        m_BurnAudio = Node.PrepareLoop(CastleSounds.Floor3.CannonWickBurn);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Log.Info("PosterCannon  pick");
        base.ActionDown(mousePosition, index);
        m_Trigger.SetActive(true);
        m_Time = FirstAutoShotSeconds;
        m_Anim.Play(LoadClip);
        Node.PlaySound(DropSounds.Metal);
        m_BurnAudio?.Pause(false);
        m_FuzeParticles.Play();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Trigger.LocalPosition = CalcTargetPosition();
        if (m_AutoMode && (m_Time -= Clock.Delta) <= 0)
        {
            m_Time = AutoShotSeconds;
            MakeShotIfPossible();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        Log.Info("PosterCannon  drop");
        base.ActionUp(mousePosition);
        m_BurnAudio?.Pause(true);
        m_FuzeParticles.Stop();
        if (!m_AutoMode)
        {
            MakeShotIfPossible();
        }
        m_Trigger.SetActive(false);
        m_Time = 0;
        m_Trigger.LocalPosition = CalcTargetPosition();
    }

    public void InvertAutoMode() => m_AutoMode = !m_AutoMode;

    public Vec3 CalcTargetPosition()
    {
        var middle = (m_PosterMaxEdge.Position - m_PosterMinEdge.Position) / 2;
        var pull = m_DragPosition.Position - m_CenterPosition.Position;
        return middle + new Vec3(pull.X, m_YMulFix.X * pull.Y + m_YMulFix.Y);
    }

    public void MakeShotIfPossible()
    {
        if (m_Poster.IsBusy() || m_SnapperHolder.GetAnySnappedSnapper() is not { } pot)
        {
            return;
        }
        Log.Info("PosterCannon  fire");
        Node.PlaySound(CastleSounds.Floor3.CannonFire);
        m_Anim.Play(FireClip);
        m_SmokeParticles.Play();
        pot.Run<Acrylics>(Shoot);
    }

    private void Shoot(Acrylics pot)
    {
        var colour = pot.GetColor();
        m_Partiscles.SetActive(true);
        m_Partiscles.Position = m_BulletPosition.Position;
        m_Partiscles.TintParticles(colour);
        StaticRunChilds<ParticleEmitter>(m_Partiscles, trail => trail.Play());
        m_Partiscles.GetAllBelow<SpriteView>().TintSprites(colour);

        pot.ChangeFillRate(m_AutoMode ? -AutoDose : -ManualDose);
        if (pot.GetFillRate() <= 0)
        {
            Sputter(colour);
        }
        Node.PlaySound(m_ShootSound);

        var target = m_Trigger.Position;
        TweenAdaptive
            .Begin(m_Partiscles)
            .Stop()
            .Position(target, FlightSeconds)
            .FinishMethod(() => Land(target, colour))
            .Go();
    }

    private void Sputter(Rgba colour)
    {
        Node.PlaySound(GardensSounds.SprayEnd, SputterDelay);
        foreach (var puff in (ParticleEmitter[])[m_EndParticles1, m_EndParticles2])
        {
            Misc.SetStartColor(puff, colour.WithAlpha(SputterAlpha));
            puff.Play();
        }
    }

    private void Land(Vec3 target, Rgba colour)
    {
        Node.PlayOneOf(m_DropSound);
        m_Poster.Drop(target, colour);
        m_Partiscles.SetActive(false);
    }
}
