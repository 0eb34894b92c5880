/*
 * Receives those who settle in the water. A bather idle on the ground may show an emotion, and one
 * tagged as a snowman also melts: a timer, a hissing loop and a cloud of steam start, and a
 * placement model shrinks it and reports back to OnMeltEnd. The physics step runs the timer down.
 * The hiss ends through OnMeltEnd, or through the physics step if the holder is found empty.
 */
namespace Marrowvale.Game.Islands.Harbour;

/// <summary>Hot water, in which people relax and snowmen melt.</summary>
public class XmasJacuzziHub : PositionHub
{
    public const string SnowmanTag = "Snowman";

    private const float EmotionDelay = 0.15f;
    private const float SteamSeconds = 6.5f;
    private const float MeltSeconds = 5;
    private const float MeltDelay = 2;
    private const float LargestTilt = 6;
    private const float CloudSeconds = 12;

    private static readonly Vec3 MeltedScale = new(0.5f, 0.25f, 1);

    /// <summary>Makes the clouds of steam.</summary>
    public ObjectInstanceCreator m_ObjectInstanceCreator = null!;
    public Node m_JacuzziHolderRoot = null!;
    public SoundType m_MeltSplashSound = CastleSounds.Null;
    public ExpressionType m_Emotion;

    /// <summary>
    /// Seconds left of the current melting, at or below zero when there is none. Each new snowman
    /// sets it back to the full 6.5.
    /// </summary>
    private float m_MeltingTimer;
    private AudioElement? m_SteamSound;
    private bool _hisses;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        // Prepared once only, so a second call keeps the loop that is already there.
        m_SteamSound ??= m_JacuzziHolderRoot.PrepareLoop(XmasMarketSounds.JacuzziMeltingLoop);
    }

    public override void OnPhysicsStep()
    {
        // The search for a missing snowman waits until the timer is out, so it doesn't run in
        // every step of a melting.
        if (IsMelting())
        {
            m_MeltingTimer -= Clock.PhysicsDelta;
        }
        else if (_hisses && m_JacuzziHolderRoot.GetBelow<DynamicObject>() == null)
        {
            // A save takes a melting snowman away without its splash.
            Hiss(false);
        }
    }

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        if (p.Get<BehaviourModelBase>() is not { m_CurModelType: PlacementStates.IdleGround } bather)
        {
            return;
        }

        if (m_Emotion != ExpressionType.Neutral_NoSound)
        {
            bather.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(m_Emotion, EmotionDelay));
        }
        if (bather.Node.Tag == SnowmanTag)
        {
            Melt(bather);
        }
    }

    public bool IsMelting() => m_MeltingTimer > 0;

    private void Melt(BehaviourModelBase snowman)
    {
        // Riders are forced off before the snowman is shrunk and destroyed.
        snowman.RunChilds<CharacterTrigger>(trigger => trigger.UnMountForcedAll());
        m_MeltingTimer = SteamSeconds;
        Hiss(true);
        CreateSteam(snowman.Node);
        var tilt = new Vec3(0, 0, Rng.Range(-LargestTilt, LargestTilt));
        var melt = new SnowmanMoveShrinkDestroyPlacementModelParams(
            m_JacuzziHolderRoot,
            Vec3.Zero,
            tilt,
            MeltedScale,
            OnMeltEnd,
            MeltSeconds,
            MeltDelay
        );
        snowman.CreatePlacementModel(PlacementStates.SnowmanShrinkDestroy, "", melt);
    }

    private void CreateSteam(Node snowman)
    {
        var cloud = m_ObjectInstanceCreator.CreateObject();
        // Only X follows the snowman; height and depth stay as the creator set them.
        cloud.Position = cloud.Position.WithX(snowman.Position.X);
        cloud.Destroy(CloudSeconds);
    }

    private void OnMeltEnd()
    {
        m_JacuzziHolderRoot.PlaySound(m_MeltSplashSound);
        // Another snowman may have set the timer anew. If one starts at 0 seconds and the next at
        // 3, the timer runs until 9.5, and an end before that leaves the hiss on.
        if (!IsMelting())
        {
            Hiss(false);
        }
    }

    private void Hiss(bool on)
    {
        _hisses = on;
        m_SteamSound?.Pause(!on);
    }
}
