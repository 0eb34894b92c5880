/*
 * Runs a cranked well in which a hook, a bucket and the well's mouth work together. The mouth
 * accepts a small object, lets it jump in, then reparents it under m_ObjectsTransform, where
 * OnFrame shrinks it out of sight. When a crank run ends with direction -1, Well looks up the
 * bucket on the hook, moves the latest sunken object into it if a spot is free, fills it with
 * water and splashes. The crank's offset also decides whether the bodies under m_HidableObjects
 * are enabled.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The well's crank: the bucket goes down, and comes up with water and whatever last fell in.</summary>
public class Well : CastleGate
{
    private const float SplashSeconds = 2;
    private static readonly Vec3 SplashOffset = new(0, -1, -10);

    public Rgba m_WaterColor;
    public WellSnapperHolderAnything m_AnySnapper = null!;

    /// <summary>The hook.</summary>
    public SnapperHolder m_ContainerSnapper = null!;
    public Node m_PositionStart = null!;

    /// <summary>Out of reach while the offset is below <see cref="m_AnimationSwitchValue"/>.</summary>
    public List<Node> m_HidableObjects = [];
    public float m_AnimationSwitchValue;

    public override void ApplyState(StateMicroSaveData data)
    {
        base.ApplyState(data);
        // ProcessAnimation reacts only to a crossing, so an applied state has to set the bodies
        // itself, after the base call so that it reads the resulting offset.
        HideShowObjectsPhysicsBodies(m_Values.Offset);
    }

    public override void ProcessAnimation(float value)
    {
        // Read before the base call, which can change the offset; comparing the two sides switches
        // bodies only when the threshold is crossed, not on every step.
        var wasUp = IsUp(m_Values.Offset);
        base.ProcessAnimation(value);
        if (IsUp(m_Values.Offset) != wasUp)
        {
            HideShowObjectsPhysicsBodies(m_Values.Offset);
        }
    }

    public override void AnimationEnd()
    {
        // The bucket gets water even if nothing was fished out; with an empty hook only the base
        // call runs.
        if (m_Values.Dir == -1 && HangingBucket() is { } bucket)
        {
            FishOut(bucket.Get<KibirasSnapperHolder>()!);
            bucket.Run<LiquidContainer>(water => water.Fill(LiquidContainer.Full, m_WaterColor, null));
            var surface = m_PositionStart.Position + SplashOffset;
            ParticleManager.CreateEffect(ParticleType.WaterSplashEffect, surface, SplashSeconds);
        }
        base.AnimationEnd();
    }

    public void HideShowObjectsPhysicsBodies(float value) =>
        m_HidableObjects.ForEach(hidable => this.EnableBodiesBelow(hidable, IsUp(value)));

    /// <summary>
    /// The threshold itself counts as up: with a switch value of 0.5, an offset of 0.5 enables the
    /// bodies and 0.49 disables them.
    /// </summary>
    private bool IsUp(float offset) => offset >= m_AnimationSwitchValue;

    private ObjectBase? HangingBucket() =>
        m_ContainerSnapper.GetSnappedSnappers().LastOrDefault(snapper => snapper != null)?.GetParentObject();

    private void FishOut(KibirasSnapperHolder bucket)
    {
        // The free spot is tested first because GetBucketObject enables the bodies of what it
        // returns; with a full bucket, that thing would stay at the bottom with its bodies on.
        if (bucket.GetFreeSpotIndex(null) != SnapperHolder.NoSpot && m_AnySnapper.GetBucketObject() is { } found)
        {
            bucket.SnapNoEffects(found.Get<Snapper>()!);
            HideShowObjectsPhysicsBodies(m_Values.Offset);
        }
    }
}

/// <summary>The well's mouth: swallows small things, and keeps them until the bucket fetches them.</summary>
public class WellSnapperHolderAnything : SnapperHolderAnySnapper
{
    private const string BucketName = "Kibiras";
    private const float WidestThing = 0.8f;
    private const float SinkSeconds = 0.4f;
    private static readonly Vec3 SunkScale = new(0.01f, 0.01f, 1);

    /// <summary>The parent of what lies at the bottom, latest last.</summary>
    public Node m_ObjectsTransform = null!;

    /// <summary>
    /// A thing without an ObjectBottom is refused, since comparing a null width gives false; a
    /// width of exactly 0.8 passes this test.
    /// </summary>
    public override bool CanSnap(Snapper snapper) =>
        snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) <= WidestThing
        && RegistratorNamesAndIds.TruncateId(snapper.Name) != BucketName
        && base.CanSnap(snapper);

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var position = snapper.GetPositionOffset(this);
        var rotation = snapper.GetRotationOffset(this);
        var target = new StandardSnapJumpyInPlacementModelParams(parent, position, rotation, Vec3.One, Arrived, 1);
        var created = false;
        snapper.Run<BehaviourModelBase>(behaviour =>
            created |= behaviour.CreatePlacementModel(PlacementStates.SnapJumpIn, "", target) is not null
        );
        return created;

        void Arrived()
        {
            if (effect)
            {
                snapper.PlayEffects(this);
                PlayEffects(snapper);
            }
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        MoveObjectsToBucket();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        this.EnableBodiesBelow(m_ObjectsTransform, false);
    }

    /// <summary>Whatever has arrived sinks out of sight, also after a load that caught it on its way down.</summary>
    public override void OnFrame()
    {
        // For a frame of 0.02 s the share is 4 * 0.02 / 0.4 = 0.2 of the remaining distance, and
        // the scale step is 0.05. From 0.1 s upwards the share is capped at 1, so the position
        // cannot overshoot.
        var share = MathF.Min(1, 4 * Clock.Delta / SinkSeconds);
        foreach (var thing in m_ObjectsTransform.Children.Where(thing => thing.LocalScale != SunkScale))
        {
            thing.LocalPosition = Vec3.Lerp(thing.LocalPosition, Vec3.Zero, share);
            thing.LocalScale = Vec3.MoveTowards(thing.LocalScale, SunkScale, Clock.Delta / SinkSeconds);
        }
    }

    public void MoveObjectsToBucket()
    {
        if (GetAnySnappedSnapper() is not { } snapper)
        {
            return;
        }
        Release(snapper);
        snapper.Node.SetParent(m_ObjectsTransform);
        this.EnableBodiesBelow(snapper.Node, false);
    }

    /// <summary>Hands out the thing that fell in last, or null.</summary>
    public Node? GetBucketObject()
    {
        if (m_ObjectsTransform.Children is not [.., var latest])
        {
            return null;
        }
        this.EnableBodiesBelow(latest, true);
        return latest;
    }
}

/// <summary>The inside of the well's bucket (kibiras), where one thing can float.</summary>
public class KibirasSnapperHolder : WaterSnapperHolder
{
    /// <summary>
    /// Set by SnapNoEffects and cleared by the next PlayEffects, so one request silences one call.
    /// </summary>
    private bool m_NoEffectsSnap;

    public void SnapNoEffects(Snapper snapper)
    {
        m_NoEffectsSnap = true;
        Snap(snapper);
    }

    public override void PlayEffects(Snapper snapper)
    {
        if (!m_NoEffectsSnap)
        {
            base.PlayEffects(snapper);
        }
        m_NoEffectsSnap = false;
    }
}

/// <summary>The hook at the end of the well's rope.</summary>
public class WellSnapperHolder : SnapperHolder;
