/*
 * Plays the magic corner of the dungeon: books that change the size of a reader, jars that supply
 * a potion, and the tree with its portal. Tests drive the game by finger and then read the witch's
 * size, the portal's scale or the tree's locks. Much of the checking is about effects cut short,
 * by taking a book away early, by saving midway or by leaving the floor.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Dungeon;

public class WizardryTests
{
    private const string Reader = "Witch/BodyTrigger";

    private static readonly Vec2 Shelf = new(19.6f, 1.9f);

    [Fact]
    public void A_book_resizes_its_reader_once_the_spell_is_read_to_the_end()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.Carry("GrowingBook", to: Reader);
        play.Lift();
        play.Run(0.4f);
        // The book is taken away 0.4 seconds into the reading. The size must still be 0 three
        // seconds later, so an interrupted spell may not finish by itself.
        play.Drag("GrowingBook", onto: Shelf);
        play.Run(3);
        Assert.Equal(0, Size());

        play.Drag("GrowingBook", onto: Reader);
        play.SaveNow();
        play.RunUntil(() => Size() == 1);
        play.LeaveAndComeBack();
        Assert.True(play.Find("GrowingBook")["Knyga_Open"].IsActive);

        play.Drag("GrowingBook", onto: Shelf);
        play.Drag("GrowingBook", onto: Reader);
        play.Run(3);
        // The growing book has now been laid on the reader three times, and the sound list may
        // hold the growing sound only once, so a repeat at size 1 must stay silent.
        Assert.Single(play.Sounds.Played, CastleSounds.MagicGrow);

        play.Drag("GrowingBook", onto: (22, -4.5));
        play.Drag("ShrinkingBook", onto: Reader);
        // The shrinking book undoes one step, from 1 back to 0, rather than going straight to a
        // smaller size.
        play.RunUntil(() => Size() == 0);

        // Finds the witch again on each call, so the polling above keeps working after a reload.
        int Size() => play.Find("Witch").Get<Character>()!.Decision<MagicSizeDecisionType>()!.GetSizeEffect();
    }

    [Fact]
    public void The_jars_hold_all_that_a_potion_needs()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        foreach (var jar in (string[])["BerryJar", "CharmJar", "OrbJar"])
        {
            play.Drag(jar, onto: "BrewingGlass/Spot6");
        }

        // Any flask will do, so the first is taken, and its own name is passed on below to tell it
        // from the others.
        var flask = play.FindAll("PotionFlask")[0];
        play.Drag(flask, onto: "BrewingGlass/Pot/Reach");
        play.Run(3);
        Things.Care.Minder.GiveToDrink(play, "Witch", flask.Name);
        play.RunUntil(() => play.Count("Magic_Ant") == 1);
    }

    [Fact]
    public void The_standing_tree_shows_a_tip_and_cannot_be_moved_meanwhile()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        var tree = play.Find("MagicTree");
        // A fixed point in the world, worked out before the tree does anything; later presses do
        // not follow the tree if it moves.
        var trunk = tree.Position.XY + Vec2.Up * 0.8f;
        play.Tap("MagicTree/Warp");
        play.RunUntil(() => play.Sounds.IsAudible(MountainSounds.MagicTreeLoop));
        Assert.NotNull(tree.GetBelow<MagicTipsContainer>());
        Assert.Equal(1, tree.GetBelow<MagicTreeWarp>()!.Node["Portal"].LocalScale.X, 0.01f);
        play.SaveNow();
        play.Tap(trunk);
        // The tap on the trunk falls while the tip is showing, so the tree must still be in its
        // bed.
        Assert.True(tree.IsInside("TreeBed"));
        play.RunUntil(() => play.Sounds.Played.Contains(MountainSounds.MagicTreeOut), withinSeconds: 15);

        play.Press(trunk);
        play.MoveTo((27, -3.5));
        Assert.False(tree.Get<MagicTreeBehaviourModel>()!.m_HeadWarpBody.IsEnabled());
        play.Drop();
        play.LeaveAndComeBack();
        play.Tap("MagicTree/Warp");
        // Fetched after the reload and kept across the floor change below, where the same object
        // must report that its locks are gone.
        var states = play.Find("MagicTree").Get<BehaviourModelBase>()!;
        Assert.NotEmpty(states.GetLockSession());

        play.JumpToFloor(1);
        play.JumpToFloor(0);
        play.Run(1);
        // A tip cut off by leaving the floor must release its locks and close the portal, or the
        // tree would stay immovable.
        Assert.Empty(states.GetLockSession());
        Assert.Equal(0, play.Find("MagicTree/Portal").LocalScale.X, 0.01f);
    }
}
