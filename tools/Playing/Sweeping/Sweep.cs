namespace Marrowvale.Playing;

/// <summary>
/// Lets things go all along a floor from several heights, and looks whether a child could find each of them again. All
/// that can be carried is taken away first, since only what is fixed may not hide things.
/// </summary>
internal sealed class Sweep
{
    /// <summary>A small toy and a small person.</summary>
    public static readonly string[] Toys = ["Apple", "Toddler"];

    /// <summary>From the top of the view to the front of the ground.</summary>
    public static readonly float[] Heights = [3, 0, -2.4f, -3.2f, -4];

    private const float Apart = 3;
    private const float KeepOffEnds = 0.5f;
    private const float ViewShare = 0.5f;

    private readonly Playtest _play;
    private readonly Rect _floor;

    private Sweep(Playtest play)
    {
        _play = play;
        _floor = Playtest.View.Floorer.GetCurrentFloorRect();
    }

    /// <param name="play">An island, on the floor in question. Its toys are lost.</param>
    /// <param name="step">How many units there are between one place and the next.</param>
    /// <param name="heights">How far above the middle of the floor things are let go.</param>
    public static List<Landing> Over(Playtest play, float step, params float[] heights)
    {
        var sweep = new Sweep(play);
        return
        [
            .. from toy in Toys
            from height in heights
            from batch in sweep.Places(step, height)
            from landing in sweep.LetGo(toy, batch)
            select landing,
        ];
    }

    /// <summary>Things of one batch are too far apart to hide each other.</summary>
    private IEnumerable<Vec2[]> Places(float step, float height)
    {
        var places = new List<Vec2>();
        for (var x = _floor.Left + KeepOffEnds; x < _floor.Right - KeepOffEnds; x += step)
        {
            places.Add(new(x, _floor.Center.Y + height));
        }
        var batches = Maths.CeilToInt(Apart / step);
        return Enumerable.Range(0, batches).Select(first => places.Where((_, i) => i % batches == first).ToArray());
    }

    private List<Landing> LetGo(string toy, Vec2[] places)
    {
        TakeAwayAllBut([]);
        var things = Array.ConvertAll(places, place => _play.LetFall(toy, place));
        Array.ForEach(things, _play.Settle);
        _play.Run(0.3f);

        // Some props make things again at once.
        TakeAwayAllBut(things);
        var sight = new Sight(_floor, things);
        return
        [
            .. things
                .Zip(places)
                // What a holder has taken is its own affair.
                .Where(pair =>
                    pair.First != null && InteractableObject.StaticGetParentObject(pair.First.Parent!) is null
                )
                .Select(pair => Judge(toy, pair.First, pair.Second, sight)),
        ];
    }

    private void TakeAwayAllBut(Node[] things)
    {
        foreach (var other in Stage.FindAll<DynamicObject>())
        {
            if (!things.Contains(other.Node))
            {
                other.Node.Destroy();
            }
        }
        _play.Step(2);
    }

    private Landing Judge(string toy, Node thing, Vec2 from, Sight sight)
    {
        if (!Playtest.View.IsInScreen(thing.Position, ViewShare / 2))
        {
            _play.LookAt(thing.Position.X);
        }
        var seen = sight.ShareSeen(thing);
        var isInReach = CanTake(thing);
        var cover = isInReach ? Sight.CoverOf(thing) : TouchPoints.WhyNot(thing);
        return new(toy, from, thing.Foot, seen, isInReach, cover);
    }

    private bool CanTake(Node thing)
    {
        // A leaping fish may be passing by.
        for (var tries = 0; tries < 3 && TouchPoints.Find(thing) is null; tries++)
        {
            _play.Run(1);
        }
        return TouchPoints.Find(thing) is not null;
    }
}
