/*
 * Follows a statue from the stone block to the altar: the hammer breaks a block's parts, the cart
 * fetches further blocks, and two statues on the pedestals turn into a person. Chip does the
 * hammering, while Broken and Speckles look their block up at each call and so can be asked again
 * after a reload. Interrupt cuts the longer sequences short, and the assertions then check that
 * nothing is doubled, lost or left running.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace.TerracePlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace;

public class SculptingTests
{
    [Fact]
    public void A_block_keeps_its_damage_and_frees_its_statue_with_the_last_part()
    {
        using var play = Start();
        Chip(play, "Part3");
        // Chip ends with the hammer still held, so it is taken aside before it is dropped. The
        // loop below does the same.
        play.MoveTo(play.Before("Quarry", 2));
        play.Drop();
        var speckles = Speckles(play, "OwlBlock");
        var broken = Broken(play);
        // One blow may break up to three parts. The number found here is what the reload must
        // bring back.
        Assert.InRange(broken, 1, 3);
        Assert.False(play.CanTouch("OwlStatue"));

        play.LeaveAndComeBack();
        Assert.Equal((broken, speckles.TextureOffset), (Broken(play), Speckles(play, "OwlBlock").TextureOffset));
        // Two blocks on show at once must not share a stencil number.
        Assert.NotEqual(
            Speckles(play, "OwlBlock").GetNumber(MaterialKeys.Stencil),
            Speckles(play, "BunnyBlock").GetNumber(MaterialKeys.Stencil)
        );
        Assert.Equal(1, play.Count("OwlStatue"));

        // Looks for an available part anew in each round, since one blow can break several. If the
        // block remained with no part available, First would throw and end the test.
        while (play.Count("OwlBlock") > 0)
        {
            Chip(play, play.Find("OwlBlock").GetAllBelow<Sculpt>().First(part => part.IsAvailable()).Name);
            play.MoveTo(play.Before("Quarry", 2));
            play.Drop();
        }
        play.LeaveAndComeBack();
        Assert.True(play.CanTouch("OwlStatue"));
        Assert.Equal((1, 0), (play.Count("OwlStatue"), play.Count("OwlBlock")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("floor")]
    [InlineData("leave")]
    public void The_cart_fetches_a_block_only_when_it_is_empty(string how)
    {
        using var play = Start();
        play.Tap("Quarry/Grip");
        play.Run(3.6f);
        // The owl block has not been moved off yet, so the first pull must bring nothing.
        Assert.Equal(0, play.Count("BearBlock"));

        play.Drag("OwlBlock", onto: play.Before("Quarry"));
        play.Tap("Quarry/Grip");
        play.Run(0.9f);
        // Comes 0.9 seconds into the ride. An empty word matches no case in Interrupt, so that
        // ride goes on undisturbed.
        play.Interrupt(how);

        // A cart that was left in the tunnel comes out at the next pull.
        for (var pull = 0; pull < 3 && !(play.Count("BearBlock") == 1 && play.CanTouch("BearBlock")); pull++)
        {
            // Without an interruption nobody pulls again, so the first pull alone has to bring the
            // block within three waits of 3.6 seconds.
            play.Run(3.6f);
            if (how != "")
            {
                play.Tap("Quarry/Grip");
                play.Run(3.6f);
            }
        }
        Assert.True(play.CanTouch("BearBlock") && play.Find("BearBlock").IsInside("Quarry"));
        play.Run(0.5f);
        Assert.False(play.Sounds.IsAudible(MountainSounds.Floor1.CartMove));
    }

    [Theory]
    [InlineData("", 2)]
    [InlineData("save", 1)]
    [InlineData("floor", 1)]
    [InlineData("leave", 1)]
    [InlineData("leave", 0.1f)]
    public void Two_statues_on_the_altar_become_one_person(string how, float after)
    {
        using var play = Start();
        play.Tap("Altar/Steps");
        play.Drag("BearStatue", onto: "RightPedestal/Reach");
        // Another bunny statue is still shut in its block. Single also fails if more than one is
        // free.
        var bunny = play.FindAll("BunnyStatue").Single(statue => !statue.IsInside("BunnyBlock"));
        play.Carry(bunny, to: "LeftPedestal/Reach");
        play.Lift();
        play.Run(after);
        // Cuts in 0.1 to 2 seconds after the second statue was let go. Whatever the moment, the
        // four seconds that follow must end with the same single person.
        play.Interrupt(how);
        play.Run(4);

        Assert.Equal((1, 0, 0), (play.Count("Marbella"), play.Count("Mossback"), play.Count("BearStatue")));
        Assert.True(play.CanTouch("Marbella") && play.CanTouch("LeftPedestal"));
        Assert.False(play.Find("Marbella").IsInside("Altar"));
        Assert.False(play.Emits("Altar/Dust") || play.Sounds.IsAudible(MountainSounds.Floor2.EarthQuake));
    }

    [Fact]
    public void The_altar_makes_nobody_who_is_on_the_island_already()
    {
        using var play = Start();
        // Compares root names with what is on the island now, so a newcomer who already lives
        // there fails the test.
        var newcomers = play.Find("Altar").Get<SculptSnapperHolderCenter>()!.m_PossibleObjectsToCreate;
        Assert.DoesNotContain(newcomers, somebody => play.Count(somebody.Root.Name) > 0);
    }

    [Fact]
    public void A_block_sails_with_one_statue_inside()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        play.Drag(play.Put("BearBlock", new Vec2(13, -4.5f)), onto: play.Find("Mooring").Position.XY + Vec2.Up * 2.6f);
        play.Visit(Worlds.WitchHouse);
        // The statue inside is counted along with its block. A second one made on arrival would
        // give two.
        Assert.Equal((1, 1), (play.Count("BearBlock"), play.Count("BearStatue")));
    }

    private static void Chip(Playtest play, string name)
    {
        var part = play.Find($"OwlBlock/{name}").Get<Sculpt>()!;
        play.Carry("SculptorsHammer", to: part.Node);
        play.RunUntil(part.IsCrushed);
    }

    /// <summary>
    /// A part counts as broken once its Piece is inactive.
    /// </summary>
    private static int Broken(Playtest play) =>
        play.Find("OwlBlock").GetAllBelow<Sculpt>().Count(part => !part.Node["Piece"].IsActive);

    private static Material Speckles(Playtest play, string block) =>
        play.Find($"{block}/Speckles").Get<MeshView>()!.Material!;
}
