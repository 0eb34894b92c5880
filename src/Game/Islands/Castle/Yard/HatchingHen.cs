namespace Marrowvale.Game.Islands.Castle;

/// <summary>The hen who takes an egg, rolls it down her chute and hatches whatever is in it.</summary>
public class HatchingHen : InteractableObject
{
    public const string EggTag = "HatchableEgg";
    public const string EggHintKey = "EggDynamic";
    public const int RollCount = 4;

    private const string EggOverHen = "EggOverHen";
    private const int BlinkLayer = 2;
    private const float TakeSeconds = 0.3f;
    private const float SecondsToCrack = 0.75f;

    public StaticHint? m_Hint;
    public StateAnimator[] m_AnimatorsCurtains = [];

    /// <summary>The eggs that are being held over her.</summary>
    private readonly List<Node> m_Egg = [];
    private Node? m_ActiveEgg;
    private int m_RollAnimCounter = 1;
    private StateAnimator m_Animator = null!;
    private Node m_Hatcher = null!;

    public Node? m_RollStart { get; private set; }
    public Node? m_RollEnd { get; private set; }

    private bool IsHatching => m_ActiveEgg != null;

    public override void Init()
    {
        base.Init();
        m_Animator = Get<StateAnimator>()!;
        m_RollStart = Node.Find("RollStart");
        m_RollEnd = Node.Find("RollEnd");
        m_Hatcher = Node["Hatcher"];
    }

