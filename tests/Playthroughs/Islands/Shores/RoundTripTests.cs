/*
 * Sails from island to island by way of the map and checks that the ship, its cargo and the
 * buttons come through each change of state. PullTheShipOut starts each trip, and the test then
 * waits for the map, for loading and for the ship's arrival, in that order.
 */
using Marrowvale.Content.Map;
using Marrowvale.Game.WorldMap;
using static Marrowvale.Playing.MapPlay;

namespace Marrowvale.Playthroughs.Islands.Shores;

public sealed class RoundTripTests
{
    /// <summary>
    /// Looked up on each use, because the ship changes with the island.
    /// </summary>
    private static ShipMoving Ship => Stage.Find<ShipMoving>()!;

    [Fact]
    public void The_ship_calls_at_every_island_and_its_cargo_is_only_ever_aboard()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse);
        StoredSettings.Game.SetInt("Tutorial_MapTutorial", 1);
        var cargo = play.Put(Food.Apple, new Vec2(11, -4));
        var name = cargo.Name;
        play.Drag(cargo, onto: Ship.Node.Position.XY + new Vec2(1.5f, 1.6f));

        foreach (var island in MapIsland.All)
        {
            PullTheShipOut(play);
            play.WaitForMap();
            play.TapIsland(island.World);
            play.RunUntil(() => StateManager.Current is GamePlayState { IsLoading: false }, withinSeconds: 40);
            play.RunUntil(() => Ship.Get<BehaviourModelBase>()!.GetCurModel() is null);
            play.Run(1);

            Assert.Equal(island.Floors[0], play.Floor);
            Assert.InRange(play.OnScreen(Ship.Node.Position.XY).X, 0, Screen.Width);
            // Exactly one such thing may exist, and aboard: a second would mean that an island had
            // kept a copy.
            Assert.True(Assert.Single(play.FindAll(name)).IsInside(Ship.Node.Name), island.Name);
        }
    }

    [Fact]
    public void Escape_while_an_island_loads_does_not_leave_it_without_its_buttons()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse);
        var garden = new GamePlayState(Worlds.BunnyGarden);
        StateManager.Instance.SetState(garden);
        // Pressed straight after the change of state, before any time has run, so that it falls
        // into the loading.
        play.Press(Key.Escape);
        play.Run(5);

        Assert.Same(garden, StateManager.Current);
        Assert.True(play.CanTouch("MapButton"));
    }

    private static void PullTheShipOut(Playtest play)
    {
        var hull = Ship.Node.Position.XY + new Vec2(-0.6f, 0.4f);
        // Away from the middle of the view: with the hull at 3 and the centre at 8 the sign is -1,
        // so the ship is pulled 2 units to the left.
        var seawards = Vec2.Right * 2 * MathF.Sign(hull.X - play.ViewCentre.X);
        play.Drag(play.OnScreen(hull), play.OnScreen(hull + seawards), seconds: 0.4f);
    }
}
