/*
 * Chooses the snake dragon's next action by drawing one entry from a list, so an action's odds
 * grow with its number of entries. PostLoad makes the first draw; StartNewAction gets the list
 * from GetPossibleActions, and Start turns the drawn entry into a placement model on m_Behaviour.
 * The list is built afresh from the island and lair registries, which the base class must have
 * found in Init before that. m_LastVariant links one draw to the next: after anything but Idle the
 * list holds Idle alone, unless characters are snapped to something on the island.
 */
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

    /// <param name="noIdle">Whether the dragon idles only if there is nothing else to do.</param>
    public void StartNewAction(bool noIdle)
    {
        var choices = GetPossibleActions();
        if (noIdle)
        {
            // After another action GetPossibleActions returns Idle alone. This then empties the
            // list and the fallback below puts Idle back, so noIdle cannot skip the rest between
            // two actions.
            choices.RemoveAll(choice => choice.Name == SnakeDragonActions.Idle);
        }

        if (choices.Count == 0)
        {
            choices.Add(new(SnakeDragonActions.Idle));
        }

        // The remainder keeps the index below Count, which the fallback has made at least 1: with
        // 13 entries, a draw of 30 picks index 4.
        Start(choices[Rng.Range(0, 1_000_000) % choices.Count]);
    }

    /// <summary>An action counts as the last one even if it is refused because a finger holds the head.</summary>
    public void Start(SnakeDragonLogicVariant action)
    {
        // While the model is being created there is no last action, so a list asked for during
        // that call is not cut down to Idle.
        m_LastVariant = null;
        m_Behaviour.CreatePlacementModel(action.Name, parameters: ParametersOf(action));
        m_LastVariant = action;
    }

    /// <summary>
    /// The first arm must stay first: a Mount action has an Object too, and the second arm would
    /// drop its trigger and mount. FruitGive comes without an Object, and untargeted actions such
    /// as Sleep get null.
    /// </summary>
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

/// <summary>Lists what the snake dragon could do now, with one entry for each thing it could do it to.</summary>
public class SnakeDragonLogicActions : SnakeDragonLogicOutside
{
    /// <summary>
    /// With nothing on the island, in the lair, in the water or in the cage, and no fire burning,
    /// the list has five pastimes, Fire, EarthQuake and these six, so Idle comes up in 6 of 13
    /// draws.
    /// </summary>
    private const int IdleWeight = 6;
    private const int MostGifts = 5;

    private static readonly string[] Pastimes =
    [
        SnakeDragonActions.Sleep,
        SnakeDragonActions.Screem1,
        SnakeDragonActions.Screem2,
        SnakeDragonActions.EatFruit,
        SnakeDragonActions.PrisonQuake,
    ];

    public MouthEater m_Eater = null!;
    public MouthDrinker m_Drinker = null!;
    public SnapperHolder m_TreeHolder = null!;

    /// <summary>The water within its reach.</summary>
    public PhysicsCapsule m_WaterCapsule = null!;
    public PositionHub m_WaterHub = null!;
    public Node m_Ship = null!;

    /// <summary>
    /// Null until the first Start has finished, which leaves the first draw free.
    /// </summary>
    protected SnakeDragonLogicVariant? m_LastVariant;

    public List<SnakeDragonLogicVariant> GetPossibleActions()
    {
        if (m_Eater.IsBusy() || m_Drinker.IsBusy())
        {
            return [new(SnakeDragonActions.Idle)];
        }

        // Tested before the rest after an action, so a quake that shakes guests loose can follow
        // another action directly.
        if (m_SnakeIslandReg.GetSnappedCharacters().Count > 0)
        {
            return [new(SnakeDragonActions.EarthQuake)];
        }

        if (m_LastVariant is { Name: not SnakeDragonActions.Idle })
        {
            return [new(SnakeDragonActions.Idle)];
        }

        var floating = m_WaterHub.Node.Children.Where(IsInWater).ToList();
        // A target can appear under several actions: a small character with a Snapper and the
        // prison marker adds three entries while the tree has a free spot.
        return
        [
            .. Each(SnakeDragonActions.Prison, m_SnakeIslandReg.GetPrisonCharacters()),
            .. Each(SnakeDragonActions.SmallTree, m_SnakeIslandReg.GetSmallCharacters()),
            .. Each(SnakeDragonActions.SmallTreeHang, Hangable()),
            .. Each(SnakeDragonActions.Unmount, m_SnakeIslandReg.GetMounts().Where(item => IsHoardable(item.Node))),
            .. OnceIf(SnakeDragonActions.PrisonWater, m_PrisonHubTransform.GetBelow<CharacterBase>() != null),
            .. Few(HoardGifts()),
            .. Pastimes.Select(name => new SnakeDragonLogicVariant(name)),
            .. OnceIf(SnakeDragonActions.Fire, CanDoFire()),
            new(SnakeDragonActions.EarthQuake),
            .. Each(SnakeDragonActions.EatFood, m_SnakeIslandReg.GetFood()),
            .. Few(FruitGifts()),
            .. Enumerable.Repeat(new SnakeDragonLogicVariant(SnakeDragonActions.Idle), IdleWeight),
            .. Each(SnakeDragonActions.EatFood, Movables(floating.Where(thing => thing.Has<FoodParameters>()))),
            .. Each(SnakeDragonActions.Unmount, LooseWearables(m_SnakeIslandReg.GetObjects().Values)),
            .. Each(SnakeDragonActions.Unmount, LooseWearables(floating)),
            .. Each(SnakeDragonActions.Boat, BoatInReach()),
        ];
    }

