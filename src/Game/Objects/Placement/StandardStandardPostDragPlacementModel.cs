namespace Marrowvale.Game.Objects;

/// <summary>The base of "PostDrag" states, which take offers for the object that was just released.</summary>
public class StandardStandardPostDragPlacementModel : StandardDynamicPlacementModel
{
    public StandardStandardPostDragPlacementModel() => m_PostDragResolver = new PostDragResolver();
}

/// <summary>One offer for a released object: its depth, and what happens if it wins.</summary>
public record PostDragResolve(float Zet, NoArgumentDelegate? Delegate);

/// <summary>Collects who wants a released object and gives it to the nearest that no blocker hides.</summary>
public class PostDragResolver
{
    private readonly OrderedDictionary<Entity, PostDragResolve> m_PostDragAlternatives = [];

    /// <summary>A second offer under the same key (a component or a spot's node) takes the first one's place.</summary>
    public void AddPostDragAlternative(Entity c, float zet, NoArgumentDelegate? del) =>
        m_PostDragAlternatives[c] = new PostDragResolve(zet, del);

    public void ResolvePostDrag()
    {
        var offers = m_PostDragAlternatives.ToArray();
        m_PostDragAlternatives.Clear();

        var blockers = offers.Where(offer => offer.Key is PhysicsBody).Select(offer => offer.Value.Zet).ToArray();
        var winner = offers
            .Where(offer => offer.Key is not PhysicsBody)
            .Select(offer => offer.Value)
            .Where(offer => offer.Zet < float.MaxValue && !blockers.Any(depth => offer.Zet >= depth))
            .MinBy(offer => offer.Zet);
        winner?.Delegate?.Invoke();
    }
}
