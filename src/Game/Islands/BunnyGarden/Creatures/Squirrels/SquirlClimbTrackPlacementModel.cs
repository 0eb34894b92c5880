namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel climbs along a track, its body turning with each stretch.</summary>
public class SquirlClimbTrackPlacementModel : AutomaticsTrackInPlacementModel
{
    public const string ClimbClip = "Climb";

    private const float TurnShare = 0.7f;

    /// <summary>It climbs tail first.</summary>
    protected bool m_Invert;

    public SquirlClimbTrackPlacementModel() => m_TrackSpeed = 1.7f;

    protected SquirlHome Tree => ((SquirlBehaviourModel)m_Parent).Tree;

    private float Offset => m_Invert ? -180 : 0;

    /// <summary>Turns a squirrel that has just begun a hop to that hop's heading, plus an offset in degrees.</summary>
    public static TweenAdaptive TurnAlong(Node squirrel, Vec3 before, Node from, Node to, float offset, float speed) =>
        TrackHops.Turn(
            squirrel,
            before,
            offset - TrackHops.Heading(from, to),
            TrackHops.Length(from, to) * TurnShare / speed
        );

    public override void Construct()
    {
        this.Animate(ClimbClip);
        this.Face(right: true);
        base.Construct();
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        TurnAlong(GetTransform(), before, GetTrack()[index], GetTrack()[index + 1], Offset, m_TrackSpeed);
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();

        // Only a rest in the tree sets it upright again; on the ground it would stay on its head.
        if (m_Parent.GetCurModel() is AutomaticsTrackIdlePlacementModel)
        {
            GetTransform().LocalAngles = new(0, 0, Offset - TrackHops.Heading(GetTrack()[^2], GetTrack()[^1]));
        }
    }
}
