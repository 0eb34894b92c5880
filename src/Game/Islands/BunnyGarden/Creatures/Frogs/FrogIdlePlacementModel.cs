namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog far from its flies waits for them to come its way.</summary>
public class FrogIdlePlacementModel : FrogIdlePlacementModelBase
{
    public override void FixedUpdate()
    {
        if (Frog.GetHome() == null)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
        else if (HomeHasMoved() && Frog.IsInHomeRange())
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
        }
    }
}
