namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick, which follows the hen of its kind, runs for seeds, and goes home when she is away.</summary>
public class VikingsChickenChildBehviourModel : PrimitiveCharacterBehaviourModel
{
    public const string MasterIdle = "MasterIdle";
    public const string MasterDrag = "MasterDrag";
    public const string TakeSeed = "TakeSeed";
    public const string SeedName = "Seed";

    private const int StepsPerLook = 6;
    private const int LookOffset = 4;

    private static int m_GlobIndex;

    public VikingsChickenType m_Type;

    private readonly int m_Index = m_GlobIndex++;
    private FoodHubTest? _appetite;

    public VikingsChickenChildBehviourModel()
    {
        Add(PlacementStates.InputDown, typeof(VikingsChickenChildDrgPlacementModel));
        Add(PlacementStates.PostDrag, typeof(VikingsChickenPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsChickenChildAutoPlacementModel));
        Add(MasterIdle, typeof(VikingsChickenChildMasterIdlePlacementModel));
        Add(MasterDrag, typeof(VikingsChickenChildMasterDragPlacementModel));
        Add(AnimalStates.Home, typeof(VikingsChickenChildMasterHomePlacementModel));
        Add(TakeSeed, typeof(VikingsChickenChildTakeSeedPlacementModel));
    }

    /// <summary>What the chick asks the food hub for.</summary>
    public FoodHubTest Appetite => _appetite ??= food => HasLanded(food) && TestFoodI(food);

    public bool IsMasterIdleInPerimeter =>
        GetMasterIdlePosition() is var hen && hen != Vec2.Zero && GroundPath.Instance.IsInPerimeter(hen);

    public bool IsMasterDraggedInPerimeter =>
        GetMasterDragPosition() is var hen && hen != Vec2.Zero && GroundPath.Instance.IsInDragPerimeter(hen);

    public static bool InterruptMasterGotInToPerimeter(
        VikingsChickenChildBehviourModel chick,
        int hash,
        string state
    ) => IsTimeToLook(hash) && chick.IsMasterIdleInPerimeter && chick.SwitchTo(state);

    public static bool InterruptMasterDragedInToPerimeter(
        VikingsChickenChildBehviourModel chick,
        int hash,
        string state
    ) => IsTimeToLook(hash) && chick.IsMasterDraggedInPerimeter && chick.SwitchTo(state);

    public static bool InterruptIdleMasterGotOutFromPerimeter(VikingsChickenChildBehviourModel chick, int hash) =>
        IsTimeToLook(hash) && !chick.IsMasterIdleInPerimeter && chick.SwitchTo(PlacementStates.IdleGround);

    public static bool InterruptDragMasterGotOutFromPerimeter(VikingsChickenChildBehviourModel chick, int hash) =>
        IsTimeToLook(hash) && !chick.IsMasterDraggedInPerimeter && chick.SwitchTo(PlacementStates.IdleGround);

    /// <summary>A seed to run for: from the island's food hub if it has one, else from the walking area's list.</summary>
    public static BehaviourModelBase? GetSeed(VikingsChickenChildBehviourModel chick)
    {
        if (FoodHub.Instance != null)
        {
            return FoodHub.Instance.FindFood(chick, float.MaxValue, chick.Appetite)?.Get<BehaviourModelBase>();
        }

        return GroundPath.Instance.OrNull()?.ContainsFreeSeeds() == true ? GroundPath.Instance.GetFreeSeed() : null;
    }

    public static bool InterruptWithFood(VikingsChickenChildBehviourModel chick, string state)
    {
        if (GetSeed(chick) is not { } seed)
        {
            return false;
        }

        chick.CreatePlacementModel(state, parameters: new VikingsChickenChildTakeSeedPlacementModelParams(seed));
        return true;
    }

    /// <summary>Turns a chick back from its way home as soon as its hen is in the walking area again.</summary>
    public bool TurnBackForMaster(int hash) =>
        InterruptMasterGotInToPerimeter(this, hash, PlacementStates.IdleGround)
        || InterruptMasterDragedInToPerimeter(this, hash, MasterDrag);

    public VikingsChickenType GetChickenType() => m_Type;

    public int GetIndex() => m_Index;

    /// <returns>Zero while the hen is not at rest on chicken ground.</returns>
    public Vec2 GetMasterIdlePosition() => GroundPath.Instance.OrNull()?.GetIdlePosition(m_Type) ?? Vec2.Zero;

    /// <returns>Zero while the hen is not being dragged.</returns>
    public Vec2 GetMasterDragPosition() => GroundPath.Instance.OrNull()?.GetDragPosition(m_Type) ?? Vec2.Zero;

    public virtual bool FoodTest(FoodParameters food) => RegistratorNamesAndIds.TruncateId(food.Name) == SeedName;

    public bool TestFoodI(FoodParameters food) => FoodTest(food);

