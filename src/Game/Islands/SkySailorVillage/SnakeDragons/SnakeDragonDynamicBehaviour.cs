namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of the snake dragon, whose body stays put while its head roams the island.</summary>
public class SnakeDragonDynamicBehaviour : StandardStaticBehaviourModel
{
    /// <summary>The dragging point, which the finger and the carrying states move, and the head follows.</summary>
    public Node m_DraggingTransform = null!;

    /// <summary>The parent of what it holds in its mouth.</summary>
    public Node m_ParentizeTransform = null!;

    /// <summary>The point of the head that follows the dragging point.</summary>
    public Node m_ProcessingTransform = null!;

    /// <summary>The point of the mouth that is brought over a thing to take it.</summary>
    public Node m_ParentizeSnapPositionTransform = null!;
    public MouthEater m_Eater = null!;
    public MouthDrinker m_Drinker = null!;
    public ObjectInstanceCreator m_FruitCreator = null!;

    /// <summary>The middle of the circle in which a finger can pull the head.</summary>
    public Node m_CenterTransform = null!;
    public float m_MaxDistance;
    public OptiAnimationListController m_Animation = null!;
    public SnapperHolder m_TreeHolder = null!;

    public SnakeDragonDynamicBehaviour()
    {
        Add(SnakeDragonActions.Idle, typeof(SnakeDragonIdlePlacementModel));
        Add(SnakeDragonActions.FastIdle, typeof(SnakeDragonIdlePlacementModelFast));
        Add(PlacementStates.InputDown, typeof(SnakeDragonDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(SnakeDragonPostDragPlacementModel));
        Add(SnakeDragonActions.Prison, typeof(SnakeDragonPrisonPlacementModel));
        Add(SnakeDragonActions.Fire, typeof(SnakeDragonFirePlacementModel));
        Add(SnakeDragonActions.SmallTree, typeof(SnakeDragonSmallTreePlacementModel));
        Add(SnakeDragonActions.Unmount, typeof(SnakeDragonUnmountPlacementModel));
        Add(SnakeDragonActions.Mount, typeof(SnakeDragonMountPlacementModel));
        Add(SnakeDragonActions.FruitGive, typeof(SnakeDragonGiveFruitPlacementModel));
        Add(SnakeDragonActions.EatFood, typeof(SnakeDragonEatFoodPlacementModel));
        Add(SnakeDragonActions.EarthQuake, typeof(SnakeDragonEarthQuakePlacementModel));
        Add(SnakeDragonActions.PrisonQuake, typeof(SnakeDragonPrisonQuakePlacementModel));
        Add(SnakeDragonActions.Screem1, typeof(SnakeDragonScreemPlacementModel));
        Add(SnakeDragonActions.Screem2, typeof(SnakeDragonScreem2PlacementModel));
        Add(SnakeDragonActions.EatFruit, typeof(SnakeDragonEatFruitPlacementModel));
        Add(SnakeDragonActions.SmallTreeHang, typeof(SnakeDragonSmallTreeHangPlacementModel));
        Add(SnakeDragonActions.Sleep, typeof(SnakeDragonSleepPlacementModel));
        Add(SnakeDragonActions.Boat, typeof(SnakeDragonBoatPlacementModel));
        Add(SnakeDragonActions.PrisonWater, typeof(SnakeDragonPrisonWaterPlacementModel));
    }

    public override void PostLoad() => CreatePlacementModel(SnakeDragonActions.FastIdle);

    public override void PreSave()
    {
        var held = m_ParentizeTransform.ChildrenSnapshot();
        CreatePlacementModel(SnakeDragonActions.Idle);

        // A thing that has just fallen from the mouth may have had its turn already, and would be saved in mid-air.
        foreach (var thing in held)
        {
            StaticRun<BehaviourModelBase>(thing, behaviour => behaviour.PreSave());
        }
    }

    public override void AnimationKeyFrame(string key) =>
        (GetCurModel() as SnakeDragonAnimationPlacementModelBase)?.AnimationKeyFrame(key);

    /// <summary>Lets a thing fall, even while it is still sliding into the mouth.</summary>
    public void LetFall(Node thing)
    {
        // A fall is kept within the current floor, and the child may have left for another.
        var floorer = CameraControll.Instance.Floorer;
        var shown = floorer.GetCurrentFloor();
        floorer.SwitchToFloor(floorer.GetFloorByPosition(Node.Position));
        try
        {
            StaticRun<BehaviourModelBase>(
                thing,
                behaviour =>
                {
                    behaviour.UnLockForced();
                    behaviour.CreatePlacementModel(PlacementStates.PostDrag);
                }
            );
        }
        finally
        {
            floorer.SwitchToFloor(shown);
        }
    }

    public bool IsInMouth(Component? thing) => thing != null && thing.Node.Parent == m_ParentizeTransform;

    public Vec3 GetCenterPosition() => m_CenterTransform.Position;

    public Node GetDraggingTransform() => m_DraggingTransform;

    public Node GetParentizeTransform() => m_ParentizeTransform;

    public Node GetProcessingTransform() => m_ProcessingTransform;

    public Node GetParentizeSnapPositionTransform() => m_ParentizeSnapPositionTransform;

    public MouthEater GetEater() => m_Eater;

    public MouthDrinker GetDrinker() => m_Drinker;

    public ObjectInstanceCreator GetFruitCreator() => m_FruitCreator;

    public float GetMaxDistance() => m_MaxDistance;

    public OptiAnimationListController GetAnimation() => m_Animation;

    public SnapperHolder GetTreeHolder() => m_TreeHolder;
}

/// <summary>The names of the snake dragon's states.</summary>
public static class SnakeDragonActions
{
    public const string Idle = PlacementStates.IdleGround;
    public const string FastIdle = "IdleGroundFast";
    public const string Prison = "Prison";
    public const string Fire = "Fire";
    public const string SmallTree = "SmallTree";
    public const string Unmount = "Unmount";
    public const string Mount = "Mount";
    public const string FruitGive = "FruitGive";
    public const string EatFood = "EatFood";
    public const string EarthQuake = "EarthQuake";
    public const string PrisonQuake = "PrisonQuake";
    public const string Screem1 = "Screem1";
    public const string Screem2 = "Screem2";
    public const string EatFruit = "EatFruit";
    public const string SmallTreeHang = "SmallTreeHang";
    public const string Sleep = "Sleep";
    public const string Boat = "Boat";
    public const string PrisonWater = "PrisonWater";
}
