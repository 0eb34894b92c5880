/*
 * Takes small objects into the well and stores them as children of m_ObjectsTransform, which
 * serves as a last-in, first-out pile. A snap starts a jump whose callback leads through
 * PlayEffects to MoveObjectsToBucket, and OnFrame then shrinks the newcomer. Bodies stay disabled
 * at the bottom until GetBucketObject hands a thing out.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The well's mouth: swallows small things, and keeps them until the bucket fetches them.</summary>
public class WellSnapperHolderAnything : SnapperHolderAnySnapper
{
    private const string BucketName = "Kibiras";
    private const float WidestThing = 0.8f;
    private const float SinkSeconds = 0.4f;
    private static readonly Vec3 SunkScale = new(0.01f, 0.01f, 1);

    /// <summary>The parent of what lies at the bottom, latest last.</summary>
    public Node m_ObjectsTransform = null!;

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
        // The |= operator does not short-circuit, so each behaviour is asked even after one has
        // succeeded; a single created model is enough for true.
        snapper.Run<BehaviourModelBase>(behaviour =>
            created |= behaviour.CreatePlacementModel(PlacementStates.SnapJumpIn, "", target) is not null
        );
        return created;

        void Arrived()
        {
            // Without effect the callback does nothing, so this path to the bottom is taken only
            // by snaps that ask for effects.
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
        // Loaded things have not passed through MoveObjectsToBucket, which disables the bodies of
        // new arrivals, so it is done here for the whole pile.
        this.EnableBodiesBelow(m_ObjectsTransform, false);
    }

    /// <summary>Whatever has arrived sinks out of sight, also after a load that caught it on its way down.</summary>
    public override void OnFrame()
    {
        var share = MathF.Min(1, 4 * Clock.Delta / SinkSeconds);
        // The scale doubles as the progress mark: once it equals SunkScale, the thing is skipped
        // and its position is no longer moved either.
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
        // The thing is only looked up, not detached: it remains a child here until the caller
        // moves it, and another call before that returns the same one.
        if (m_ObjectsTransform.Children is not [.., var latest])
        {
            return null;
        }
        this.EnableBodiesBelow(latest, true);
        return latest;
    }
}