    /// <summary>The hub lists falling food too, and forgets who reserved it when it lands.</summary>
    private static bool HasLanded(FoodParameters food) =>
        food.Get<BehaviourModelBase>()?.GetCurModel() is not StandardGravityPlacementModel;

    private static bool IsTimeToLook(int hash) =>
        GroundPath.Instance != null && (hash + AdvancedTime.Instance.m_FixedFrame + LookOffset) % StepsPerLook == 0;

    private bool SwitchTo(string state)
    {
        if (GetCurModelType() != state)
        {
            CreatePlacementModel(state);
        }

        return true;
    }
}

/// <summary>The drag of a chick, which slips from the finger at the edge of its yard and over the tray.</summary>
public class VikingsChickenChildDrgPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        if (!m_Destructed)
        {
            return;
        }

        // The lifting of the finger will not reach the chick any more, so tray and parts are let go of here.
        if (TrayItem is { m_InGui: true } item)
        {
            item.MoveObjectToGame();
        }

        Run<InteractableObject>(part => part.ActionUp(worldPos));
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var node = GetTransform();
        var before = node.LocalPosition;
        base.ProcessMovement(mousePosition, instant);
        if (GroundPath.Instance != null && !GroundPath.Instance.IsInDragPerimeter(node.Position))
        {
            node.LocalPosition = before;
            Drop();
        }

        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void MoveToGui() => Drop();

    public void Drop()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
    }
}

/// <summary>The fall of a chick, which never lands on a ship.</summary>
public class VikingsChickenPostDragPlacementModel : StandardGravityPlacementModel
{
    protected override GravityManager.GravityFinalPosition FindLanding() =>
        GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: false);
}

/// <summary>A chick runs to its resting hen and stays beside her.</summary>
public class VikingsChickenChildMasterIdlePlacementModel : ChickFollowingPlacementModel
{
    protected override void Follow(int step)
    {
        if (
            VikingsChickenChildBehviourModel.InterruptIdleMasterGotOutFromPerimeter(Chick, m_Hash)
            || step % StepsPerTarget != 0
        )
        {
            return;
        }

        var hen = Chick.GetMasterIdlePosition();
        if (m_Path is null || hen != m_MasterPosition)
        {
            RunNear(hen);
        }
    }
}

/// <summary>A chick runs after its hen while she is carried about.</summary>
public class VikingsChickenChildMasterDragPlacementModel : ChickFollowingPlacementModel
{
    private const int TargetOffset = 2;
    private const float NoticeableMove = 0.6f;

    protected override void Follow(int step)
    {
        if (
            VikingsChickenChildBehviourModel.InterruptDragMasterGotOutFromPerimeter(Chick, m_Hash)
            || (step + TargetOffset) % StepsPerTarget != 0
        )
        {
            return;
        }

        var hen = Chick.GetMasterDragPosition();
        if (m_Path is null || Vec2.Distance(hen, m_MasterPosition) > NoticeableMove)
        {
            RunNear(hen);
        }
    }
}

/// <summary>A chick whose hen is away runs to the walking area's home point and hides there.</summary>
public class VikingsChickenChildMasterHomePlacementModel : VikingsChickenChildAutoPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (GroundPath.Instance != null)
        {
            RunTo(GroundPath.Instance.GetHomePosition().XY);
        }
    }

    public override void FixedUpdate() => Chick.TurnBackForMaster(m_Hash);

    public override void EndPointReached()
    {
        Show(false);
        Run<AnimalsAutoEmotions>(emotions => emotions.StopAuto());
    }

    public override void Destruct()
    {
        base.Destruct();
        Show(true);
        Run<AnimalsAutoEmotions>(emotions => emotions.StartAuto());
    }

    private void Show(bool shown)
    {
        GetTransform().LocalScale = shown ? Vec3.One : Vec3.Zero;
        this.EnableBodiesBelow(GetTransform(), shown);
    }
}

/// <summary>The small things that the states of hens, chicks and seeds share.</summary>
public static class ChickSteps
{
    public const string EatClip = "Eat";

    public static void PlayChickClip(this PlacementModelBase model, string clip) =>
        model.m_Parent.Get<VikingsChickenChildAnimator>()?.SetAnimation(clip);

    public static bool IsOnChickenGround(this DynamicPosition? position) =>
        position?.GetHub()?.Node.Has<NoChickenGroundMarker>() == false;
}

/// <summary>Fades a chick between standing, running and pecking.</summary>
public class VikingsChickenChildAnimator : InteractableObject
{
    private const float FadeSeconds = 0.15f;

    public ClipPlayer m_Animation = null!;

    private string m_AnimationName = "";

    // A floor that comes back would leave a running chick gliding along on still legs.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_AnimationName.Length > 0)
        {
            m_Animation.Play(m_AnimationName);
        }
    }

    public void SetAnimation(string name)
    {
        if (name != m_AnimationName)
        {
            m_AnimationName = name;
            m_Animation.CrossFade(name, FadeSeconds);
        }
    }
}
