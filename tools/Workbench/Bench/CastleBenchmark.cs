/*
 * Measures the castle's step time, allocation, saving and memory without drawing. Crowded opens a
 * playtest and fills one floor up to a number of toys and characters, and the step is timed with
 * that crowd and with ten times as many. Each playtest is disposed before the next one opens, so
 * the figures don't share an island.
 */
using System.Diagnostics;

namespace Marrowvale.Workbench.Bench;

/// <summary>The real castle without drawing: a crowded floor, the longest frame, a save, a load, and memory over many visits.</summary>
internal sealed class CastleBenchmark : IBenchmark
{
    private const int Movables = 300;
    private const int Characters = 20;

    public string[] Names => ["step.castle", "step.growth", "alloc.castle", "save.castle", "memory.growth"];

    public IEnumerable<Figure> Measure()
    {
        using (var play = Crowded(times: 1))
        {
            yield return new("alloc.castle", Timing.Bytes(Step, runs: 600), "B");
            yield return new(
                "save.castle",
                Timing.Milliseconds(() => new SinglePlayerRoutine(Worlds.Oakhollow).Save(), 20),
                "ms"
            );
        }
        var crowded = StepWhileDragging(times: 1);
        var tenfold = StepWhileDragging(times: 10);
        yield return new("step.castle", crowded, "ms");
        // Ten times the crowd in ten times the time gives 10; 2 ms against 30 ms would give 15, so
        // the cost grows faster than the crowd.
        yield return new("step.growth", tenfold / crowded, "x");
        yield return new("memory.growth", MemoryGrowth(), "x");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);

    /// <summary>
    /// The caller owns the playtest and must dispose it.
    /// </summary>
    private static Playtest Crowded(int times)
    {
        var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        var floor = Playtest.View.Floorer.GetCurrentFloorRect();
        void FillUp<T>(int wanted, Func<Toy> toy)
            where T : Component
        {
            // Adds only what is missing: if 200 of 320 are there already, 120 fall.
            for (var count = Stage.FindAll<T>().Length; count < wanted * times; count++)
            {
                play.LetFall(
                    Toys.NameOf(toy),
                    new Vec2(Rng.Range(floor.Left + 1, floor.Right - 1), floor.Bottom + Rng.Range(0.3f, 2.2f))
                );
            }
        }
        FillUp<CharacterBase>(Characters, People.Girl);
        // Characters go in first, and the target of 300 + 20 leaves room for those that count as
        // objects too.
        FillUp<DynamicObject>(Movables + Characters, Food.Apple);
        play.Run(3);
        return play;
    }

    private static double StepWhileDragging(int times)
    {
        using var play = Crowded(times);
        play.Grab(play.Put(People.Boy, play.ViewCentre + Vec2.Down * 4.8f));
        return Timing.Milliseconds(() =>
        {
            // The finger circles the screen's centre by real time, so the held character is pulled
            // along for the whole measurement.
            InputFeed.FingerMove(0, Screen.Center + Vec2.FromAngle(Clock.RealTime * 90) * 250);
            Step();
        });
    }

    private static double MemoryGrowth()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        long After(int trips)
        {
            for (var trip = 0; trip < trips; trip++)
            {
                play.Visit(Worlds.WitchHouse);
                play.Visit(Worlds.Oakhollow);
            }
            GC.GetTotalMemory(forceFullCollection: true);
            // Garbage is collected and the heap compacted first, so that the working set shows
            // what the visits leave behind and not what merely awaits collection.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            return Process.GetCurrentProcess().WorkingSet64;
        }
        // The order matters, as both calls go on with the same playtest: the second reading comes
        // after 5 + 45 = 50 trips. 400 MB and then 440 MB give 1.1.
        var early = After(5);
        return (double)After(45) / early;
    }
}
