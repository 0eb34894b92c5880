/*
 * Runs a bee as a set of named states that hand over to one another, with PostDrag as the hub that
 * picks the next one. Home flies to the door and slides in, HomeIdle delivers honey and rests, and
 * HomeOut crawls out and returns to PostDrag with a mark that the bee has just left. The states
 * share the bee's flower time, which tells thirst from a load of honey, and its buzz, which they
 * silence in the hive and the tray.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee, which drinks from the garden's flowers and brings honey home to its hive.</summary>
public class BeeBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string AroundHouse = "AroundHouse";
    public const string Flower = "Flower";
    public const string FlowerIdle = "FlowerIdle";

    private const float FullAfterSeconds = 4;

    /// <summary>
    /// 0 means thirsty and anything above it means honey to deliver; HomeIdle sets it back to 0.
    /// </summary>
    private float m_TimeOnFlower;
    private BeeHome? m_Home;
    private AudioElement? m_BuzzSound;
    /// <summary>
    /// Holds the wanted setting even while there is no sound yet, so that Init can apply a toggle
    /// that came before it.
    /// </summary>
    private bool _buzzing = true;

    public BeeBehaviourModel()
    {
        Add(PlacementStates.PostDrag, typeof(BeePostDragPlacementModel));
        Add(AroundHouse, typeof(BeeAroundHomePlacementModel));
        Add(AnimalStates.Home, typeof(BeeHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(BeeHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(BeeHomeOutPlacementModel));
        Add(Flower, typeof(BeeFlowerPlacementModel));
        Add(FlowerIdle, typeof(BeeFlowerIdlePlacementModel));
        Add(PlacementStates.Selector, typeof(BeeSelectorPlacementModel));
    }

    public override void Init()
    {
        base.Init();
        m_BuzzSound = Node.PrepareLoop(GardensSounds.BeeFly, new Volume(1));
        ToggleBuzzSound(_buzzing);
    }

    /// <summary>
    /// The hive found is kept, and while there is none each call searches again, inactive hives
    /// included.
    /// </summary>
    public BeeHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? Stage.FindAll<BeeHome>(includeInactive: true).FirstOrDefault();

    public void AddTimeOnFlower(float t) => m_TimeOnFlower += t;

    public void ClearFlowerTime() => m_TimeOnFlower = 0;

    public float GetFlowerTime() => m_TimeOnFlower;

    /// <returns>1 for a bee that has not drunk, 2 for one that has drunk a little, 0 for a full one.</returns>
    public int GetFlowerState() =>
        m_TimeOnFlower switch
        {
            0 => 1,
            <= FullAfterSeconds => 2,
            _ => 0,
        };

    public void ToggleBuzzSound(bool on)
    {
        _buzzing = on;
        m_BuzzSound?.Pause(!on);
    }
}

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
        // Either mark keeps the bee from turning straight back into the hive, but not from heading
        // for a flower.
        var justLeft = m_Parameters is BeeHomeOutModelParams or BeeHomeOutRushModelParams;
        // Rolls of 0 to 99 keep the bee out, so it is homesick about nine times in ten.
        var homesick = Rng.Range(0, 1000) > HomeAbove;
        bee.ToggleBuzzSound(true);
        // Without a hive, Home and AroundHouse both interrupt back to PostDrag, so choosing either
        // here would send the bee round in circles.
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers || this.Hive() == null)
        {
            HangInPlace();
        }
        else if (flowers.HasFreeFlowers() && bee.GetFlowerTime() == 0)
        {
            // Only a flower time of exactly 0 leads here; a bee that has drunk even a little
            // circles or goes home until the hive clears it.
            bee.CreatePlacementModel(BeeBehaviourModel.Flower);
        }
        else
        {
            bee.CreatePlacementModel(homesick && !justLeft ? AnimalStates.Home : BeeBehaviourModel.AroundHouse);
        }
    }

    /// <summary>A drag leaves the bee without a floor, and in front of the tray.</summary>
    private void HangInPlace()
    {
        this.AttachToFloor();
        var node = GetTransform();
        node.Position = node.Position.WithZ(-BeeZigZagPointPlacementModel.InFront);
        FreshTween().LocalScale(Vec3.One, StandardSnapPlacementModel.Seconds).Go();
        RefreshOwnBodies();
    }
}

/// <summary>A bee flies to the door of its hive and slips in.</summary>
public class BeeHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float DoorDistance = 0.05f;
    private const float DoorSeconds = 0.3f;
    private const float InsideSeconds = 1;

    /// <summary>
    /// Once set, the zig-zag steps are skipped, so that they don't fight the tween that moves the
    /// bee.
    /// </summary>
    private bool m_SuckInState;
    private Node[] m_Track = [];
    private BeeHome _hive = null!;

    public override void Construct()
    {
        if (this.Hive() is not { } hive)
        {
            Interupt(null);
            return;
        }
        _hive = hive;
        // The hive node's children serve as the track and are picked by index, so their order
        // matters.
        m_Track = SceneObjectHelper.GetChildTransforms(hive.Node)!;
        // Must be set before ZigZagConstruct, which asks GetRandomPoint for the first goal and so
        // reads the target and the hive.
        m_Target = m_Track[BeeHome.Entrance];
        ZigZagConstruct();
    }

    /// <summary>
    /// The goal is the door every time, at the hive's own depth, so it doesn't jump about as in
    /// other zig-zag flights.
    /// </summary>
    public override Vec3 GetRandomPoint() => m_Target.Position.WithZ(_hive.Node.Position.Z);

    public override void FixedUpdate()
    {
        if (m_SuckInState)
        {
            return;
        }
        base.FixedUpdate();
        if (IsWithin(DoorDistance, m_NextPosition))
        {
            DrawIn();
        }
    }

    public override void Update()
    {
        if (!m_SuckInState)
        {
            base.Update();
        }
    }

    public override void InstantFinalization()
    {
        JumpOnto(m_Track[BeeHome.Inside]);
        this.FinalizeAs(AnimalStates.HomeIdle);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Animate(AnimalSteps.RunClip);
    }

    private void DrawIn()
    {
        this.Bee()!.ToggleBuzzSound(false);
        m_SuckInState = true;
        this.SetReachable(false);
        this.Animate(AnimalSteps.IdleClip);
        _hive.BeeHivePeekStopper();
        OwnDepth?.UnregisterFromOrdering();
        this.Face(right: false);
        // Two slides follow each other, 0.3 seconds to the door and 1 second inside, and then
        // HomeIdle takes over.
        SlideTo(m_Track[BeeHome.Entrance], DoorSeconds, SlipInside);
    }

    private void SlipInside() =>
        SlideTo(m_Track[BeeHome.Inside], InsideSeconds, () => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle));

    private void SlideTo(Node point, float seconds, NoArgumentDelegate then)
    {
        // Hanging the bee under the point first makes local zero the point itself, which is where
        // the tween ends.
        GetTransform().SetParent(point);
        FreshTween().LocalPosition(Vec3.Zero, seconds).LocalRotation(Vec3.Zero, seconds).FinishMethod(then).Go();
    }
}

/// <summary>A bee hands over its honey and rests in the hive, until it feels like going out.</summary>
public class BeeHomeIdlePlacementModel : BeePlacementModel
{
    private const int RestlessUpTo = 249;
    private const int AimlessUpTo = 99;

    private float m_Time;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        var bee = this.Bee()!;
        // Has to be read before ClearFlowerTime below, or no honey would ever be counted.
        if (bee.GetFlowerTime() > 0)
        {
            bee.GetHome()?.IncreaseHoney();
        }
        bee.ToggleBuzzSound(false);
        bee.ClearFlowerTime();
        m_Time = RestSeconds();
        SetProcessing(true);
        this.SetReachable(false);
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time >= 0)
        {
            return;
        }
        if (WantsOut())
        {
            Interupt(null);
        }
        // A bee that stays in rests another 4 to 10 seconds, instead of rolling again at the next
        // physics step.
        m_Time = RestSeconds();
    }

    /// <summary>
    /// Leaves through HomeOut and not directly to PostDrag, so the bee comes out by the door; the
    /// parameters carry the delay when it is sent out.
    /// </summary>
    public override void Interupt(PlacementModelBaseParams? parameters) =>
        m_Parent.CreatePlacementModel(AnimalStates.HomeOut, "", parameters);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
    }

    private static float RestSeconds() => Rng.Range(4f, 10f);

    /// <summary>
    /// The first roll passes about one time in four. With no free flower a second roll of about one
    /// in ten must pass too, which leaves roughly one rest in forty.
    /// </summary>
    private static bool WantsOut() =>
        Rng.Range(0, 1000) <= RestlessUpTo
        && (RegisterManager.Find<FlowersRegistrator>()?.HasFreeFlowers() == true || Rng.Range(0, 1000) <= AimlessUpTo);
}

/// <summary>The child sends the bee out, after so many seconds.</summary>
public class BeeHomeOutPlacementModelParams(float delay) : PlacementModelBaseParams
{
    public float m_Delay = delay;
}

/// <summary>A bee crawls out to the door of its hive.</summary>
public class BeeHomeOutPlacementModel : BeePlacementModel
{
    private const float OwnDelay = 0.01f;
    private const float CrawlSeconds = 0.3f;

    private Node[] m_Track = [];

    public override void Construct()
    {
        base.Construct();
        if (this.Hive() is not { } hive)
        {
            // PostDrag then finds no hive either, and hangs the bee in place.
            Interupt(null);
            return;
        }
        hive.BeeHivePeekStopper();
        this.Face(right: true);
        this.Animate(AnimalSteps.IdleClip);

        var node = GetTransform();
        m_Track = SceneObjectHelper.GetChildTransforms(hive.Node)!;
        // Puts the bee exactly on the inner point, then hangs it under the door, so that the gap
        // between them becomes the local offset that the tween brings to zero.
        node.SetParent(m_Track[BeeHome.Inside]);
        node.LocalPosition = Vec3.Zero;
        node.SetParent(m_Track[BeeHome.Entrance]);

        // Null when the bee leaves by itself: it then waits just 0.01 seconds and gets the other
        // mark at the end.
        var rush = m_Parameters as BeeHomeOutPlacementModelParams;
        FreshTween()
            .Delay(rush?.m_Delay ?? OwnDelay)
            .LocalPosition(Vec3.Zero, CrawlSeconds)
            .LocalRotation(Vec3.Zero, CrawlSeconds)
            .FinishMethod(() => Interupt(rush is null ? new BeeHomeOutModelParams() : new BeeHomeOutRushModelParams()))
            .Go();
        this.SetReachable(false);
    }

    public override void Destruct()
    {
        base.Destruct();
        // Ends the unreachable spell that began when the bee was drawn in at the door and lasted
        // through its rest.
        this.SetReachable(true);
        this.Animate(AnimalSteps.RunClip);
    }
}

/// <summary>A bee in the tray, where it keeps quiet.</summary>
public class BeeSelectorPlacementModel : CharacterSelectorPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Bee()!.ToggleBuzzSound(false);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Bee()!.ToggleBuzzSound(true);
    }
}

/// <summary>Stills a flier's wings while it is in the tray.</summary>
public class BeeAnimatorSelectificator : SelificatorBase
{
    public const string StillClip = "IdleStatic";

    public string m_AnimationGui = StillClip;

    /// <summary>
    /// Makes SetGame restart the wings only after a stay in the tray, so that a call without one
    /// leaves the current clip alone.
    /// </summary>
    private bool m_InGui;

    public override void SetGui()
    {
        SetGuiUniversal();
        Run<BeeAnimator>(animator => animator.Play(m_AnimationGui));
        m_InGui = true;
    }

    public override void SetGame()
    {
        SetGameUniversal();
        if (m_InGui)
        {
            // No state of a bee in the air asks for a clip, so it would fly on with still wings.
            Run<BeeAnimator>(animator => animator.Play(animator.m_InitialAnimation));
        }
        m_InGui = false;
    }
}
