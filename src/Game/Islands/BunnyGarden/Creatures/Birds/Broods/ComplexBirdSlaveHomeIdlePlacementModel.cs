namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick sits at home until its master is about or there is something to eat.</summary>
public class ComplexBirdSlaveHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        this.Animate(AnimalSteps.IdleClip);
        this.Face(right: false);
        TweenPose(FreshTween().LocalPosition(Vec3.Zero, StandardSnapPlacementModel.Seconds), Vec3.Zero, Vec3.One);
        SetProcessing(true);
    }

    public override void AllTweensFinished() => RefreshOwnBodies();

    public override void FixedUpdate()
    {
        if (this.Chick().IsCalledOut())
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
