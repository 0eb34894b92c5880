/*
 * Brings the squirrel to its tree and up the track, turning its body to the heading of each hop.
 * EndPointReached swaps to the climbing clip, and Parentize adds the turn to the inherited hop.
 * InstantFinalization sets the final pose directly.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel runs to its tree and up the trunk to its home.</summary>
public class SquirlHomePlacementModel : MouseHomePlacementModel
{
    private const int FramesPerRefresh = 5;

    public SquirlHomePlacementModel()
    {
        m_MoveSpeed = 2;
        m_TrackSpeed = 3;
    }

    public override void FixedUpdate()
    {
        if (AdvancedTime.Instance.m_Frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }
    }

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Animate(SquirlClimbTrackPlacementModel.ClimbClip);
        this.SetReachable(true);
    }

    public override void Parentize(int index)
    {
        // Read before the base call begins the hop, because the turn has to start from the old
        // angles.
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        SquirlClimbTrackPlacementModel
            .TurnAlong(GetTransform(), before, GetTrack()[index], GetTrack()[index + 1], 0, m_TrackSpeed)
            .OnLateFrame();
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        this.Face(right: true);
        // The last two points give the final heading, so the track needs at least two.
        GetTransform().LocalAngles = new(0, 0, -TrackHops.Heading(GetTrack()[^2], GetTrack()[^1]));
    }
}
