/*
 * Hands the head over between two controllers: SetDrag lets either the drag controller or the
 * body's own track position, and switches fire, sound, vibration, face and decisions along with
 * it. Init and PostLoad both go through StartObject, which restores the chains and ends with the
 * head released. The ground state, when it is the current one, hears of each pull and so can put
 * off sleep.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The Dragon, whose head hangs on a soft neck, and breathes fire for as long as a finger holds it.</summary>
public class Dragon : CharacterBase
{
    private const int HurriedPulls = 3;
    private const float FlamePitch = 1.6f;
    private const float FlameVolume = 0.7f;

    /// <summary>Pulls the head to where the body's motion wants it.</summary>
    public VerletController m_AnimationController = null!;

    /// <summary>Pulls it after the handle.</summary>
    public VerletController m_DragController = null!;

    public List<LineOnVerlet> m_Lines = [];
    public DragonEars m_Ears = null!;
    public ClipPlayer m_Hairs = null!;
    public ClipPlayer m_AltAnimation = null!;
    public DragonRotator m_AltRotator = null!;
    public PhysicsBody m_DragBody = null!;
    public List<ParticleEmitter> m_Fire = [];

    protected bool m_Drag;
    protected Vec3 m_Scale = Vec3.One;
    protected AudioElement? m_FlameAudio;
    protected VibrateEntity? m_VibrateEntity;

    /// <summary>
    /// Null while the dragon hovers, falls or has no model, so news of the head is then dropped.
    /// </summary>
    private DragonGroundIdleStandingPlacementModel? Resting =>
        Get<BehaviourModelBase>()?.GetCurModel() as DragonGroundIdleStandingPlacementModel;

    public override void Init()
    {
        base.Init();
        m_Scale = Node.WorldScale;
        m_FlameAudio = Node.PrepareLoop(
            MountainSounds.Floor2.DragonFire,
            new AudioPitch(FlamePitch),
            new Volume(FlameVolume)
        );
        // Comes after the loop is prepared, because it ends in SetDrag(false), which pauses that
        // loop.
        StartObject();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        StartObject();
        SpeedUp();
    }

    public override void OnFrame()
    {
        // Relative to the scale at Init and without sign: 1.5 against a starting 1 gives 1.5, and
        // so does a mirrored -1.5.
        var size = MathF.Abs(Maths.DivideOrZero(Node.WorldScale.X, m_Scale.X));
        foreach (var line in m_Lines)
        {
            line.SetScale(size);
        }
    }

    public void StartObject()
    {
        RunChilds<VerletSystem>(m_InGui ? chain => chain.LoadDefaultGameState() : chain => chain.LoadDefaultState());
        SetDrag(false);
    }

    public void SetDrag(bool held)
    {
        m_Drag = held;
        m_DragController.SetPositionTracking(held);
        m_AnimationController.SetPositionTracking(!held);
        BreatheFire(held);

        Run<DragonBehaviourDecision>(decisions => decisions.SetBusy(false));
        var face = held ? ExpressionType.Warcry : ExpressionType.Default;
        Run<CharacterEmotions>(emotions => emotions.PlayExpression(face, loop: true, silent: true));
        if (held)
        {
            Run<DragonBehaviourDecision>(decisions => decisions.SetBusy(true));
            Resting?.HeadDragStarted();
        }
        else
        {
            // On gold sand this wakes the dragon and restarts its countdown to sleep, leaving
            // alone the face chosen above.
            Resting?.HeadDragEnded();
        }
    }

    public void Dragging() => Resting?.HeadDragged();

    public void HeadAnimationEnable(bool on)
    {
        m_Ears.Enable(on);
        m_Hairs.Enabled = on;
    }

    public void AlternateBodyAnimationEnable(bool on)
    {
        m_AltAnimation.Enabled = on;
        m_AltRotator.Enable(on);
    }

    public void HeadDragingEnable(bool on)
    {
        if (!on)
        {
            // Lets go before the body is disabled, or a head held at that moment would go on
            // breathing fire.
            SetDrag(false);
        }
        m_DragBody.EnableBy(on, this.HashKey());
    }

    public void SpeedUp() => m_AnimationController.SetProcessSpeed(HurriedPulls);

    private void BreatheFire(bool on)
    {
        // Removed even when turning on, so that two calls in a row leave one vibration, not two.
        m_VibrateEntity.OrNull()?.DestroyNow();
        m_VibrateEntity = on ? Node.Add<VibrateEntity>() : null;
        m_FlameAudio.OrNull()?.Pause(!on);
        m_Fire.ForEach(flame => Misc.EnableEmission(flame, on));
    }
}
