/*
 * Sends the snake dragon on its errands and checks where people, hats, food and the boat end up,
 * including when a finger or a floor change interrupts. The cove parks the dragon in idle, so an
 * errand runs when a test starts it through Do, Begin or Logic.Start. Offers are checked as well
 * as results: a full place, a held boat or a person already served must no longer be offered.
 * Waiting for InMouth to be filled is how a test catches an errand halfway.
 */
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Game.Islands.SkySailorVillage.SnakeDragonActions;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class SnakeDragonErrandTests : IDisposable
{
    private readonly SnakeDragonCove _cove = new();

    private Playtest Play => _cove.Play;

    public void Dispose() => _cove.Dispose();

    private bool IsIn(string thing, string place) => Play.Find(thing).IsWithin(Play.Find(place));

    /// <summary>
    /// Several toys may share a name; this takes the one furthest right, towards the end of the
    /// island where the cove looks.
    /// </summary>
    private Node Own(string toy) => Play.FindAll(toy).MaxBy(it => it.Position.X)!;

    [Fact]
    public void People_are_carried_to_cage_nest_and_swing_and_are_there_next_time()
    {
        _cove.Do(Prison, Play.Find("Netmender"));
        _cove.Do(SmallTreeHang, Play.Find("Deckhand"));
        // The swing now holds the Deckhand, so nobody else may be offered for it.
        Assert.Empty(_cove.Offers(SmallTreeHang));
        _cove.Do(SmallTree, Play.Find("Lookout"));

        Play.LeaveAndComeBack();
        Assert.True(
            IsIn("Netmender", "Shaking/Cage") && IsIn("Lookout", "Shaking/Nest") && IsIn("Deckhand", "TreeSwing")
        );

        _cove.Calm();
        // Taking the Netmender out of the cage must free it, and the Netmender is then the sole
        // candidate for it.
        Play.Drag("Netmender", onto: _cove.Ground(13).Position);
        Play.RunUntil(() => _cove.Offers(Prison).Count > 0);
        Assert.Equal(Play.Find("Netmender"), Assert.Single(_cove.Offers(Prison)).Object!.Node);
    }

    [Fact]
    public void A_finger_can_save_somebody_before_they_are_taken_or_from_the_very_mouth()
    {
        var child = Play.Find("Deckhand");
        _cove.Begin(SmallTreeHang, child);
        // Grabbed before being taken, the child makes the dragon give up and idle; in the second
        // round the grab comes once the child has snapped to a holder, which must then let go.
        Play.Grab(child);
        Play.Run(0.4f);
        Assert.Equal(Idle, _cove.Dragon.State);
        Play.Drop();

        _cove.Begin(SmallTreeHang, child);
        Play.RunUntil(() => child.State == PlacementStates.IdleAfterSnap);
        Play.Grab(child);
        _cove.Finish();
        Assert.Equal(child, Play.HeldBy());
        Assert.Null(child.Get<Snapper>()!.GetSnapperHolder());
    }

    /// <summary>
    /// The number is how long to run on after the mouth is filled. A "save" jumps to floor 0, which
    /// is already shown, and "floor" jumps to 1 and back; in both, the Netmender must be on the
    /// ground by the time of the save.
    /// </summary>
    [Theory]
    [InlineData("touch", 0)]
    [InlineData("save", 0)]
    [InlineData("save", 1.4f)]
    [InlineData("floor", 0.8f)]
    public void What_is_in_the_mouth_falls_to_this_floor_when_the_errand_is_cut_short(string by, float after)
    {
        _cove.Begin(Prison, Play.Find("Netmender"));
        Play.RunUntil(() => _cove.InMouth != null);
        Play.Run(after);
        if (by == "touch")
        {
            Play.Tap(_cove.Dragon.Position + Vec3.Up + Vec3.Right * 0.5f);
            Play.Settle(Play.Find("Netmender"));
        }
        else
        {
            Play.JumpToFloor(by == "floor" ? 1 : 0);
            Play.SaveNow();
            Assert.Equal(PlacementStates.IdleGround, Play.Find("Netmender").State);
            Play.JumpToFloor(0);
        }

        Assert.Null(_cove.InMouth);
        Assert.InRange(Play.Find("Netmender").Position.Y, -5, 0);
        Play.LeaveAndComeBack();
        Assert.True(Play.CanTouch("Netmender"));
    }

    [Fact]
    public void Loose_floating_and_worn_things_go_to_the_lair_and_from_there_onto_people()
    {
        var straw = Own("StrawHat");
        var glasses = Own("SunGlasses");
        // The glasses are not on offer where they start; they become loot after being dragged to
        // the ground in the cove.
        Assert.DoesNotContain(_cove.Offers(Unmount), offer => offer.Object!.Node == glasses);
        Play.Drag(glasses, onto: _cove.Ground(7.2f, -3.6f).Position);
        var worn = _cove
            .InviteUntil(Unmount, offer => offer.Object!.Get<Mount>()!.IsMounted(), Hats.TopHat)
            .Object!.Node;
        foreach (var loot in (Node[])[straw, glasses, worn])
        {
            _cove.Do(Unmount, loot);
            Assert.Contains(loot, _cove.Logic.m_SnakeLairReg.GetObjects().Values);
        }

        var gift = _cove.InviteUntil(SnakeDragonActions.Mount, _ => true);
        // Started directly and not through Begin, because this very offer, with its giver and
        // receiver, is checked afterwards.
        _cove.Logic.Start(gift);
        _cove.Finish();
        Assert.Equal(
            gift.SourceInteractableObject,
            ((CharacterTrigger)gift.DestinationInteractableObject!).GetMounted()
        );
    }

    [Fact]
    public void Fruit_is_put_in_a_hand_or_dropped_if_its_owner_is_taken_away()
    {
        var gift = _cove.InviteUntil(FruitGive, _ => true);
        var hand = (CharacterTrigger)gift.DestinationInteractableObject!;
        var apples = Play.Count("Apple");
        _cove.Logic.Start(gift);
        Play.RunUntil(() => _cove.InMouth != null);
        var first = _cove.InMouth!;
        // Lifts the owner of the hand while the fruit is on its way, so the dragon has nobody to
        // give it to and must drop it.
        Play.Grab(hand.GetParentObject()!.Node);
        _cove.Finish();
        Assert.Equal(PlacementStates.IdleGround, first.State);
        Play.Drop();

        _cove.Logic.Start(gift);
        _cove.Finish();
        Assert.Equal(FoodParameters.Tag, hand.GetMounted()!.Node.Tag);
        // One apple was dropped in the first try and one given in the second, hence two more than
        // before.
        Assert.Equal(apples + 2, Play.Count("Apple"));
        Assert.DoesNotContain(
            _cove.Offers(FruitGive),
            offer => offer.DestinationInteractableObject!.GetParentObject() == hand.GetParentObject()
        );
    }

    [Fact]
    public void It_eats_from_the_ground_the_water_the_tree_and_a_finger()
    {
        foreach (var food in (Node[])[Own("Watermelon"), Own("Salmon")])
        {
            _cove.Do(EatFood, food);
            // The loop variable is not reassigned, so this holds because a destroyed node compares
            // equal to null.
            Assert.True(food == null);
        }

        var apples = Play.Count("Apple");
        _cove.Do(EatFruit);
        Assert.Equal(apples, Play.Count("Apple"));

        var treat = Own("Pineapple");
        Play.Drag(treat, onto: _cove.Behaviour.GetEater().Node);
        Play.Run(0.5f);
        Assert.True(treat == null);
        // Right after being fed by the finger the dragon may do nothing but idle, and its head
        // must keep still.
        Assert.Equal(Idle, Assert.Single(_cove.Logic.GetPossibleActions()).Name);
        var head = _cove.Head.Position;
        Play.Run(0.5f);
        Assert.Equal(head, _cove.Head.Position);
    }

    [Fact]
    public void The_boat_is_bumped_away_unless_it_is_held_or_out_of_reach()
    {
        var hull = Play.Find("Rowboat/Voyage");
        var start = hull.Position.X;
        Play.ScrollTo(hull);
        _cove.Begin(Boat);
        // Pressed after the errand has begun, so the bump must fail on a held boat, and no new one
        // may be offered until the finger lifts.
        Play.Press(hull.Position);
        _cove.Finish();
        Assert.Empty(_cove.Offers(Boat));
        Play.Lift();
        Assert.Equal(start, hull.Position.X, 0.01);

        _cove.Do(Boat);
        Assert.Contains(VikingSounds.GroundThud, Play.Sounds.Played);
        // A positive difference means that the boat moved left, here by 0.1 to 0.5.
        Assert.InRange(start - hull.Position.X, 0.1f, 0.5f);
        Play.RunUntil(() => Play.Find("Oarsman").Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Laugh);

        Play.Press(hull.Position);
        Play.MoveTo(hull.Position + Vec3.Left * 2.4f);
        Play.Run(0.5f);
        Play.Lift();
        Play.LeaveAndComeBack();
        _cove.Calm();
        Assert.True(Play.Find("Rowboat/Voyage").Position.X < start - 2 && IsIn("Oarsman", "Rowboat"));
        // Dragged 2.4 to the left, the boat keeps its place over the return and is out of the
        // dragon's reach.
        Assert.Empty(_cove.Offers(Boat));
    }
}
