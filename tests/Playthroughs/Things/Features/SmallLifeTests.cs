/*
 * Watches the small moving things on the islands: the tip mirror, moths, bees, turtles and a cart
 * on a track. Each test opens a floor, sets the creature off by a tap, a hold or a direct call,
 * and runs the clock to a moment when its place or visibility can be checked. Several go on to
 * leave and come back, which shows what the save remembers.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Playthroughs.Things.Features;

public class SmallLifeTests
{
    [Fact]
    public void The_mirror_plays_its_tips_in_turn_and_remembers_which_is_next()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain);
        Assert.Equal(["Hatching"], Watch());
        play.LeaveAndComeBack();
        Assert.Equal(["Feeding", "Feeding"], Watch());

        List<string> Watch()
        {
            var tips = play.Find("TipMirror").Get<MagicTips>()!;
            // Add returns true the first time a player is seen, so each shot is named once
            // although the check below runs again and again. Two shots playing the same clip still
            // give the name twice, as in the second viewing.
            var shots = new HashSet<ClipPlayer>();
            var names = new List<string>();
            play.Tap("TipMirror");
            play.RunUntil(() =>
            {
                names.AddRange(
                    tips.m_Scene.GetAllBelow<ClipPlayer>().Where(shots.Add).Select(shot => shot.DefaultClip!.Name)
                );
                // The scene's camera is switched off when the tip is over, which ends the wait.
                return !tips.m_Camera.Enabled;
            });
            play.Step();
            // After one more step the shots must be gone from the scene, leaving just the camera
            // for the next tip.
            Assert.Equal([tips.m_Camera.Node], tips.m_Scene.Children);
            return names;
        }
    }

    [Fact]
    public void Moths_flit_round_the_lantern_only_while_it_is_lit()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain);
        var moth = play.Find("MineLantern/Moth");
        var before = moth.Position;
        play.Run(1);
        Assert.NotEqual(before, moth.Position);
        Assert.InRange(Vec2.Distance(moth.Position.XY, moth.Parent!.Position.XY), 0, 1.6f);

        play.Tap("MineLantern");
        // The lantern must come back unlit, with its moth fully transparent.
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Find("MineLantern/Moth").GetBelow<SpriteView>()!.Tint.A);
    }

    [Fact]
    public void Bees_rise_while_the_hive_is_held_and_go_home_seven_seconds_later()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden);
        var bee = play.Find("Beehive/HoneyBee");
        var home = bee.Position;
        var hub = bee.GetAbove<RandomZigZagReturnHub>()!;

        play.Hold("Beehive", until: () => bee.Position.Y > home.Y + 1);
        // Counted from the release, 6.8 seconds is just short of the seven and the further 0.4
        // just past it. The hub is then off, but the bee still needs time to fly home and fold its
        // wings.
        play.Run(6.8f);
        Assert.True(hub.IsEnabled());
        play.Run(0.4f);
        Assert.False(hub.IsEnabled());
        play.RunUntil(() => !bee["Wings"].IsActive);
        Assert.Equal(home, bee.Position);
    }

    [Fact]
    public void A_flier_far_outside_its_area_comes_back_and_runs_its_final_action()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain);
        var moth = play.Find("MineLantern/Moth").Get<RandomZigZagEntity>()!;
        var lamp = moth.Node.Parent!.Position;
        var arrived = false;
        // Nine units is far beyond the 1.6 within which the moth keeps to its lamp. The action
        // must run and the moth must also be back near the lamp.
        moth.Displace(new(9, 0));
        moth.SetFinalPosition(lamp, () => arrived = true);
        play.RunUntil(() => arrived && Vec2.Distance(moth.Node.Position.XY, lamp.XY) < 1.6f);

        moth.EnableAuto(false);
        play.Run(0.5f);
        Assert.Equal(Vec3.Zero, moth.Node.LocalPosition);
    }

    [Fact]
    public void Turtles_run_to_the_sea_one_troop_at_a_time()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        play.Tap("TurtleNest");
        // The second tap comes while the first troop is running and must not add to its six
        // turtles.
        play.Tap("TurtleNest");
        var turtles = Stage.FindAll<TrackRunner>();
        Assert.Equal(6, turtles.Length);
        // The last turtle has not set off yet and is hidden by a scale of 0.
        Assert.Equal(0, turtles[^1].Node.LocalScale.X);

        play.RunUntil(() => turtles[0].Node["Turtle/Swimming"].IsActive);
        Assert.Equal(180, turtles[0].Node.LocalAngles.Z, 12f);
        play.RunUntil(() => Stage.FindAll<TrackRunner>() is []);
        play.Tap("TurtleNest");
        // Unregistering makes the nest forget the troop on its way, so another tap sends six more
        // beside it: 12.
        play.Find("TurtleNest").Get<TrackRunners>()!.UnregisterAll();
        play.Tap("TurtleNest");
        Assert.Equal(12, Stage.FindAll<TrackRunner>().Length);
    }

    [Fact]
    public void A_cart_can_be_seen_and_touched_only_on_its_run()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            var nest = floor.TurtleNest(floor.Mark(12, -4));
            // The cart gets a click body of its own, so the test can see whether it can be touched
            // as well as whether it is drawn.
            var cart = new Node("Cart", nest);
            Bodies.Circle(cart, Vec2.Zero, 0.3f, PhysicsBodyType.Click, cart);
            nest.Add(() =>
                new TrackCarierObjectRunnerSource
                {
                    m_Track = nest["TrackLow"],
                    m_CarierObjectTransform = cart,
                    m_Speed = 4,
                }
            );
        });
        var cart = play.Find("Cart");
        Assert.Equal((0, false), Showing());
        play.Tap("TurtleNest");
        play.Run(0.5f);
        Assert.Equal((1, true), Showing());
        // At speed 4 the run is over within these 2.5 seconds, and the cart is hidden and
        // untouchable again.
        play.Run(2);
        Assert.Equal((0, false), Showing());

        (float, bool) Showing() => (cart.LocalScale.X, cart.GetBelow<PhysicsBody>()!.IsEnabled());
    }
}
