/*
 * Lets a cart catch what is dropped in it unless a rider below the same parent object would eat it
 * or take it in a free hand. The base test runs first, and the riders are searched only if it
 * passes.
 */
namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What lies in a cart, but whoever rides in it eats and holds what is given to them.</summary>
internal sealed class CartLoad : HeadSparingHolder
{
    private const float AroundHand = 0.35f;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper)
        && !GetParentObject()!
            .Node.GetAllBelow<CharacterBase>()
            .Any(rider => Eats(rider, snapper.Node) || Holds(rider, snapper.Node));

    public static void AddTo(Thing cart) => cart.AddHolder<CartLoad>(it => it.m_AcceptableWidth = 1.45f);

    private static bool Eats(CharacterBase rider, Node thing) =>
        thing.Get<FoodParameters>() is { } food
        && Faces.HeadOf(rider.Node) is { } head
        && Faces.DrawnArea(head).Contains(Faces.DrawnArea(thing).Center)
        && rider.GetAllBelow<MouthEater>().Any(it => it.CanEat(thing) && it.IsFoodLiked(food.GetFoodTypes()));

    /// <summary>
    /// The hand must be empty and strictly nearer than 0.35 to the middle of the drawn thing: at
    /// 0.3 the rider takes it, at 0.35 the cart may.
    /// </summary>
    private static bool Holds(CharacterBase rider, Node thing) =>
        thing.Get<ArmsUpMount>() is { } held
        && rider
            .GetAllBelow<CharacterTriggerHand>()
            .Any(hand =>
                hand.m_MountedObject == null
                && hand.CanMount(held)
                && Vec2.Distance(hand.Node.Position.XY, Faces.DrawnArea(thing).Center) < AroundHand
            );
}
