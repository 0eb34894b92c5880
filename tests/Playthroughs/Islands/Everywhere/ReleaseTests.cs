namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class ReleaseTests
{
    private const float Tolerance = 0.1f;

    /// <summary>A small toy may lie so much further in front, before the feet of whoever would hide it.</summary>
    private const float BeforeFeet = 1.7f;

    [Theory]
    [InlineData(Worlds.Oakhollow, 54)]
    [InlineData(Worlds.DwarfMountain, 50)]
    [InlineData(Worlds.WitchHouse, 30)]
    [InlineData(Worlds.SkySailorVillage, 44)]
    [InlineData(Worlds.DragonPlayground, 25)]
    [InlineData(Worlds.BunnyGarden, 15)]
    [InlineData(Worlds.GiantsHarbour, 38.5)]
    public void What_nobody_takes_falls_to_the_ground_below_it_and_moves_nobody(string world, double x)
    {
        using var play = Playtest.OnIsland(world, floor: 0);
        play.LookAt((float)x);
        List<Node> others =
        [
            play.Put(People.Girl, at: (x, -4)),
            play.Put(People.Knight, at: (x + 1.2, -3.7)),
            play.Put(PracticeToys.Die, at: (x - 1, -4)),
        ];
        (Func<Toy> Toy, double X, double Y)[] releases =
        [
            (PracticeToys.Marble, 0, -3.3),
            (PracticeToys.Plank, 0.6, -2.6),
            (People.Boy, 0, -2.9),
            (People.Granny, 0.6, -2.3),
            (People.Toddler, -1, -2.8),
        ];
        Assert.All(
            releases,
            release =>
            {
                var thing = play.Put(release.Toy, at: (x + 4, -4));
                play.Carry(thing, to: (x + release.X, release.Y));
                var places = others.ConvertAll(other => other.Position.XY);
                var ground = GroundBelow(thing);
                play.Drop();
                play.Run(1);

                var (aside, up) = thing.Position.XY - ground;
                Assert.InRange(aside, -Tolerance, Tolerance);
                Assert.InRange(up, thing.Has<CharacterBase>() ? -Tolerance : -BeforeFeet, Tolerance);
                Assert.Equal(places, others.ConvertAll(other => other.Position.XY));
                others.Add(thing);
            }
        );
    }

    private static Vec2 GroundBelow(Node thing) =>
        GravityManager
            .Instance.GetGravityFallPosition(
                thing.Get<BehaviourModelBase>()!.GetCurModel()!,
                thing.Get<DynamicObject>()!.GetMask()
            )
            .Position.XY;
}