    public override void OnActivate()
    {
        base.OnActivate();
        BuildCharacterIfInProgress(silent: true);

        // Her routines died when the child left the floor.
        AutoBehaviouEnable(true);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (IsHatching)
        {
            return;
        }
        base.ActionDown(mousePosition, index);
        Wow();
        m_Animator.SetTrigger("Clicked");
        m_Hint?.StartHint();
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot() is { Tag: EggTag } egg && egg.Get<DynamicObject>()?.IsPressed() == true)
        {
            m_Egg.Add(egg);
            RefreshEnters();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Egg.Remove(p.GetRoot()))
        {
            RefreshEnters();
        }
    }

    public override void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator)
    {
        var egg = p.GetRoot();
        if (!IsHatching && m_Egg.Contains(egg))
        {
            // The hen only offers to take the egg. Taken at once, it would start to fall all the same.
            AddInteraction(egg.Get<DynamicObject>()!, this, () => Take(egg), Node.Position.Z);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        AutoBehaviouEnable(true);
    }

    public override void PreSave() => BuildCharacterIfInProgress(silent: true);

    public void AutoBehaviouEnable(bool enable)
    {
        StopAllRoutines();
        if (enable && IsRunning)
        {
            StartRoutine(Cluck());
            StartRoutine(Blink());
        }
    }

    public void RefreshEnters()
    {
        if (IsHatching)
        {
            return;
        }
        m_Animator.SetBool(EggOverHen, m_Egg.Count > 0);
        if (m_Egg.Count > 0)
        {
            Wow();
        }
    }

    public void AnimateMouth() => m_Animator.SetTrigger("Cluck");

    public void PlayCurtainAnimation() =>
        Array.ForEach(m_AnimatorsCurtains, curtain => curtain.SetTrigger("ToggleCurtains"));

    public void RollDownEgg()
    {
        m_Animator.SetBool(EggOverHen, false);
        if (!IsHatching)
        {
            return;
        }
        Node.PlaySound(CastleSounds.Floor1.EggHatch);
        m_Hatcher.Get<StateAnimator>()!.SetTrigger($"Move{m_RollAnimCounter}");
        m_RollAnimCounter = m_RollAnimCounter % RollCount + 1;
    }

    /// <summary>The egg has rolled down: it lies still for a moment, and hatches.</summary>
    public IEnumerator BuildCharacterMethod(StateAnimator animator)
    {
        var egg = m_ActiveEgg;
        if (egg == null)
        {
            yield break;
        }
        egg.SetParent(null);
        animator.Play("Idle", 0, 0);
        yield return Wait.Seconds(SecondsToCrack);

        // A save may have hatched it meanwhile, and made room for the next.
        if (m_ActiveEgg == egg && BuildCharacterIfInProgress(silent: false) is { } creature)
        {
            StaticRunChildsObjectScope<AchievementMarker>(
                creature,
                marker => marker.StartAchievement(AchievementType.CharacterCreation, 0)
            );
        }
    }

    /// <param name="silent">The creature lands at once.</param>
    /// <returns>The creature, or null when no egg is being hatched.</returns>
    public Node? BuildCharacterIfInProgress(bool silent)
    {
        if (m_ActiveEgg.OrNull() is not { } egg)
        {
            return null;
        }
        var creature = egg.Get<ObjectInstanceCreator>()!.CreateObject();
        creature.Position = egg.Position;
        creature.LocalAngles = Vec3.Zero;
        creature.LocalScale = Vec3.Zero;
        StaticRunChilds<BehaviourModelBase>(creature, behaviour => SetDown(behaviour, silent));

        StaticRun<BehaviourModelBase>(egg, behaviour => behaviour.UnLockBySession(this.HashKey()));
        SceneObjectHelper.SafeDestroyObject(egg);
        m_ActiveEgg = null;
        RefreshEnters();
        AutoBehaviouEnable(true);
        return creature;
    }

    private void Take(Node egg)
    {
        StopAllRoutines();
        StaticRun<BehaviourModelBase>(
            egg,
            behaviour =>
            {
                // The lock keeps fingers from taking the egg off the chute.
                behaviour.CreatePlacementModel(PlacementStates.IdleAfterSnap);
                behaviour.LockBySession(this.HashKey());
            }
        );
        egg.SetParent(m_Hatcher);
        egg.LocalPosition = egg.LocalPosition.WithZ(0);
        Node.PlaySound(CastleSounds.Floor1.HenActivate);
        TweenAdaptive.Begin(egg).Stop().LocalPosition(Vec3.Zero, TakeSeconds).Go();
        m_Animator.SetTrigger("Hatch");
        m_ActiveEgg = egg;
        m_Hint?.Forget();
        HintsManager.Instance.FinalizeKey(EggHintKey);
    }

    private void SetDown(BehaviourModelBase creature, bool silent)
    {
        var floorer = CameraControll.Instance.Floorer;
        var floor = floorer.GetFloorByPosition(Node.Position.XY);
        if (floor != floorer.GetCurrentFloor() && m_RollEnd != null)
        {
            // A fall always ends on the floor that is being shown, which is not hers.
            creature.Node.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[floor]);
            creature.Node.Position = m_RollEnd.Position;
            creature.Node.LocalScale = Vec3.One;
            creature.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }
        var fall = creature.CreatePlacementModel(PlacementStates.PostDrag);
        if (silent)
        {
            fall?.InstantFinalization();
        }
    }

    private void Wow() => Run<HatchEmotions>(face => face.PlayExpression(ExpressionType.Wow));

    private IEnumerator Cluck() => Repeat(8, 15, Wow);

    private IEnumerator Blink() => Repeat(4, 7, () => m_Animator.Play("Blink", BlinkLayer, 0));

    private static IEnumerator Repeat(int leastSeconds, int mostSeconds, Action act)
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(leastSeconds, mostSeconds + 1));
            act();
        }
    }
}

/// <summary>The hatching hen's face.</summary>
public class HatchEmotions : CharacterEmotions;

/// <summary>Which creature an egg holds; only the hen gets it out.</summary>
public class EggInstanceCreator : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }

    public override StateMicroSaveData? GetState() => null;

    public string GetInstanceName() => m_PossibleObjectsToCreate[0].Root.Name;
}

/// <summary>Shows that the hen wants an egg.</summary>
public class HatchHint : StaticHint;

/// <summary>Carries the egg down the hen's chute.</summary>
public class HenHatcher : InteractableObject
{
    public HatchingHen m_Hen = null!;

    /// <summary>The roll's last event.</summary>
    public IEnumerator HatchEgg()
    {
        StartRoutine(m_Hen.BuildCharacterMethod(Get<StateAnimator>()!));
        yield return null;
    }
}
