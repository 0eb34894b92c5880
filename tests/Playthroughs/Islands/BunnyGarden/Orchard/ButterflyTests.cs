/*
 * Plays through the butterfly, from the cocoon it hatches from to the places where it settles: a
 * flower, a tree's crown, or the air where it was let go. The tests wait for a named state after
 * each release and then reload, to see that the butterfly is found where it had settled. The nodes
 * of the cocoon and the tree are looked up again after a reload.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Orchard;

public class ButterflyTests
{
    private const string Butterfly = "OrchardButterfly";

    [Fact]
    public void A_cocoon_opens_once_when_it_is_pulled_and_held()
    {
        using var play = WoodsPlay.Start("Hive");
        var cocoon = play.Nearest("Cocoon", to: "Hive");
        var old = play.Find(Butterfly);
        // The colour is read before the cocoon opens, to be compared with the tint of the
        // butterfly's wing after the reload.
        var colour = cocoon.GetBelow<ButterflyCocoonCreator>()!.m_Color1;
        var husk = cocoon.GetBelow<ButterflyCocoonCreator>()!.m_Body.Node;
        var rest = husk.Position;

        play.Tap(cocoon.Position.XY + Vec2.Down * 0.2f);
        play.Run(0.2f);
        Assert.NotEqual(rest, husk.Position);
        play.Run(4);
        // Holding without pulling gives the release sound but no butterfly; it takes the pull to
        // one side and down, held for a second.
        play.Hold(cocoon["Grip"], 0.6f);
        Assert.Contains(ForestSounds.Floor2.FatRelease, play.Sounds.Played);
        Assert.Equal(1, play.Count(Butterfly));

        play.Press(cocoon["Grip"]);
        play.MoveTo(rest.XY + new Vec2(1, -1));
        play.Run(1);
        play.Lift();
        // Single also proves that one pull hatches exactly one butterfly besides the old one.
        var hatched = play.FindAll(Butterfly).Single(it => it != old).Name;
        play.SaveUpstairs(hatched);

        play.LeaveAndComeBack();
        Assert.Equal(2, play.Count(Butterfly));
        Assert.Equal(colour, play.Find($"{hatched}/Fore").Get<SpriteView>()!.Tint);
        cocoon = play.Find(cocoon.Name);
        // The opened cocoon is still found after the reload, but nothing of it is drawn and none
        // of its bodies works, so it cannot be opened twice.
        Assert.DoesNotContain(cocoon.GetAllBelow<Drawable>(), picture => picture.Enabled);
        Assert.DoesNotContain(cocoon.GetAllBelow<PhysicsBody>(), body => body.IsEnabled());
    }

    [Fact]
    public void A_butterfly_settles_on_a_flower_or_a_tree_or_else_stays_where_it_is_let_go()
    {
        using var play = WoodsPlay.Start("Hive");
        // Bees could take the poppy first or make the slurping sound that must not be heard below.
        play.FindAll("OrchardBee").ForEach(bee => SceneObjectHelper.SafeDestroyObject(bee));
        var poppy = play.Nearest("GardenPoppy", to: "Hive");
        play.Release(Butterfly, play.Find($"{poppy.Name}/BeePosition").Position.XY + new Vec2(0.6f, 0.8f));
        play.Await(Butterfly, BeeBehaviourModel.FlowerIdle);
        // Long enough to show that the butterfly stays on the flower, and does so without a sound.
        play.Run(5);
        Assert.True(play.Find(Butterfly).IsWithin(poppy));
        Assert.False(play.Sounds.IsAudible(GardensSounds.BeeSlurp));

        var tree = play.Nearest("GardenTree", to: "Hive");
        play.Release(Butterfly, tree["Crown/Butterflies"].Position.XY + Vec2.Up * 0.6f);
        play.Await(Butterfly, ButterflyBehaviourModel.MarkerIdle);
        play.LeaveAndComeBack();
        tree = play.Nearest("GardenTree", to: "Hive");
        Assert.True(play.Find(Butterfly).IsWithin(tree["Crown/Butterflies"]));
        // Touching the crown beside the resting place startles the butterfly: it must leave
        // MarkerIdle within a second.
        play.Press(tree["Crown"].Position.XY + new Vec2(1.7f, -0.4f));
        play.Await(Butterfly, ButterflyBehaviourModel.Marker, within: 1);
        play.Lift();
        play.SaveUpstairs(Butterfly);

        // A point away from the hive at path height. The butterfly keeps to its Auto state there
        // and may flutter up to 1.5 units from it.
        var air = play.Over("Hive", 2, 0);
        play.Release(Butterfly, air);
        play.LeaveAndComeBack();
        play.Run(3);
        Assert.Equal(ButterflyBehaviourModel.Auto, play.Find(Butterfly).State);
        Assert.InRange(play.Find(Butterfly).DistanceTo(air), 0, 1.5f);
    }
}
