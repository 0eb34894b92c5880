namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel dozes in its house, until it smells a pine cone or has had enough.</summary>
public class SquirlHouseIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const int ChanceOfLeavingIn1000 = 50;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: true);
        this.Animate("House");
    }

    public override float GetIdleTime() => 4;

    public override void IdleEnd()
    {
        m_Time = GetIdleTime();
        if (((SquirlBehaviourModel)m_Parent).SeesPinecone() || Rng.Range(0, 1000) < ChanceOfLeavingIn1000)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseOut);
        }
    }
}
