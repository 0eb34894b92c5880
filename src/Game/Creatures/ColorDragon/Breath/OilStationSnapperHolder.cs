/*
 * Runs a filling from the moment a dragon is snapped until its fire is full. Snap prepares the
 * dragon, SnapSilent puts it in its drinking pose, and PlayEffects hands it to SetStream, which
 * finds its mouth and starts the streams. While m_SnaperTransforms is set, the physics step feeds
 * the streams fresh positions and watches the fuel level, until LetGo or Release shuts everything
 * off. A demonstration shares the pouring code but sets no _drinker, so no level is watched.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The pump at which a colour dragon is filled with fuel, and let go when it is full.</summary>
public class OilStationSnapperHolder : DragonLeftRightSnapperHolder
{
    private const float Full = 0.999f;
    private const float TestSeconds = 2;
    private const float SecondsToLaugh = 1;
    private const float FuelPitch = 0.85f;

    /// <summary>A point behind the nozzle, and the nozzle.</summary>
    public Node[] m_StreamTransforms = [];
    public Node m_OutStreamTransform = null!;

    /// <summary>The first one's kind is the kind that the station pours.</summary>
    public HermiteSpriteStream[] m_Streams = [];

    /// <summary>Where the demonstration ends, and a point beyond.</summary>
    public Node[] m_TestTransforms = [];
    public StaticHint m_Hint = null!;

    /// <summary>
    /// Refilled on each pass. The streams copy the values into arrays of their own, so one buffer
    /// serves them all.
    /// </summary>
    private readonly Vec3[] m_Positions = new Vec3[4];
    private bool m_Testing;
    /// <summary>
    /// In order: behind the nozzle, the nozzle, the mouth, a point beyond. Null means that nothing
    /// pours.
    /// </summary>
    private Node[]? m_SnaperTransforms;
    private AudioElement? m_GlugSound;
    private AudioElement? m_FuelRunSound;
    private Snapper? _drinker;

    public override void Init()
    {
        base.Init();
        m_GlugSound = Node.PrepareLoop(RovidavSounds.GlugFuel);
        m_FuelRunSound = Node.PrepareLoop(CastleSounds.WaterLoop, new AudioPitch(FuelPitch));
        // A stream that was started before the loops existed becomes audible here; otherwise they
        // begin paused.
        PauseSounds(m_SnaperTransforms is null);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetStream(GetAnySnappedSnapper());
    }

    public override void Snap(Snapper snapper)
    {
        // Must come first: a dragon that arrives 0.5 seconds into a test would otherwise lose its
        // stream 1.5 seconds later, when the pending StopTest runs.
        StopTest();
        var kind = m_Streams[0].GetFireIndex();
        if (FireOf(snapper) is { } fire && fire.GetFireIndex() != kind)
        {
            // Kinds do not mix: another kind is replaced by zero seconds of this one, while a
            // dragon that already has this kind is left as it is.
            fire.SetFireIndex(kind, setNotAdd: true, 0);
        }

        snapper.RunChildsObjectScope<ColorDragonCharacterSH>(seat => seat.ReleaseForced());
        m_Hint.StopHint();
        m_Hint.Forget();
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        FireOf(snapper)?.EnableFire(false);
        EnableHead(snapper, false);
        OpenWide(snapper);
        EnableBodies(snapper, false);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        SetStream(snapper);
    }

    public override void Release(Snapper snapper)
    {
        EnableBodies(snapper, true);
        base.Release(snapper);
        StopPouring();
        Express(snapper, ExpressionType.Default);
        EnableHead(snapper, true);
        snapper.Get<ColorDragonHint>()?.StopHint();
    }

    public override void OnPhysicsStep()
    {
        if (m_SnaperTransforms is null)
        {
            return;
        }

        PassPositions(m_SnaperTransforms);
        if (_drinker == null)
        {
            return;
        }

        // Without a fire this compares null, which is false, so such a dragon is not let go here.
        if (FireOf(_drinker)?.GetProc() >= Full)
        {
            LetGo(_drinker);
        }
        else if (_drinker.Get<CharacterEmotions>()?.GetLastAnimation() == ExpressionType.Default)
        {
            // A visit to another floor shuts the mouth and takes the gauge away.
            OpenWide(_drinker);
        }
    }

    /// <summary>Pours into the air for a moment, to show what the station is for.</summary>
    public void TestStream()
    {
        if (m_Testing || GetAnySnappedSnapper() != null)
        {
            return;
        }

        PourInto(m_TestTransforms[0], m_TestTransforms[1]);
        m_Testing = true;
        CallLater(StopTest, TestSeconds);
    }

    public void StopTest()
    {
        if (m_Testing)
        {
            // A call left over from a test that ended early would cut the next one short.
            CancelCall(nameof(StopTest));
            StopPouring();
            m_Testing = false;
        }
    }

    internal static ColorDragonFire? FireOf(Snapper dragon) => dragon.Node.GetBelow<ColorDragonFire>();

    private static void Express(Snapper dragon, ExpressionType type) =>
        dragon.Get<CharacterEmotions>()?.PlayExpression(type, loop: true, silent: true);

    private static void OpenWide(Snapper dragon)
    {
        Express(dragon, ExpressionType.Fire);
        dragon.Get<ColorDragonHint>()?.StartHint();
    }

    /// <summary>
    /// StopPouring clears _drinker, so the next physics step does not let the same dragon go again;
    /// the rest works on the parameter.
    /// </summary>
    private void LetGo(Snapper dragon)
    {
        dragon.Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));
        StopPouring();
        Express(dragon, ExpressionType.Default);
        dragon.Get<CharacterEmotions>()?.PlayExpressionDelayed(ExpressionType.Laugh, SecondsToLaugh);
        ReleaseForced(dragon);
    }

    private void SetStream(Snapper? dragon)
    {
        _drinker = dragon;
        // Both nodes are needed. If either is missing, the streams close and the null
        // m_SnaperTransforms makes the physics step return early, even though _drinker is set.
        if (dragon?.FindInObjectScope("Fire") is { } mouth && dragon.FindInObjectScope("FireBack") is { } throat)
        {
            PourInto(mouth, throat);
            return;
        }

        Array.ForEach(m_Streams, stream => stream.SetEnabled(false));
        m_SnaperTransforms = null;
        PauseSounds(true);
    }

    private void PourInto(Node end, Node beyond)
    {
        m_SnaperTransforms = [m_StreamTransforms[0], m_StreamTransforms[1], end, beyond];
        Array.ForEach(m_Streams, stream => stream.SetEnabled(true));
        // SetEnabled makes the first drop due on the next physics step, so the points must be in
        // place by then.
        PassPositions(m_SnaperTransforms);
        PauseSounds(false);
    }

    private void StopPouring()
    {
        // This ends the supply; Stop then deals with the drops already under way and starts the
        // 3.5 second timer that hides the gauge.
        SetStream(null);
        Array.ForEach(m_Streams, stream => stream.Stop());
    }

    private void PassPositions(Node[] points)
    {
        for (var i = 0; i < m_Positions.Length; i++)
        {
            m_Positions[i] = points[i].Position;
        }

        foreach (var stream in m_Streams)
        {
            stream.SetPositions(m_Positions, m_OutStreamTransform.Position);
        }
    }

    private void PauseSounds(bool paused)
    {
        m_GlugSound?.Pause(paused);
        m_FuelRunSound?.Pause(paused);
    }

    private void EnableHead(Snapper dragon, bool on) =>
        dragon.RunChildsObjectScope<ColorDragonHeadControl>(head => head.EnableHeadControl(on, this.HashKey()));

    /// <summary>
    /// Bodies of type Click are skipped in both directions, so SnapSilent and Release leave them
    /// alone.
    /// </summary>
    private void EnableBodies(Snapper dragon, bool on) =>
        dragon.RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.GetBodyType() != PhysicsBodyType.Click)
            {
                body.EnableBy(on, this.HashKey());
            }
        });
}
