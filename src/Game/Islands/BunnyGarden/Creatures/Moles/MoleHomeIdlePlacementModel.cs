/*
 * Counts down in physics steps and then moves the mole on to HomeDisplace, while each call of Show
 * restarts the count at five seconds and so puts that off.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A mole that has been put into its hole ducks out of sight, and soon starts digging.</summary>
public class MoleHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const float SecondsShown = 5;
    private const float SecondsToDig = 1.5f;

    private float m_TimeToChangeState;

    public bool m_Show { get; private set; }

    public override void Construct()
    {
        base.Construct();
        Show(false);
        // Must follow Show, which sets the timer to 5; in the other order the mole would stay
        // hidden for 5 seconds, not 1.5.
        m_TimeToChangeState = SecondsToDig;
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        m_TimeToChangeState -= Clock.PhysicsDelta;
        if (m_TimeToChangeState <= 0)
        {
            IdleEnd();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        // Undoes the Show(false) of Construct, so that the mole doesn't stay unreachable in its
        // next state.
        this.SetReachable(true);
    }

    public override float GetIdleTime() => 1;

    public override void IdleEnd() => m_Parent.CreatePlacementModel(MoleBehaviourModel.HomeDisplace);

    public void Show(bool show)
    {
        this.Animate(show ? "Show" : "Hide");
        m_TimeToChangeState = SecondsShown;
        m_Show = show;
        this.SetReachable(show);
    }
}
