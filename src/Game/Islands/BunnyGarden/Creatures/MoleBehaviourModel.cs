namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a mole, which digs from hole to hole and brings up a diamond each time.</summary>
public class MoleBehaviourModel : HogBehaviourModel
{
    public const string HomeDisplace = "HomeDisplace";
    public const string HomeDiamond = "HomeDiamond";

    /// <summary>The node in its paws under which a diamond hangs.</summary>
    public const string DiamondPoint = "Diamond";

    public Template m_Template = null!;

    public MoleBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(MoleDragPlacementModel));
        Add(AnimalStates.IdleGroundAlt, typeof(MoleDecisionIdlePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(MoleHomeIdlePlacementModel));
        Add(HomeDisplace, typeof(MoleDisplacePlacementModel));
        Add(HomeDiamond, typeof(MoleHomeDiamondPlacementModel));
    }

    public override AutomaticsGardensHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<MoleHome>();

    public Template GetTemplate() => m_Template;
}

/// <summary>A mole that is pulled out of its hole drops its diamond.</summary>
public class MoleDragPlacementModel : InputCharacterDraggingPlacementModel
{
    private const float DropBelow = 0.5f;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        var below = new StandardForcedUnmountPlacementModelParams(GetTransform().Position + Vec3.Down * DropBelow);
        foreach (
            var diamond in m_Parent
                .FindInObjectScope(MoleBehaviourModel.DiamondPoint)!
                .GetAllBelow<BehaviourModelBase>()
        )
        {
            Log.Debug("found " + diamond.Name);
            diamond.CreatePlacementModel(PlacementStates.UnMountForced, "", below);
        }
    }
}

/// <summary>A mole that is out of its hole stands where it was put.</summary>
public class MoleDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}

/// <summary>A mole that has been put into its hole ducks out of sight, and soon starts digging.</summary>
public class MoleHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const float SecondsShown = 5;
    private const float SecondsToDig = 1.5f;

    private float m_TimeToChangeState;

    public bool m_Show { get; private set; }

    public override void Construct()
    {
        base.Construct();
        Show(false);
        m_TimeToChangeState = SecondsToDig;
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        m_TimeToChangeState -= Clock.PhysicsDelta;
        if (m_TimeToChangeState <= 0)
        {
            IdleEnd();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        this.SetReachable(true);
    }

    public override float GetIdleTime() => 1;

    public override void IdleEnd() => m_Parent.CreatePlacementModel(MoleBehaviourModel.HomeDisplace);

    public void Show(bool show)
    {
        this.Animate(show ? "Show" : "Hide");
        m_TimeToChangeState = SecondsShown;
        m_Show = show;
        this.SetReachable(show);
    }
}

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

/// <summary>A mole comes up and proudly shows a diamond, which the child has a few seconds to take.</summary>
public class MoleHomeDiamondPlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const float ScaleDelay = 0.3f;
    private const float GrowSeconds = 0.3f;
    private const float ShrinkSeconds = 0.25f;
    private const float SecondsToBeam = 2;
    private const float AllButOver = 0.1f;

    private Node m_Parentizer = null!;
    private Node? m_Object;
    private bool m_Hide;

    private bool HoldsDiamond => m_Object != null && m_Object.Parent == m_Parentizer;

    public override void Construct()
    {
        base.Construct();
        m_Object = ObjectInstanceCreator.StaticCreateObject(
            ((MoleBehaviourModel)m_Parent).GetTemplate(),
            Vec3.Zero,
            Quat.Identity,
            1
        );
        m_Parentizer = m_Parent.FindInObjectScope(MoleBehaviourModel.DiamondPoint)!;
        m_Object.SetParent(m_Parentizer);
        SceneObjectHelper.Identity(m_Object);
        m_Object.Get<Diamond>()?.CreateRandomDiamond();
        m_Parentizer.LocalScale = Vec3.Zero;
        ScaleDiamond(1, GrowSeconds);

        this.Animate("ShowDiamond");
        var pride = Rng.Value > 0.5f ? ExpressionType.Smile : ExpressionType.Laugh;
        Run<CharacterEmotions>(face => face.PlayExpressionDelayed(pride, SecondsToBeam));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (!m_Destructed && m_Object != null && !HoldsDiamond && m_Time > AllButOver)
        {
            m_Object = null;
            Hide();
        }
    }

    public override void InstantFinalization()
    {
        DestroyHeldDiamond(immediate: true);
        m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
    }

    public override float GetIdleTime() => 8;

    public override void IdleEnd()
    {
        if (m_Hide)
        {
            DestroyHeldDiamond(immediate: false);
            m_Parent.CreatePlacementModel(MoleBehaviourModel.HomeDisplace);
            return;
        }
        Hide();
        ScaleDiamond(0, ShrinkSeconds);
    }

    private void Hide()
    {
        m_Hide = true;
        m_Time = this.Animate("HideDiamond");
        this.SetReachable(false);
    }

    private void ScaleDiamond(float scale, float seconds) =>
        TweenAdaptive
            .Begin(m_Parentizer)
            .Stop()
            .Delay(ScaleDelay)
            .LocalScale(Vec3.One * scale, seconds)
            .FinishMethod(RefreshOwnBodies)
            .Go();

    private void DestroyHeldDiamond(bool immediate)
    {
        if (HoldsDiamond)
        {
            SceneObjectHelper.SafeDestroyObject(m_Object, immediate);
            m_Object = null;
        }
    }
}

/// <summary>The mole's hole, which closes when the mole digs away and opens again somewhere in view.</summary>
public class MoleHome : AutomaticsGardensHome
{
    private const float ScreenBorder = 0.15f;

    /// <summary>Forwards, the hole closes.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public Camera? m_Camera;

    public override StateMicroSaveData? GetState() =>
        new Vector3MicroSaveData { ValueV = Get<StaticPosition>()!.GetGamePosition() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            Node.Position = saved.ValueV;
            Run<StaticPosition>(position => position.SetGamePosition(saved.ValueV));
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public void EnableHome(bool enable)
    {
        m_Animation.Play(!enable, false);
        Node.PlaySound(GardensSounds.MoleDig);
    }

    public void Displace() =>
        MoleHomePhysics.Relocate(
            this,
            MoleHomePhysics.RandomPoint,
            point => CameraControll.Instance.IsInScreen(point, ScreenBorder)
        );

    public Node GetParentForMole() => m_Track[^1];
}

/// <summary>Marks a body whose shape is a region where the mole's hole and the frog's flies may turn up.</summary>
public class MoleHomePhysics : Component
{
    private const int Tries = 100;

    /// <summary>A point of any region; the larger a region, the likelier.</summary>
    public static Vec2 RandomPoint()
    {
        var regions = Array.ConvertAll(Stage.FindAll<MoleHomePhysics>(), marker => marker.Get<PhysicsBody>()!);
        var draw = Rng.Range(0, regions.Sum(region => region.GetArea()));
        return (Array.Find(regions, region => (draw -= region.GetArea()) < 0) ?? regions[^1]).GetRandomPoint();
    }

    /// <summary>Moves a home to the first point drawn that suits, or else to the last of many.</summary>
    public static void Relocate(AutomaticsGardensHome home, Func<Vec2> draw, Predicate<Vec2> suits)
    {
        var point = draw();
        for (var i = 1; i < Tries && !suits(point); i++)
        {
            point = draw();
        }
        home.Node.Position = point;
        home.Run<StaticPosition>(position => position.UsePosition());
        home.RunChilds<PhysicsBody>(body => body.Refresh());
    }
}

/// <summary>The opening of the hole, into which the child can put the mole back.</summary>
public class MoleSnapperHolder : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
