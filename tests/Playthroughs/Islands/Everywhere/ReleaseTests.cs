/*
 * Lets toys and people go in the middle of a crowd and checks where they land. The first theory
 * foretells the landing with GroundBelow and makes sure that nobody else is moved; the second
 * drops a marble on somebody and checks that it stays in sight. Both carry things by finger and
 * measure once the drop has had time to end.
 */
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
        // Three bystanders stand close round x, so the things released below come down among them.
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
        // The releases run in this order and each thing joins the others, so later ones fall into
        // a fuller crowd and earlier ones must keep their places too.
        Assert.All(
            releases,
            release =>
            {
                var thing = play.Put(release.Toy, at: (x + 4, -4));
                play.Carry(thing, to: (x + release.X, release.Y));
                var places = others.ConvertAll(other => other.Position.XY);
                // Asked while the thing is still held at the point of release; after the drop it
                // would no longer foretell anything.
                var ground = GroundBelow(thing);
                play.Drop();
                play.Run(1);

                var (aside, up) = thing.Position.XY - ground;
                Assert.InRange(aside, -Tolerance, Tolerance);
                // A person must land within 0.1 of the ground found. A toy with its ground at -4
                // may rest anywhere from -5.7 to -3.9.
                Assert.InRange(up, thing.Has<CharacterBase>() ? -Tolerance : -BeforeFeet, Tolerance);
                // Compared without tolerance, so even a slight push fails.
                Assert.Equal(places, others.ConvertAll(other => other.Position.XY));
                others.Add(thing);
            }
        );
    }

    [Theory]
    [InlineData("Girl")]
    [InlineData("DairyCow")]
    [InlineData("YardHen")]
    [InlineData("Horse", "Knight")]
    public void A_small_toy_is_in_sight_wherever_it_is_let_go_on_somebody_and_stays_put_before_them(
        string name,
        string? rider = null
    )
    {
        using var play = Playtest.OnPractice();
        var somebody = play.Put(name, at: (8, -3.9));
        if (rider is not null)
        {
            play.Drag(play.Put(rider, at: (12, -3.9)), onto: somebody);
        }
        var toy = play.Put(PracticeToys.Marble, at: (4, -3.9));
        foreach (var up in (float[])[0.3f, 0.6f, -0.3f, -0.6f])
        {
            // The goal is meant for the toy's foot; adding the way from foot to middle turns it
            // into one for the middle.
            play.Drag(toy, onto: somebody.Foot + Vec2.Up * up + toy.Middle - toy.Foot);
            play.Run(0.1f);
            Assert.InRange(new Sight(Rect.FromCenter(toy.Middle, new(2, 2)), [toy]).ShareSeen(toy), 0.9f, 1);
            // Let go 0.6 above the feet, the toy must come down level with them; let go 0.6 below,
            // it must stay at -0.6.
            Assert.InRange(toy.Foot.Y - somebody.Foot.Y, MathF.Min(up, 0) - Tolerance, MathF.Min(up, 0) + Tolerance);
        }
    }

    /// <summary>
    /// Uses the game's own fall calculation with the thing's current model and mask, so it has to
    /// be called with the thing where it will be let go.
    /// </summary>
    private static Vec2 GroundBelow(Node thing) =>
        GravityManager
            .Instance.GetGravityFallPosition(
                thing.Get<BehaviourModelBase>()!.GetCurModel()!,
                thing.Get<DynamicObject>()!.GetMask()
            )
            .Position.XY;
}
