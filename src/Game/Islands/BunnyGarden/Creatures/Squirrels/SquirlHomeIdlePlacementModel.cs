namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel sits on its bough, until it spots a pine cone or fancies its house.</summary>
public class SquirlHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const int ChanceOfHouseIn1000 = 100;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
    }

    public override float GetIdleTime() => 1;

    public override void IdleEnd()
    {
        m_Time = GetIdleTime();
        if (((SquirlBehaviourModel)m_Parent).SeesPinecone())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeOut);
        }
        else if (Rng.Range(0, 1000) < ChanceOfHouseIn1000)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseIn);
        }
    }
}
