namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The bee has just left its hive by itself.</summary>
public class BeeHomeOutModelParams : PlacementModelBaseParams;

/// <summary>The bee has just been driven out of its hive.</summary>
public class BeeHomeOutRushModelParams : PlacementModelBaseParams;

/// <summary>A bee decides where to fly: to a flower if it is thirsty, and else mostly home.</summary>
public class BeePostDragPlacementModel : StandardDynamicPlacementModel
{
    private const int HomeAbove = 99;

    public override void Construct()
    {
        var bee = this.Bee()!;
        var justLeft = m_Parameters is BeeHomeOutModelParams or BeeHomeOutRushModelParams;
        var homesick = Rng.Range(0, 1000) > HomeAbove;
        bee.ToggleBuzzSound(true);
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers || this.Hive() == null)
        {
            HangInPlace();
        }
        else if (flowers.HasFreeFlowers() && bee.GetFlowerTime() == 0)
        {
            bee.CreatePlacementModel(BeeBehaviourModel.Flower);
        }
        else
        {
            bee.CreatePlacementModel(homesick && !justLeft ? AnimalStates.Home : BeeBehaviourModel.AroundHouse);
        }
    }

    /// <summary>A drag leaves it without a floor, and in front of the tray.</summary>
    private void HangInPlace()
    {
        this.AttachToFloor();
        var node = GetTransform();
        node.Position = node.Position.WithZ(-BeeZigZagPointPlacementModel.InFront);
        FreshTween().LocalScale(Vec3.One, StandardSnapPlacementModel.Seconds).Go();
        RefreshOwnBodies();
    }
}
