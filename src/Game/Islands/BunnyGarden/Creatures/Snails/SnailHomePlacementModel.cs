/*
 * Holds the snail still while FixedUpdate runs m_Wait down, as Update withholds the base movement
 * until then. After that a drop nearby breaks off the crawl, but only until EndPointReached sets
 * m_Climbing. Parentize leans the snail to each stretch of the track, and Finalizing leads on to
 * HomeIdle.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A snail waits in its shell, then crawls to its home and up along the track.</summary>
public class SnailHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    private const float CrawlSpeed = 0.5f;
    private const float LeanSeconds = 0.4f;

    private SnailHome m_Home = null!;
    private DropWatch _watch = null!;
    private bool m_Climbing;
    private float m_Wait = SnailBehaviourModel.SecondsInShell;

    public SnailHomePlacementModel() => m_MoveSpeed = m_TrackSpeed = CrawlSpeed;

    public override void Construct()
    {
        // GetHome draws at random among the homes in range, so one result is kept for the goal,
        // track and lean to agree.
        m_Home = ((SnailBehaviourModel)m_Parent).GetHome()!;
        base.Construct();
        _watch = new(GetTransform());
    }

    public override void Update()
    {
        if (m_Wait <= 0)
        {
            base.Update();
        }
    }

    public override void FixedUpdate()
    {
        if (m_Wait > 0)
        {
            m_Wait -= Clock.PhysicsDelta;
            if (m_Wait <= 0)
            {
                this.Animate(AnimalSteps.RunClip);
            }
        }
        else if (!m_Climbing && _watch.IsStartled())
        {
            this.Animate(SnailBehaviourModel.HideInClip);
            // IdleGround looks for a home again and, with one in range, comes straight back here
            // with a fresh wait.
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
    }

    public override Vec3 GetFinalPosition() => m_Home.GetHomePosition();

    public override Node[] GetTrack() => m_Home.m_Track;

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Face(right: m_Home.m_Flip);
        m_Climbing = true;
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        TrackHops.Turn(GetTransform(), before, m_Home.LeanAfter(index), LeanSeconds);
    }

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        this.Face(right: m_Home.m_Flip);
        // LeanAfter also reads the next point, so the last stretch starts at Length - 2: index 2
        // on a track of 4 points.
        GetTransform().LocalAngles = new(0, 0, m_Home.LeanAfter(GetTrack().Length - 2));
    }
}