    private static IEnumerable<SnakeDragonLogicVariant> Each(string action, IEnumerable<ObjectBase> targets) =>
        targets.Select(target => new SnakeDragonLogicVariant(action, target));

    private static SnakeDragonLogicVariant[] OnceIf(string action, bool offered) => offered ? [new(action)] : [];

    /// <summary>A random handful, so that a crowd does not drown out everything else.</summary>
    private static List<SnakeDragonLogicVariant> Few(IEnumerable<SnakeDragonLogicVariant> candidates)
    {
        // Draws from a copy and removes what it drew, so no candidate comes twice: 12 candidates
        // give 5, and 3 give all 3 in random order.
        var left = candidates.ToList();
        var drawn = new List<SnakeDragonLogicVariant>();
        while (left.Count > 0 && drawn.Count < MostGifts)
        {
            var index = Rng.Range(0, 10_000) % left.Count;
            drawn.Add(left[index]);
            left.RemoveAt(index);
        }

        return drawn;
    }

    /// <summary>
    /// OfType also drops the nulls from nodes without a DynamicObject.
    /// </summary>
    private static IEnumerable<DynamicObject> Movables(IEnumerable<Node> things) =>
        things.Select(thing => thing.Get<DynamicObject>()).OfType<DynamicObject>();

    private static bool IsHoardable(Node item) => !item.Has<FoodParameters>() && item.GetBelow<VerletSystem>() == null;

    /// <summary>
    /// Characters are left out because they can carry a Mount themselves.
    /// </summary>
    private static IEnumerable<DynamicObject> LooseWearables(IEnumerable<Node> things) =>
        Movables(things.Where(thing => thing.Has<Mount>() && !thing.Has<CharacterBase>() && IsHoardable(thing)));

    private static bool HoldsFood(CharacterTriggerHand hand) =>
        hand.GetMounted()?.GetParentObject()?.Node.Tag == FoodParameters.Tag;

    /// <summary>
    /// Only X and Y count; depth is ignored.
    /// </summary>
    private bool IsInWater(Node thing) => m_WaterCapsule.Collides(thing.Position.XY);

    private List<DynamicObject> Hangable() =>
        m_TreeHolder.GetFreeSpotIndex(null) == SnapperHolder.NoSpot
            ? []
            : m_SnakeIslandReg.GetSmallCharacters().FindAll(child => child.Node.Has<Snapper>());

    /// <summary>
    /// Pairs each mount of each lair item with each free trigger that accepts it, so one item can
    /// give many entries. The IsForTaking test keeps the dragon from giving to the triggers it
    /// takes from.
    /// </summary>
    private IEnumerable<SnakeDragonLogicVariant> HoardGifts() =>
        from item in m_SnakeLairReg.GetObjects().Values
        from mount in item.GetAll<Mount>()
        from character in m_SnakeIslandReg.GetCharacters()
        from trigger in character.GetAllBelow<CharacterTrigger>()
        where !SnakeDragonRegistrator.IsForTaking(character, trigger) && trigger.GetMounted() == null
        where trigger.CanMount(mount) && mount.CanBeMounted(trigger)
        select new SnakeDragonLogicVariant(SnakeDragonActions.Mount, item.Get<DynamicObject>())
        {
            DestinationInteractableObject = trigger,
            SourceInteractableObject = mount,
        };

    /// <summary>
    /// Food in one hand rules out the whole character; otherwise each empty hand is an entry, so
    /// two empty hands count twice. Characters with an odd hash code are passed over.
    /// </summary>
    private IEnumerable<SnakeDragonLogicVariant> FruitGifts() =>
        from character in m_SnakeIslandReg.GetCharacters()
        where int.IsEvenInteger(character.GetHashCode())
        let hands = character.GetAllBelow<CharacterTriggerHand>()
        where !hands.Any(HoldsFood)
        from hand in hands
        where hand.GetMounted() == null
        select new SnakeDragonLogicVariant(SnakeDragonActions.FruitGive) { DestinationInteractableObject = hand };

    /// <summary>
    /// Gives one entry at most, and none while the boat is pressed or the ship has no parent
    /// object.
    /// </summary>
    private ObjectBase[] BoatInReach() =>
        StaticGetParentObject(m_Ship) is { m_Pressed: false } boat && IsInWater(m_Ship) ? [boat] : [];
}

/// <summary>One thing that the snake dragon could do next.</summary>
[Transient]
public class SnakeDragonLogicVariant(string name, ObjectBase? target = null)
{
    public string Name = name;
    /// <summary>
    /// Null for actions without a target and for FruitGive, which names only the receiving hand.
    /// </summary>
    public ObjectBase? Object = target;

    /// <summary>The trigger that is given something.</summary>
    public InteractableObject? DestinationInteractableObject;

    /// <summary>The mount of what is given.</summary>
    public InteractableObject? SourceInteractableObject;
}
