namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon's whim: picks at random what it does next.</summary>
public class SnakeDragonLogic : SnakeDragonLogicActions
{
    public BehaviourModelBase m_Behaviour = null!;

    public override void PostLoad()
    {
        base.PostLoad();
        StartNewAction(false);
    }

    /// <param name="noIdle">It idles only if there is nothing else to do.</param>
    public void StartNewAction(bool noIdle)
    {
        var choices = GetPossibleActions();
        if (noIdle)
        {
            choices.RemoveAll(choice => choice.Name == SnakeDragonActions.Idle);
        }

        if (choices.Count == 0)
        {
            choices.Add(new(SnakeDragonActions.Idle));
        }

        Start(choices[Rng.Range(0, 1_000_000) % choices.Count]);
    }

    /// <summary>It counts as the last action even when a finger holds the head, and the switch is refused.</summary>
    public void Start(SnakeDragonLogicVariant action)
    {
        m_LastVariant = null;
        m_Behaviour.CreatePlacementModel(action.Name, parameters: ParametersOf(action));
        m_LastVariant = action;
    }

    private static PlacementModelBaseParams? ParametersOf(SnakeDragonLogicVariant action) =>
        action switch
        {
            { Name: SnakeDragonActions.Mount or SnakeDragonActions.FruitGive } =>
                new SnakeDragonTakeAndGivePlacementModelParams
                {
                    Object = action.Object,
                    GiveComponent = action.DestinationInteractableObject!,
                    ObjectComponent = action.SourceInteractableObject,
                },
            { Object: { } target } => new SnakeDragonTakeAndPlacePlacementModelParams { Object = target },
            _ => null,
        };
}
