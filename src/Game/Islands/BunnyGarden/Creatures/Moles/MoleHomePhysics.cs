namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks a body whose shape is a region where the mole's hole and the frog's flies may turn up.</summary>
public class MoleHomePhysics : Component
{
    private const int Tries = 100;

    /// <summary>A point of any region; the larger a region, the likelier.</summary>
    public static Vec2 RandomPoint()
    {
        var regions = Array.ConvertAll(Stage.FindAll<MoleHomePhysics>(), marker => marker.Get<PhysicsBody>()!);
        var draw = Rng.Range(0, regions.Sum(region => region.GetArea()));
        return (Array.Find(regions, region => (draw -= region.GetArea()) < 0) ?? regions[^1]).GetRandomPoint();
    }

    /// <summary>Moves a home to the first point drawn that suits, or else to the last of many.</summary>
    public static void Relocate(AutomaticsGardensHome home, Func<Vec2> draw, Predicate<Vec2> suits)
    {
        var point = draw();
        for (var i = 1; i < Tries && !suits(point); i++)
        {
            point = draw();
        }
        home.Node.Position = point;
        home.Run<StaticPosition>(position => position.UsePosition());
        home.RunChilds<PhysicsBody>(body => body.Refresh());
    }
}
