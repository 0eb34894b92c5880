namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick stands beside its master for as long as that stays and there is nothing to eat.</summary>
public class ComplexBirdSlaveIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
        this.Animate(AnimalSteps.IdleClip);
    }

    public override void FixedUpdate()
    {
        if (this.IsOnCurrentFloor() && (!this.Chick().IsMasterResting || this.Chick().NoticesFood()))
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
