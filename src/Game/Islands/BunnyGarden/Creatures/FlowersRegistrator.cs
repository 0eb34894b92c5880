namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The landing points of the grown flowers, by flower, and which bee or butterfly has claimed which.</summary>
public class FlowersRegistrator : RegisterManagerModuleBase<Node>
{
    public const string LandingPoint = "BeePosition";

    private readonly OrderedDictionary<BeePlacementModel, Node> m_Bees = [];

    /// <summary>A flower can go with the character that holds it, without ever being let go.</summary>
    private IEnumerable<Node> FreePoints =>
        m_ObjectsDic.Values.Where(point => point != null && !m_Bees.ContainsValue(point));

    /// <summary>Offers the landing point of the flower that a component is on, if it is fully grown.</summary>
    public static void OfferIfGrown(InteractableObject flower) =>
        flower.Run<GardenGrowingLC>(growth =>
        {
            if (growth.IsFullGrow() && flower.FindInObjectScope(LandingPoint) is { } point)
            {
                RegisterManager.Find<FlowersRegistrator>()?.Register(flower.Name, point);
            }
        });

    /// <summary>Takes a flower away, which puts up the flier that had claimed it.</summary>
    public override bool Unregister(string key)
    {
        if (!m_ObjectsDic.TryGetValue(key, out var point))
        {
            return false;
        }

        var guest = m_Bees.LastOrDefault(claim => ReferenceEquals(claim.Value, point)).Key;
        base.Unregister(key);
        guest?.Interupt(null);
        return true;
    }

    /// <summary>Claims any free flower.</summary>
    public Node? RegisterBee(BeePlacementModel model) => ClaimOneOf(model, [.. FreePoints], nearestTo: null);

    /// <summary>Claims a certain flower, free or not.</summary>
    public Node? RegisterBee(BeePlacementModel model, Node? node) =>
        node != null && m_ObjectsDic.ContainsValue(node) ? m_Bees[model] = node : null;

    /// <summary>Claims a free flower near a point.</summary>
    public Node? RegisterBee(BeePlacementModel model, Vec2 p, float distance, bool nearest) =>
        ClaimOneOf(model, [.. FreePointsNear(p, distance)], nearest ? p : null);

    public bool HasFreeFlowers() => FreePoints.Any();

    public bool HasFreeFlowers(Vec2 p, float distance) => FreePointsNear(p, distance).Any();

    public void UnregisterBee(BeePlacementModel model) => m_Bees.Remove(model);

    private IEnumerable<Node> FreePointsNear(Vec2 p, float distance) =>
        FreePoints.Where(point => Vec2.Distance(point.Position.XY, p) < distance);

    private Node? ClaimOneOf(BeePlacementModel model, List<Node> points, Vec2? nearestTo)
    {
        if (points.Count == 0)
        {
            return null;
        }

        return m_Bees[model] = nearestTo is { } p
            ? points.MinBy(point => Vec2.Distance(point.Position.XY, p))!
            : points[Rng.Range(0, 10_000) % points.Count];
    }
}

/// <summary>Lets bees come to a flower for as long as it stands fully grown in a seed place.</summary>
public class FlowerSnapper : Snapper
{
    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        RegisterToFlowersIfNeeded();
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        RegisterManager.Find<FlowersRegistrator>()?.Unregister(Name);
    }

    public void RegisterToFlowersIfNeeded()
    {
        if (GetSnapperHolder() is SeedPlaceSnapperHolder)
        {
            FlowersRegistrator.OfferIfGrown(this);
        }
    }
}

/// <summary>Lets bees come to a grown flower for as long as someone holds it up.</summary>
public class FlowersArmUpMount : ArmsUpMount
{
    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        FlowersRegistrator.OfferIfGrown(this);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        RegisterManager.Find<FlowersRegistrator>()?.Unregister(Name);
    }
}
