/*
 * Fits food into the small pot by changing the spot that holds it, not the food. SnapSilent finds
 * the spot's index and Fit scales and shifts the spot, writing the result to m_Positions;
 * ResetState restores the places copied in Init. Spices are refused here and taken by
 * MiniPuodasSpeciesSH, which tints the soup instead. Both holders colour their splashes through
 * Soup.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The small pot: food floats in its soup, shrunk and nudged so that it stays within the rim.</summary>
public class MiniPuodasSH : WaterSnapperHolder
{
    /// <summary>The pot's inner width.</summary>
    public float m_Width;

    private readonly Dictionary<Node, int> m_Indexes = [];
    /// <summary>
    /// A copy of the untouched places, needed because Fit overwrites m_Positions.
    /// </summary>
    private Vec3[] m_OrentPositions = [];

    private Node Pot => GetParentObject()!.Node;

    public override void Init()
    {
        base.Init();
        m_OrentPositions = [.. m_Positions];
        for (var i = 0; i < m_SnapTransforms.Count; i++)
        {
            m_Indexes[m_SnapTransforms[i]] = i;
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        foreach (var (spot, i) in m_Indexes)
        {
            spot.LocalPosition = m_Positions[i] = m_OrentPositions[i];
            spot.LocalScale = Vec3.One;
        }
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<FoodParameters>() is { m_IsSpices: false } && base.CanSnapOnlyObjectTest(snapper);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // Food whose parent is not one of the known spots keeps its size and place.
        if (snapper.Node.Parent is { } spot && m_Indexes.TryGetValue(spot, out var index))
        {
            Fit(spot, index, snapper.Get<ObjectBottom>()!);
        }
    }

    public override Node? PlayDefaultParticles(Node snapper) =>
        Soup.TintSplash(base.PlayDefaultParticles(snapper), Pot);

    private void Fit(Node spot, int index, ObjectBottom food)
    {
        var width = food.GetWidth(ObjectBottomType.Ground);
        // Only shrinks: with m_Width 2, food 3 wide is scaled by 2/3, and food 1 wide stays as it
        // is.
        var scale = width > m_Width ? m_Width / width : 1;
        spot.LocalScale = new(scale, scale, 1);
        // Starts from the original place each time, so that nudges for earlier food do not add up.
        spot.LocalPosition = m_OrentPositions[index];

        var centre = spot.Position.X + food.GetOffset(ObjectBottomType.Ground).X;
        // How far the food's centre may lie from the pot's. With m_Width 2, food 1 wide may be 0.5
        // off to either side, while food 2 or more wide must be centred.
        var play = (m_Width - MathF.Min(width, m_Width)) / 2;
        var inside = Maths.Clamp(centre, Pot.Position.X - play, Pot.Position.X + play);
        if (inside != centre)
        {
            spot.Position = spot.Position.WithX(inside);
        }

        // The nudge was made in world space; the local place is stored so that m_Positions agrees
        // with the spot.
        m_Positions[index] = spot.LocalPosition;
    }
}

/// <summary>What pots and bowls share: a splash has the colour of what they hold.</summary>
internal static class Soup
{
    /// <returns>The splash.</returns>
    public static Node? TintSplash(Node? splash, Node? vessel)
    {
        // Takes the vessel's last LiquidContainer. Without a splash, a vessel or a container, the
        // splash is returned untinted.
        if (splash != null && vessel?.GetAll<LiquidContainer>() is [.., var soup])
        {
            Array.ForEach(splash.GetAllBelow<ParticleEmitter>(), drops => Misc.SetStartColor(drops, soup.GetColor()));
        }

        return splash;
    }
}

/// <summary>Takes the spices that are dropped into the small pot, and tints its soup with them.</summary>
public class MiniPuodasSpeciesSH : SnapperHolderDestroy
{
    /// <summary>
    /// The counterpart of the test in MiniPuodasSH, so no food suits both holders, and a thing
    /// without FoodParameters suits neither.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<FoodParameters>() is { m_IsSpices: true } && base.CanSnapOnlyObjectTest(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        var spice = snapper.Get<FoodParameters>()!;
        GetParentObject()?.Run<LiquidContainer>(soup => soup.SetColor(spice.m_Color, 0.5f));
    }

    public override Node? PlayDefaultParticles(Node snapper) =>
        Soup.TintSplash(base.PlayDefaultParticles(snapper), GetParentObject()?.Node);
}
