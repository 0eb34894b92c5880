/*
 * Carries a freshly made sticker through a chain of tweens: a delay, a flight to the middle, a
 * bounce with a burst, a flight to the book's button and a pulse of that button. Each step names
 * the next as its finish callback. The chain ends in PlacementFinished, which unlocks the sticker
 * and snaps it into the strip of unused ones; InstantFinalization jumps there from whatever step
 * has been reached.
 */
namespace Marrowvale.Game.Features;

/// <summary>When a new sticker sets out, and from where.</summary>
public class StickerFlyInPlacementModelParams(float delay, Node? trans) : PlacementModelBaseParams
{
    public float Delay = delay;
    public Node? Trans = trans;
}

/// <summary>A new sticker shows itself in the middle of the screen, and then flies into the book's button.</summary>
public class StickerFlyInPlacementModel : PlacementModelBase
{
    private const string Session = "FlyIn";
    private const string CornerPath = "Buttons/StickerRect";
    private const float FlightSeconds = 0.7f;
    private const float ShrinkSeconds = 0.9f;
    private const float ShowSeconds = 1;
    private const float BurstScale = 1.8f;
    private const float BurstSeconds = 2;

    /// <summary>
    /// Factors of the button's size at the start, not of the step before: a width of 100 goes to
    /// 115, to 90 and back to 100.
    /// </summary>
    private static readonly (float Scale, float Seconds, UITweener.Method Easing)[] CornerPulse =
    [
        (1.15f, 0.1f, UITweener.Method.EaseIn),
        (0.9f, 0.2f, UITweener.Method.Linear),
        (1, 0.15f, UITweener.Method.EaseOut),
    ];

    public Vec3 m_StickerNormalScale = Vec3.One * 0.5f;

    /// <summary>Set while this sticker is pulsing the button.</summary>
    private Vec3? _cornerScale;

    private static Node Corner => CameraControll.Instance.GetCamera().Node[CornerPath];

    private static Node TopLayer => DestinationManager.Instance.m_TopLayer;

    /// <summary>
    /// Null without matching parameters; the sticker then sets out with no delay from where it is.
    /// </summary>
    private StickerFlyInPlacementModelParams? Start => m_Parameters as StickerFlyInPlacementModelParams;

    public override void Construct()
    {
        base.Construct();
        m_Parent.LockBySession(Session);
        GetTransform().LocalScale = Vec3.Zero;
        Then(SetOut).Delay(Start?.Delay ?? 0).Go();
    }

    public override void InstantFinalization() => PlacementFinished();

    /// <summary>
    /// Stops the tween in progress, so the sticker runs one step at a time; the caller adds its
    /// targets and then Go.
    /// </summary>
    private TweenAdaptive Then(NoArgumentDelegate next) =>
        TweenAdaptive.Begin(GetTransform()).Stop().FinishMethod(next);

    private void SetOut()
    {
        var node = GetTransform();
        // The source may be gone after the delay, and the sticker then starts from its own place.
        node.Position = Start?.Trans.OrNull()?.Position ?? node.Position;
        node.SetParent(TopLayer);
        node.LocalPosition = node.LocalPosition.WithZ(0);
        ScaleIn();
    }

    private void ScaleIn() =>
        Then(BounceIn).LocalPosition(Vec3.Zero, FlightSeconds).LocalScale(m_StickerNormalScale, FlightSeconds).Go();

    private void BounceIn()
    {
        ParticleManager.CreateEffect(
            ParticleType.StickerFound,
            GetTransform().Position,
            Vec3.One * BurstScale,
            null,
            BurstSeconds
        );
        StickerSounds.Play(MapSounds.Map_StickerFanfare);
        Then(() => Then(GoToCorner).LocalScale(m_StickerNormalScale, 0.25f).Go())
            .LocalScale(m_StickerNormalScale * 1.2f, 0.15f)
            .Go();
    }

    /// <summary>
    /// The flight takes 0.7 seconds and the shrinking 0.9, so the sticker has not quite vanished
    /// when it arrives.
    /// </summary>
    private void GoToCorner() =>
        Then(FinalizeFlyIn)
            .Delay(ShowSeconds)
            .LocalPosition(TopLayer.ToLocal(Corner.Position), FlightSeconds)
            .LocalScale(Vec3.Zero, ShrinkSeconds)
            .Go();

    private void FinalizeFlyIn()
    {
        if (Corner.Has<TweenLocalScale>())
        {
            // Another sticker is going in. Taking over its pulse would leave the button the wrong size.
            Then(FinalizeFlyIn).Go();
            return;
        }

        StickerSounds.Play(CastleSounds.Snap);
        StickerSounds.Play(CastleSounds.Snap);
        _cornerScale = Corner.LocalScale;
        Pulse(0);
    }

    /// <summary>
    /// Each tween calls the next step when it ends, and step 3, one past the last entry, finishes
    /// the placement.
    /// </summary>
    private void Pulse(int step)
    {
        if (step == CornerPulse.Length)
        {
            PlacementFinished();
            return;
        }

        var (scale, seconds, easing) = CornerPulse[step];
        TweenLocalScale.Begin(Corner, seconds, _cornerScale!.Value * scale, () => Pulse(step + 1), easing);
    }

    private void PlacementFinished()
    {
        // Set only if this sticker began the pulse, so one cut short earlier leaves the button
        // alone. The tween is removed first, or it could overwrite the restored size.
        if (_cornerScale is { } size)
        {
            Corner.Get<TweenLocalScale>()?.DestroyNow();
            Corner.LocalScale = size;
        }

        m_Parent.UnLockBySession(Session);
        StickerBook.Instance.GetUnusedStickersHolder().FastSnap(m_Parent.Get<Snapper>()!);
    }
}

/// <summary>The book lies far from the island's camera, so its sounds must not fade with distance.</summary>
internal static class StickerSounds
{
    public static AudioElement? Play(SoundType sound, Node? at = null) =>
        SoundManager.Instance.CreateAudio(sound, delay: 0, loop: false, at, inGame: false);

    public static AudioElement? PlaySnap(SnapperHolder holder, Node at) =>
        holder.Parameters.m_SnapSound.m_SoundEnum == CastleSounds.Null ? null : Play(holder.Parameters.m_SnapSound, at);
}
