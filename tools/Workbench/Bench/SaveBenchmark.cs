/*
 * Builds an island by hand, with its managers, registrators and one floor of toys, and times how
 * long saving it takes. AddToy makes each toy an object at rest on the ground.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>Collecting and storing the document of 300 resting toys of ten nodes each.</summary>
internal sealed class SaveBenchmark : IBenchmark
{
    private const int Toys = 300;
    private const int PartsEach = 9;

    public string[] Names => ["save.document"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        var island = new Node("Island");
        island.Add<App>();
        island.Add<RegistryManager>();
        island.Add<RegisterManager>();
        island.Add<DynamicObjectsRegistrator>();
        island.Add<StaticObjectsRegistrator>();
        var things = new Node("Things", new Node("Floor0", island));
        for (var i = 0; i < Toys; i++)
        {
            // The index gives each toy a name of its own.
            AddToy(new Node($"Toy%{i}", things) { Position = new(Rng.Value, Rng.Value, Rng.Value) });
        }

        // Each run makes a new save module, so its construction is part of the figure.
        yield return new(Names[0], Timing.Milliseconds(() => new ReleaseSaveModule("Bench").Save(), runs: 100), "ms");
    }

    private static void AddToy(Node toy)
    {
        toy.Add<DynamicObject>();
        toy.Add<DynamicPosition>();
        toy.Add<StandardDynamicBehaviourModel>().CreatePlacementModel(PlacementStates.IdleGround);
        // The toy and its nine parts make ten nodes, 3,000 for all toys.
        for (var i = 0; i < PartsEach; i++)
        {
            new Node($"Part{i}", toy).Add<SpriteView>();
        }
    }
}
