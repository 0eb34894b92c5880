/*
 * Tries the lighthouse, the torches and the mushrooms, each with reloads and floor changes in
 * between to see what is remembered. Actions are often interrupted halfway, and the tests then
 * check that the result is the same as if they had run to their end. Small local functions read
 * the state anew each time, so that they work on the loaded scene.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Puzzles;

public class LandmarkTests
{
    [Theory]
    [InlineData(Diamond.DiamondSize.Small, "Garland")]
    [InlineData(Diamond.DiamondSize.Normal, "Beams")]
    [InlineData(Diamond.DiamondSize.Big, "Signal")]
    public void The_lighthouse_guides_a_diamond_in_and_shines_by_its_size(Diamond.DiamondSize size, string shape)
    {
        using var play = PuzzlePlay.Start();
        // Several diamonds share the name, so the one farthest right is chosen to keep the test on
        // a single gem.
        var gem = play.FindAll("CutDiamond").MaxBy(node => node.Position.X)!;
        gem.Get<Diamond>()!.ChangeSize(size);
        var lamp = play.Find("Lighthouse/Lamp").Position.XY;
        play.Carry(gem, lamp + new Vec2(-3.5f, 0));
        // The guiding line shows only near the lamp: not at 3.5 units, but at 1.3.
        Assert.Null(Stage.Find<SHDynamicLineUpdater>());
        play.MoveTo(lamp + new Vec2(-1.3f, 0));
        play.Run(0.3f);
        Assert.NotNull(Stage.Find<SHDynamicLineUpdater>());
        play.Drop();
        // Leaves while the diamond may still be on its way in. The line must be gone afterwards
        // and the diamond in the lamp.
        play.LeaveFloorAndReturn();
        Assert.Null(Stage.Find<SHDynamicLineUpdater>());

        play.LeaveAndComeBack();
        play.ScrollTo(lamp);
        play.Run(0.6f);
        Assert.Equal([shape], Lit());
        play.Grab(play.In("Lighthouse/Lamp")!);
        play.Run(0.6f);
        Assert.Empty(Lit());

        // Reads which meshes are enabled, as the shapes are switched by their views and not by
        // their nodes.
        IEnumerable<string> Lit() =>
            play.Find("Lighthouse/Lamp/Shapes")
                .Children.Where(node => node.Get<MeshView>()!.Enabled)
                .Select(node => node.Name);
    }

    [Fact]
    public void Torches_remember_their_flame_and_the_pines_bugs_are_up_again()
    {
        using var play = PuzzlePlay.Start();
        play.Tap("LeftTorch");
        play.Tap("RightTorch");
        play.LeaveAndComeBack();
        play.LeaveFloorAndReturn();
        play.Run(0.7f);
        // One tap each gives opposite results: the left torch was burning and went out, the right
        // one was lit.
        Assert.Equal((0, 1), (play.Find("LeftTorch/Glow").LocalScale.X, play.Find("RightTorch/Glow").LocalScale.X));
        Assert.Null(play.Find("LeftTorch").Get<Torch>()!.GetState());
        Assert.True(play.Find("PineBugs").Get<RovidavPineBugs>()!.m_Hub.IsEnabled());
    }

    [Fact]
    public void A_mushroom_changes_two_looks_and_grows_with_each_meal_whatever_interrupts_it()
    {
        using var play = PuzzlePlay.Start();
        play.RunUntil(() => play.Count("Mushroom") > 0 && play.CanTouch("Mushroom"), 4);
        // More mushrooms appear later, so this one is followed by its own name.
        var id = play.Find("Mushroom").Name;
        Assert.Equal(2, Mushroom().m_MouthCollider.m_Radius);
        play.Drag(id, onto: play.Find("Toadstools").Position.XY + new Vec2(-3, 0));
        // The mouth's reach shrinks from 2 to 0.2 once the mushroom is moved to the toadstools.
        Assert.Equal(0.2f, Mushroom().m_MouthCollider.m_Radius);

        (Action Interruption, int Size)[] meals =
        [
            (play.LeaveFloorAndReturn, 1),
            (play.LeaveAndComeBack, 2),
            (() => { }, 2),
        ];
        // The sizes run 1, 2, 2: the third meal still changes the looks but no longer the size.
        foreach (var (interrupt, size) in meals)
        {
            var before = Looks();
            play.Drag("BerrySpot/Heap", onto: Mushroom().m_MouthCollider.Node.Position.XY);
            interrupt();
            play.RunUntil(() => !Looks().SequenceEqual(before), 3);
            // Compares the looks pairwise: [0, 1, 2] turning into [1, 1, 0] would count 2. Exactly
            // two of the three must differ, even after an interruption.
            Assert.Equal(2, before.Zip(Looks()).Count(pair => pair.First != pair.Second));
            Assert.Equal(size, Mushroom().m_Params.Size);
        }

        play.Run(2);
        play.Drag(id, onto: play.Find("Toadstools").Position.XY + new Vec2(-1, 0.5f));
        play.Run(1);
        // Moving the grown mushroom to another spot by the toadstools leaves two in all.
        Assert.Equal(2, play.Count("Mushroom"));

        RovidavMashroom Mushroom() => play.Find(id).Get<RovidavMashroom>()!;
        int[] Looks() => [Mushroom().m_Params.Sprout, Mushroom().m_Params.Mustashe, Mushroom().m_Params.Color];
    }
}
