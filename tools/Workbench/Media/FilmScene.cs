/*
 * Draws a film's frame from the time alone, so frames can be asked for in any order and separately
 * drawn chunks join without a jump. Draw paints the backdrop, the things that have set out, the
 * friend and the block with the latest number, timing them by EntranceOf and placing them by the
 * film's Staging. The only state that changes between frames is _things, a cache of drawings
 * filled at first use and released by Dispose.
 */
using Marrowvale.Services.Catalogue;
using SkiaSharp;
using Svg.Skia;

namespace Marrowvale.Workbench.Media;

/// <summary>A counting film's picture at any moment: things arrive one by one while a friend counts them on a block.</summary>
internal sealed class FilmScene(Film film) : IDisposable
{
    public const float Width = 640;
    public const float TravelSeconds = 0.9f;

    private const float ThingBox = 120;

    /// <summary>
    /// Keyed by film name; a film without an entry fails as soon as its scene is made. Places needs
    /// a point for each thing counted, because DrawCounted looks them up by index. The stars fill
    /// rows of three: index 5 is column 2, row 1, at (396, 142).
    /// </summary>
    private static readonly Dictionary<string, Staging> Stagings = new()
    {
        ["boats"] = new(
            Places: [new(400, 256), new(256, 268), new(112, 256)],
            From: new(-80, 262),
            Arc: 0,
            Size: 1.3f,
            Sway: 4,
            Block: new(320, 84),
            Friend: "whale",
            FriendAt: new(556, 286)
        ),
        ["apples"] = new(
            Places: [new(354, 288), new(282, 288), new(210, 288), new(318, 230), new(246, 230), new(282, 172)],
            From: new(70, 130),
            Arc: 90,
            Size: 0.85f,
            Sway: 0,
            Block: new(430, 100),
            Friend: "dragon",
            FriendAt: new(548, 276)
        ),
        ["stars"] = new(
            Places: [.. Enumerable.Range(0, 9).Select(i => new SKPoint(220 + i % 3 * 88, 62 + i / 3 * 80))],
            From: new(310, 420),
            Arc: 0,
            Size: 0.78f,
            Sway: 7,
            Block: new(540, 84),
            Friend: "owl",
            FriendAt: new(548, 276)
        ),
    };

    private readonly Staging _staging = Stagings[film.Name];
    private readonly SKSvg _backdrop = ServedPictures.Load(Pictures.Drawing($"backdrop-{film.Name}"));
    private readonly Dictionary<string, SKSvg> _things = [];

    /// <summary>When the thing with this index sets out; one past the last, when the cheering begins.</summary>
    public static float EntranceOf(int index) => Film.OpeningSeconds + index * Film.SecondsPerThing;

    public void Draw(SKCanvas canvas, float time)
    {
        canvas.DrawPicture(_backdrop.Picture);
        var cheering = time - EntranceOf(film.Count);
        var counted = 0;
        // Later things set out later, so the loop can stop at the first that is not yet due.
        for (var index = 0; index < film.Count && time >= EntranceOf(index); index++)
        {
            DrawCounted(canvas, index, time, cheering);
            counted += time >= EntranceOf(index) + TravelSeconds ? 1 : 0;
        }

        // Time since the latest landing. Before the first one, MaxValue lies outside the span of
        // Bump and so gives no hop.
        var sinceCount = counted > 0 ? time - EntranceOf(counted - 1) - TravelSeconds : float.MaxValue;
        // One hop for each number, then two in a row when the cheering begins. Until then cheering
        // is negative, for which Bump gives 0. The block swells with the same value.
        var hop = Bump(sinceCount, 0.4f) + Bump(cheering, 0.5f) + Bump(cheering - 0.5f, 0.5f);
        DrawThing(canvas, _staging.Friend, _staging.FriendAt - new SKPoint(0, 22 * hop), 1.4f, 2 * MathF.Sin(2 * time));
        if (counted > 0)
        {
            DrawThing(canvas, $"block-{counted}", _staging.Block, 1.3f + 0.3f * hop, 0);
        }
    }

    public void Dispose()
    {
        _backdrop.Dispose();
        foreach (var thing in _things.Values)
        {
            thing.Dispose();
        }
    }

    /// <summary>Rises from 0 to 1 and falls back within the given time.</summary>
    private static float Bump(float time, float seconds) =>
        time > 0 && time < seconds ? MathF.Sin(MathF.PI * time / seconds) : 0;

    private void DrawCounted(SKCanvas canvas, int index, float time, float cheering)
    {
        var age = time - EntranceOf(index);
        // Fast at first, slow at the end: after half the travel time, way is 1 - 0.5 * 0.5 = 0.75.
        // Min keeps it at 1 after landing.
        var way = 1 - MathF.Pow(1 - MathF.Min(1, age / TravelSeconds), 2);
        var from = _staging.From;
        var to = _staging.Places[index];
        // The arc peaks at way 0.5 and is back to 0 on landing. While cheering, each thing hops
        // for 0.5 of every 1.8 seconds, 0.1 seconds after its neighbour. Before its turn the
        // remainder is negative, as % keeps the sign of the left side, and Bump gives 0.
        var lift = _staging.Arc * Bump(way, 1) + 20 * Bump((cheering - index * 0.1f) % 1.8f, 0.5f);
        var place = new SKPoint(float.Lerp(from.X, to.X, way), float.Lerp(from.Y, to.Y, way) - lift);
        // Grows to full size within 0.25 seconds, then swells by up to a quarter for 0.4 seconds
        // after landing.
        var size = _staging.Size * (MathF.Min(1, age * 4) + 0.25f * Bump(age - TravelSeconds, 0.4f));
        DrawThing(canvas, film.Thing, place, size, _staging.Sway * MathF.Sin(2 * time + index));
    }

    private void DrawThing(SKCanvas canvas, string name, SKPoint place, float size, float degrees)
    {
        if (!_things.TryGetValue(name, out var thing))
        {
            _things[name] = thing = ServedPictures.Load(
                $"""
                <svg xmlns="http://www.w3.org/2000/svg" width="{ThingBox}" height="{ThingBox}" stroke-width="3"
                    stroke-linecap="round" stroke-linejoin="round">
                  <use href="things.svg#{name}" x="{ThingBox / 2}" y="{ThingBox / 2}"/>
                </svg>
                """
            );
        }
        canvas.Save();
        canvas.Translate(place);
        canvas.RotateDegrees(degrees);
        canvas.Scale(size);
        // The thing's origin is in the middle of its box, so moving back by half a box puts it on
        // the place, and turning and scaling happen around it.
        canvas.DrawPicture(thing.Picture, -ThingBox / 2, -ThingBox / 2);
        canvas.Restore();
    }

    /// <summary>Where a film's things come from and go to, in the backdrop's own units.</summary>
    private sealed record Staging(
        SKPoint[] Places,
        SKPoint From,
        float Arc,
        float Size,
        float Sway,
        SKPoint Block,
        string Friend,
        SKPoint FriendAt
    );
}
