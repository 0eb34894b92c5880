/*
 * Blends the colours of the things snapped to it and turns each batch into a single pot. Snap
 * sinks the item, mixes its colour into m_Color and restarts the routine that eases m_CurColor,
 * the colour on show, towards it. The first item of a batch sets m_Choping and starts the mill's
 * clip; at its end EndAnimation calls MakePot, which clears the flag and sends the pot along the
 * track. FinishWork forces that end early, on activation and before a save, and digests whatever
 * is still held.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The paint mill: it swallows coloured things, mixes them, and sends a full pot down the stream.</summary>
public class ChopMachineSH : SnapperHolder
{
    public const string HintKey = "MillHintStatic";

    private const float MixShare = 0.5f;
    private const float EasePerFrame = 0.05f;
    private const float GrindDelay = 0.6f;
    private const float PopDelay = 0.2f;
    private const float NewPotScale = 0.5f;
    private const float DepthPerUnit = 5;

    public OptiTwoStateAnimation m_Animation = null!;
    public Node[] m_Track = [];
    public Template m_Template = null!;

    /// <summary>Where the pots come to rest.</summary>
    public PhysicsCapsule m_FinalPlaceBody = null!;
    public ParticleEmitter m_Particle1 = null!;
    public ParticleEmitter m_Particle2 = null!;
    public SoundType m_MillSound;

    private bool m_Choping;
    private Rgba m_Color = Rgba.White;
    private Rgba m_CurColor = Rgba.White;
    private AudioElement? m_Audio;
    private SpriteView[]? _paint;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.WaterLoop);
    }

    // A change of floor ends the clips without their callbacks.
    public override void OnActivate() => StartRoutine(Delayed(() => FinishWork(), 0));

    /// <summary>
    /// Shows the mixed colour at once, without the rest of the easing.
    /// </summary>
    public override void OnDeactivate() => SetColor(m_Color);

    /// <summary>
    /// A pot made here is put straight at the end of its track, so it is not saved in mid-stream.
    /// An idle mill makes none.
    /// </summary>
    public override void PreSave() => FinishWork()?.Get<BehaviourModelBase>()?.InstantFinalization();

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.GetParentObject()?.Node.Has<PaintColorValue>() == true;

    public override void Snap(Snapper snapper)
    {
        Log.Info("Garden mill item added");
        base.Snap(snapper);
        // Only an item that the base call has really attached here may go into the mix.
        if (snapper.GetSnapperHolder() != this)
        {
            return;
        }

        Swallow(snapper);
        Mix(snapper.GetParentObject()!.Get<PaintColorValue>()!.GetPaintColor());
        // Two easing routines at once would each move the colour in the same frame.
        StopAllRoutines();
        StartRoutine(Coloring_Method());
        Node.PlaySound(m_MillSound, GrindDelay);
        m_Audio?.Pause(false);
        HintsManager.Instance.FinalizeKey(HintKey);
    }

    public void SetColor(Rgba c)
    {
        m_CurColor = c;
        Misc.SetStartColor(m_Particle1, c);
        Misc.SetStartColor(m_Particle2, c);
        (_paint ??= m_Animation.GetAllBelow<SpriteView>(includeInactive: true)).TintSprites(c);
    }

    public void EndAnimation(bool on)
    {
        // MakePot plays the clip back to false, and that run must not yield another pot.
        if (on)
        {
            MakePot();
        }
    }

    private void Swallow(Snapper item)
    {
        // Its colour is in the mix already, so no finger may take it back.
        this.EnableBodiesBelow(item.Node, false);
        var sinking = item.Node.Parent!.Get<OptiTwoStateAnimation>()!;
        sinking.Play(true, false);
        sinking.SetAnimationEndMethod(_ => Digest(item));
    }

    private static void Digest(Snapper item)
    {
        // The clip is reached through the item's parent, so it has to be wound back before the
        // item is destroyed.
        item.OrNull()?.Node.Parent?.Get<OptiTwoStateAnimation>()?.Play(false, true);
        SceneObjectHelper.SafeDestroyObject(item.OrNull()?.Node);
    }

    private void Mix(Rgba colour)
    {
        if (m_Choping)
        {
            // Each newcomer counts for half, so later items weigh more: red, blue, then white
            // gives a quarter red, a quarter blue and half white. The clip is not restarted.
            m_Color = Rgba.Lerp(m_Color, colour, MixShare);
            return;
        }
        SetColor(m_Color = colour);
        m_Choping = true;
        m_Animation.Play(true, false);
        m_Animation.SetAnimationEndMethod(EndAnimation);
    }

    private IEnumerator Coloring_Method()
    {
        while (!m_CurColor.Matches(m_Color))
        {
            // Each frame closes a twentieth of the remaining gap, leaving about 60 percent after
            // ten frames. The steps keep shrinking, so the loop ends on a match.
            SetColor(Rgba.Lerp(m_CurColor, m_Color, EasePerFrame));
            yield return null;
        }
    }

    /// <returns>The pot, if one was being made.</returns>
    private Node? FinishWork()
    {
        foreach (var item in GetSnappedSnappers().OfType<Snapper>())
        {
            Digest(item);
        }
        return m_Choping ? MakePot() : null;
    }

    private Node MakePot()
    {
        m_Choping = false;
        m_Animation.Play(false, true);
        m_Audio?.Pause(true);

        // The first point is where the pot appears and the last is a random spot in the pond.
        Vec3[] track = [.. m_Track.Select(point => point.Position), RestingPlace()];
        var pot = ObjectInstanceCreator.StaticCreateObject(m_Template, track[0], Quat.Identity, NewPotScale);
        // Takes the full mix, not m_CurColor, which may still be easing towards it.
        StaticRun<Acrylics>(pot, paint => paint.FillWith(m_Color));
        StaticRun<BehaviourModelBase>(
            pot,
            behaviour =>
                behaviour.CreatePlacementModel(
                    AcrylicsBehaviourModel.Drift,
                    "",
                    new AcrylicsDriftPlacementModelParams(track)
                )
        );
        Node.PlaySound(GardensSounds.LoudPop, PopDelay);
        return pot;
    }

    /// <summary>Lower places lie in front.</summary>
    private Vec3 RestingPlace()
    {
        var point = m_FinalPlaceBody.GetRandomPoint();
        var pond = m_FinalPlaceBody.GetRoot().Position;
        // With the pond at Y 2 and Z 10 and a radius of 1, a point at Y 3 keeps Z 10, and one at Y
        // 1 gets 10 - 5 * 2 = 0.
        return point.WithZ(pond.Z - DepthPerUnit * (pond.Y + m_FinalPlaceBody.GetRadius() - point.Y));
    }
}

/// <summary>The colour of the paint that the mill grinds from a thing.</summary>
public class PaintColorValue : Component
{
    public Rgba m_PaintColor;

    public Rgba GetPaintColor() => m_PaintColor;
}
