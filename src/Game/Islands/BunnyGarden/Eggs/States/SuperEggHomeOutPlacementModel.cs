/*
 * Takes the egg out along its home's track, more slowly from a hidden bush. Construct finds the
 * home and sets the speed, and Finalizing tells a bush home that the egg is out before the base
 * picks what follows. The audio begun in Construct is halted in Destruct.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg hops out of its home; out of a bush it creeps.</summary>
public class SuperEggHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    private const float Speed = 3.1f;
    private const float CreepingSpeed = 0.5f;

    protected SuperEggsHome m_Home = null!;
    private AudioElement? m_Audio;

    public SuperEggHomeOutPlacementModel() => m_TrackSpeed = Speed;

    protected SuperEggBehaviourModel Egg => (SuperEggBehaviourModel)m_Parent;

    public override void Construct()
    {
        // Takes the last home found below the enclosing object. It has to be set before GetTrack
        // is used, and the egg must still have a parent.
        m_Home = InteractableObject.StaticGetParentObject(GetTransform().Parent!)!.GetAllBelow<SuperEggsHome>()[^1];
        if (m_Home is SuperEggHiddenBushHome)
        {
            m_TrackSpeed = CreepingSpeed;
        }
        base.Construct();
        this.Face(!m_Home.GetMoveFlip());
        this.SetReachable(true);
        GetTransform().Angles = Vec3.Zero;
        m_Audio = Egg.SetOff();
    }

    public override Node[] GetTrack() => m_Home.m_Track;

    public override PlacementModelBase? Finalizing()
    {
        (m_Home as SuperEggHiddenBushHome)?.OnHomeOutEnd();
        return base.Finalizing();
    }

    public override void Destruct()
    {
        base.Destruct();
        Egg.Halt(m_Audio);
    }
}
