/*
 * Lets a mouth that empties the bowl eat the fruit in it. TryToFeed is reached when the bowl stops
 * pouring and when another container takes it as target. It goes on to Feed only for a mouth, an
 * empty bowl and m_DestroyFoodOnEmpty set. Feed then shrinks the pieces away where they lie and
 * sends their mixed colour to the eater as crumbs.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A glass bowl with fruit in its drink: whoever drinks it empty eats the fruit too.</summary>
public class LiquidContainer_Transparent : LiquidContainerVisual
{
    private const float EatenScale = 0.05f;

    public bool m_DestroyFoodOnEmpty = true;
    public float m_FrontTransparency;
    public float m_BackTransparency;

    /// <summary>The spots for a by-pass container; with one there, the bowl pours only through that.</summary>
    public List<Node> m_ByPassCheckTransforms = [];

    public override bool MustGiveLiquid(LiquidContainer other) =>
        !m_ByPassCheckTransforms.Exists(spot => spot.GetBelow<ByPassLiquidContainer>() != null)
        && base.MustGiveLiquid(other);

    public override void EndPour()
    {
        // Read before the base call, which may clear m_CurrentTarget.
        var receiver = m_CurrentTarget;
        base.EndPour();
        TryToFeed(receiver);
    }

    public override void AddedAsTarget(LiquidContainer container) => TryToFeed(container);

    private void TryToFeed(LiquidContainer? source)
    {
        // With no direct partner, the source of the last by-pass container below the bowl is
        // taken, so drinking through one counts too.
        source = source.OrNull() ?? GetAllBelow<ByPassLiquidContainer>().LastOrDefault()?.GetSourece().OrNull();
        if (
            source?.Parameters.m_ContainerType == LiquidContainerType.Mouth
            && GetLiquidFillRate() == 0
            && m_DestroyFoodOnEmpty
        )
        {
            Feed(source);
        }
    }

    private void Feed(LiquidContainer mouth)
    {
        var pieces = GetAllBelow<FoodParameters>().SelectMany(food => food.GetAllBelow<BehaviourModelBase>()).ToList();
        // Nothing to eat: no crumbs, and no division by zero below.
        if (pieces.Count == 0)
        {
            return;
        }
        var colours = pieces.SelectMany(piece => piece.GetAll<FoodParameters>()).Select(food => food.m_Color).ToList();
        // Sums are divided by the number of pieces, so with one colour each, reds of 1 and 0.5
        // give 0.75.
        var crumbs = new Rgba(
            colours.Sum(it => it.R) / pieces.Count,
            colours.Sum(it => it.G) / pieces.Count,
            colours.Sum(it => it.B) / pieces.Count,
            1
        );
        pieces.ForEach(ShrinkInPlace);
        mouth.GetParentObject()?.RunChildsObjectScope<MouthEater>(eater => eater.EatFoodParticles(crumbs));
    }

    private static void ShrinkInPlace(BehaviourModelBase piece)
    {
        var node = piece.Node;
        // Unlocked first, so that a held piece can take the shrinking model.
        piece.UnLockForced();
        piece.CreatePlacementModel(
            PlacementStates.ShrinkDestroy,
            parameters: new StandardMoveShrinkDestroyPlacementModelParams(
                node.Parent,
                node.LocalPosition,
                node.LocalAngles,
                EatenScale
            )
        );
    }
}
