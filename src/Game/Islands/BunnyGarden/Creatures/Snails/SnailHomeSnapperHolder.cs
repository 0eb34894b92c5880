namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Takes a snail that is dropped onto its home's track, and lays it along the track just there.</summary>
/// <remarks>It sits on the home's node, and so do its spots.</remarks>
public class SnailHomeSnapperHolder : SnapperHolder
{
    private const float Reach = 0.3f;

    private SnailHome Home => Get<SnailHome>()!;

    /// <summary>The first point of each stretch that takes snails: all but the one that leads up from the ground.</summary>
    private IEnumerable<int> Stretches => Enumerable.Range(1, Home.m_Track.Length - 2);

    public override void OnCreate()
    {
        base.OnCreate();
        foreach (var i in Stretches)
        {
            Node.Add(() =>
                new PhysicsCapsule
                {
                    m_BodyType = PhysicsBodyType.SnapperHolder,
                    m_Radius = Reach,
                    m_AObject = Home.m_Track[i],
                    m_BObject = Home.m_Track[i + 1],
                }
            );
        }
    }

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var stretch = Stretches.MinBy(i => NearestOn(i).Distance);
        var place = NearestOn(stretch).Position - Node.Position.XY;
        var target = new StandardSnapPlacementModelParams(
            parent,
            place,
            false,
            new(0, 0, Home.LeanAfter(stretch)),
            Vec3.One,
            Arrived
        );
        snapper.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Snap, "", target));
        return true;

        PointSegmentDistanceResult NearestOn(int i) =>
            Segments.PointDistanceToSegment(
                Home.m_Track[i].Position.XY,
                Home.m_Track[i + 1].Position.XY,
                snapper.Node.Position.XY
            );

        void Arrived()
        {
            if (effect)
            {
                PlayEffects(snapper);
                snapper.PlayEffects(this);
            }
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.RunChilds<BeeAnimator>(animator => animator.Play(AnimalSteps.IdleClip));
    }
}
