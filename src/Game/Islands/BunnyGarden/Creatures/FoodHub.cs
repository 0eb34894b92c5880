namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Whether the asking animal wants a food.</summary>
public delegate bool FoodHubTest(FoodParameters food);

/// <summary>Knows what food lies on the garden's ground, and which animal is on its way to which piece.</summary>
/// <remarks>A reservation is never given back: it ends when its food leaves the hub or settles anew.</remarks>
public class FoodHub : PositionHub
{
    private const string Free = "";

    public static FoodHub Instance = null!;

    private readonly OrderedDictionary<PositionBase, string> m_Foods = [];

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        base.OnCreate();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        if (p.Node.Has<FoodParameters>())
        {
            m_Foods.TryAdd(p, Free);
        }
    }

    public override void OnUnregister(PositionBase p)
    {
        base.OnUnregister(p);
        m_Foods.Remove(p);
    }

    /// <summary>The food that the animal has reserved, else the nearest free one in reach that it wants.</summary>
    public PositionBase? FindFood(BehaviourModelBase model, float distance, FoodHubTest test)
    {
        var key = model.HashKey();
        PositionBase? nearest = null;
        foreach (var (food, reservedBy) in m_Foods)
        {
            if (reservedBy == key)
            {
                return food;
            }
            var away = Vec2.Distance(food.Node.Position.XY, model.Node.Position.XY);
            if (reservedBy == Free && away < distance && test(food.Get<FoodParameters>()!))
            {
                nearest = food;
                distance = away;
            }
        }
        return nearest;
    }

    public PositionBase? ReserveFood(BehaviourModelBase model, float distance, FoodHubTest test)
    {
        var food = FindFood(model, distance, test);
        if (food != null)
        {
            m_Foods[food] = model.HashKey();
        }
        return food;
    }

    public bool IsFoodReserveValid(BehaviourModelBase model) => m_Foods.ContainsValue(model.HashKey());
}
