namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The parameters of a mole's digging, which needs none.</summary>
public class MoleDisplacePlacementModelParams : PlacementModelBaseParams;

/// <summary>A mole digs unseen for a good while, and then its hole opens at a new place.</summary>
public class MoleDisplacePlacementModel : StandardDynamicPlacementModel
{
    private const float ShortestDig = 90;
    private const float LongestDig = 120;
    private const float OpeningSeconds = 2;

    private MoleHome m_Home = null!;

    // Seconds left underground, and then until it comes up.
    private float m_Time2;
    private float m_Time3;

    public override void Construct()
    {
        this.SetReachable(false);
        m_Home = InteractableObject.StaticGetParentObject(GetTransform().Parent!)!.Get<MoleHome>()!;
        m_Home.EnableHome(false);
        m_Time2 = Rng.Range(ShortestDig, LongestDig);
        this.Animate("HideInit");
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if (m_Time2 > 0 && (m_Time2 -= Clock.PhysicsDelta) <= 0)
        {
            m_Home.Displace();
            m_Home.EnableHome(true);
            m_Time3 = OpeningSeconds;
        }
        if (m_Time3 > 0 && (m_Time3 -= Clock.PhysicsDelta) <= 0)
        {
            m_Parent.CreatePlacementModel(MoleBehaviourModel.HomeDiamond);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        this.SetReachable(true);
    }
}
