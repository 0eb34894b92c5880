namespace Marrowvale.Game.Characters;

/// <summary>The states of a character, who stands in a pool where a toy would bob.</summary>
public class CharacterBehaviourModel : StandardDynamicBehaviourModel
{
    public const string IdleAfterMountOrSnap = "IdleAfterMountOrSnap";
    public const string BallCatching = "BallCatching";
    public const string Stand = "Stand";

    public CharacterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(InputCharacterDraggingPlacementModel));
        AddRestingStates(this);
        Add(BallCatching, typeof(UniversalCatchPlacementModel));
        Add(Stand, typeof(CharacterIdleStandingPlacementModel));
    }

    /// <summary>The rows that walking and flying characters share.</summary>
    internal static void AddRestingStates(BehaviourModelBase table)
    {
        table.Add(PlacementStates.Snap, typeof(CharacterSnapPlacementModel));
        table.Add(IdleAfterMountOrSnap, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleAfterMount, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleAfterSnap, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleGround, typeof(CharacterIdleStandingPlacementModel));
        table.Add(PlacementStates.IdlePool, typeof(CharacterIdleStandingPlacementModel));
        table.Add(PlacementStates.IdleOcean, typeof(CharacterIdleOceanPlacementModel));
        table.Add(PlacementStates.IdleClouds, typeof(CharacterIdleCloudsPlacementModel));
    }
}

/// <summary>The drag of a character, who dangles from the finger and counts as in the world except over the tray.</summary>
public class InputCharacterDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.SetDefaultEmotion(ExpressionType.Neutral_NoSound);
    }

    public override void MoveToGui()
    {
        base.MoveToGui();
        this.UnregisterFromGame();
    }

    public override void MoveToGame()
    {
        base.MoveToGame();
        this.RegisterInGame();
    }

    /// <summary>Being carried along by the camera is no reason to swing.</summary>
    public override void Displace(Vec2 displace)
    {
        base.Displace(displace);
        Run<CharacterDragger>(dragger => dragger.Displace(displace));
    }

    public override void RefreshActionAnimation() => this.PlayDragAnimation();
}

/// <summary>A character standing about, in the pose that its decisions ask for and the mood of the place.</summary>
public class CharacterIdleStandingPlacementModel : StandardIdlePlacementModel
{
    private const float SettleSeconds = 0.1f;

    public override void Construct()
    {
        StandardConstruct();
        this.TakeEmotionFromHubs();
        FreshTween()
            .LocalScale(Vec3.One, SettleSeconds, fastFlips: true)
            .LocalRotation(OwnIdleRotation, SettleSeconds)
            .FinishMethod(AllTweensFinished)
            .Go();
        this.RegisterInGame();
        m_Parent.Decide<CentralBehaviourDecisionTypeBase>(true);
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();

    public override void Destruct()
    {
        base.Destruct();
        this.SetDefaultEmotion(ExpressionType.Neutral_NoSound);
        m_Parent.Decide<CentralBehaviourDecisionTypeBase>(false);
    }
}

/// <summary>A character sliding into a seat, already in the mood of the place.</summary>
public class CharacterSnapPlacementModel : StandardSnapPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.TakeEmotionFromHubs();
    }
}

/// <summary>A character that is seated or carried: the holder poses it, and it only takes the mood of the place.</summary>
public class CharacterIdleAfterMountOrSnapPlacementModel : PlacementModelBase
{
    public override void Construct() => this.TakeEmotionFromHubs();
}

/// <summary>A character bobbing in deep water.</summary>
public class CharacterIdleOceanPlacementModel : CharacterIdleStandingPlacementModel
{
    protected readonly WaterPlacementClass m_WaterClass = new();

    public override void Construct()
    {
        base.Construct();
        m_WaterClass.OnConstruct(this);
    }

    public override void Update() => m_WaterClass.OnUpdate(this);

    public override void InstantFinalization() => m_WaterClass.OnInstantFinalization(this);

    public override void Destruct()
    {
        base.Destruct();
        m_WaterClass.OnDestruct(this);
    }
}

/// <summary>A character rising and sinking slowly in a cloud.</summary>
public class CharacterIdleCloudsPlacementModel : CharacterIdleOceanPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_WaterClass.SetSpeed(1);
    }
}

/// <summary>The steps that the states of characters have in common.</summary>
public static class CharacterStateSteps
{
    public static void PlayIdleAnimation(this PlacementModelBase model) =>
        model.Play(central => central.GetAnimationForIdle());

    public static void PlayDragAnimation(this PlacementModelBase model) =>
        model.Play(central => central.GetAnimationForDrag());

    public static void SetDefaultEmotion(this PlacementModelBase model, ExpressionType type) =>
        model.Run<CharacterEmotions>(emotions => emotions.SetDefaultEmotion(type));

    /// <summary>Takes the mood of the place; of nested places the outermost wins.</summary>
    public static void TakeEmotionFromHubs(this PlacementModelBase model) =>
        model.m_Parent.RunParent<EmotionHub>(hub => model.SetDefaultEmotion(hub.m_Emotion));

    public static void RegisterInGame(this PlacementModelBase model) =>
        model.Run<CharacterBase>(character => RegisterManager.Find<InGameCharactersRegistrator>()?.Register(character));

    public static void UnregisterFromGame(this PlacementModelBase model) =>
        model.Run<CharacterBase>(character =>
            RegisterManager.Find<InGameCharactersRegistrator>()?.Unregister(character)
        );

    private static void Play(this PlacementModelBase model, Func<CentralBehaviourDecisionTypeBase, string> choose)
    {
        if (model.m_Parent.Decision<CentralBehaviourDecisionTypeBase>() is { } central)
        {
            var animation = choose(central);
            model.Run<CharacterAnimator>(animator => animator.SetMainAnimation(animation));
        }
    }
}

/// <summary>The states of a character that always hovers, such as a fairy.</summary>
public class LeviathandCharacterBehaviourModel : LeviathanInertionBehaviourModel
{
    public LeviathandCharacterBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(LeviathanInertionDragCharacterDragPlacementModel));
}

/// <summary>The states of a simple creature: dragged like a character, at rest like a toy that does not float.</summary>
public class PrimitiveCharacterBehaviourModel : StandardDynamicBehaviourModel
{
    public PrimitiveCharacterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(InputCharacterDraggingPlacementModel));
        Add(PlacementStates.IdlePool, typeof(StandardIdlePlacementModel));
    }
}

/// <summary>The drag of a character that trails ropes. It moves as any character does; the ropes follow by themselves.</summary>
public class VerletCharacterDragPlacementModel : InputCharacterDraggingPlacementModel;
