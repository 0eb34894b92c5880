namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg picks an empty home, runs to it and hops in.</summary>
public class SuperEggHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    private const float Speed = 3.2f;
    private const float ChatterSeconds = 0.5f;
    private const int Faces = 3;

    protected SuperEggsHome m_Home = null!;
    private float m_EmotionTime;
    private bool m_HomeReached;
    private AudioElement? m_Audio;

    public SuperEggHomePlacementModel() => m_MoveSpeed = m_TrackSpeed = Speed;

    protected SuperEggBehaviourModel Egg => (SuperEggBehaviourModel)m_Parent;

    public override void Construct()
    {
        m_Home = Egg.GetRandomHome((m_Parameters as SuperEggHomeOutToHomerParams)?.m_Home)!;
        ConstructAfterHomeSet();
        m_EmotionTime = ChatterSeconds;
    }

    public override void FixedUpdate()
    {
        if (m_EmotionTime > 0 && (m_EmotionTime -= Clock.PhysicsDelta) <= 0)
        {
            Run<SuperEggEmotions>(face => face.PlayRandom(Faces, 0, ChatterSeconds));
        }
    }

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Face(m_Home.GetMoveFlip());

        // Several eggs may be bound for the poster's steps; this is the one that climbs them.
        m_Home.RegisterEgg(Egg);
        m_Home.OnHomeTrackStart();
        m_HomeReached = true;
    }

    public override void Destruct()
    {
        base.Destruct();
        m_Home.UnregisterEgg(Egg);

        // One that is called off the poster's steps would stay out of reach.
        Egg.SetGrabbable(true);
        Egg.Halt(m_Audio);
    }

    public override Vec3 GetFinalPosition() => m_Home.m_Track[0].Position;

    public override Node[] GetTrack() => m_Home.m_Track;

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public bool IsHomeReached() => m_HomeReached;

    protected void ConstructAfterHomeSet()
    {
        m_Home.RegisterEgg(Egg);
        base.Construct();
        StartAnimation();
    }

    private void StartAnimation() => m_Audio = Egg.SetOff();
}
